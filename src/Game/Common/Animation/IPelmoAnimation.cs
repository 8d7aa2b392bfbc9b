namespace Common.Animation;

/// Something that is shown when it is its turn.
public interface IPelmoAnimation
{
    /// Given by the queue.
    int Id { get; set; }
    /// Animations of one key can be counted and cancelled; none needs no key.
    string? Key { get; }
    float GetDuration();
    void Animate();
    /// Asked every frame.
    bool IsComplete();
    /// Called when it has ended.
    void CompleteActions();
    void Cancel();
}

/// May be cancelled while it plays.
public interface IPelmoCancelable
{
    void ForceComplete();
}
