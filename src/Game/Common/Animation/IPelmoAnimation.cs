namespace Common.Animation;

/// <summary>Something that is shown when it is its turn.</summary>
public interface IPelmoAnimation
{
    /// <summary>Given by the queue.</summary>
    int Id { get; set; }
    /// <summary>Animations of one key can be counted and cancelled; none needs no key.</summary>
    string? Key { get; }
    float GetDuration();
    void Animate();
    /// <summary>Asked every frame.</summary>
    bool IsComplete();
    /// <summary>Called when it has ended.</summary>
    void CompleteActions();
    void Cancel();
}

/// <summary>May be cancelled while it plays.</summary>
public interface IPelmoCancelable
{
    void ForceComplete();
}
