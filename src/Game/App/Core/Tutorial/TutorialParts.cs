namespace App.Core.Tutorial;

/// What has to be true before a step begins.
public abstract class TutorialCondition : IDisposable
{
    public event Action? OnReady;

    /// Checked once, when the game starts; a step that fails it never begins.
    public virtual bool IsStaticCondition => false;

    public virtual void Init() { }
    public abstract bool Check();
    public virtual void Dispose() { }
    protected void TellReady() => OnReady?.Invoke();
}

/// What a step does when it begins or ends.
public abstract class TutorialAction : IDisposable
{
    /// It cannot do its work; the step ends.
    public event Action<string>? OnError;

    public abstract void Invoke();
    /// Takes back what it did.
    public virtual void Dispose() { }
    protected void TellError(string message) => OnError?.Invoke(message);
}

/// What the player does to end a step.
public abstract class CompleteStepTrigger : IDisposable
{
    public event Action? OnComplete;

    /// May end the step at once.
    public abstract void Init();
    public virtual void Dispose() { }
    protected void TellComplete() => OnComplete?.Invoke();
}
