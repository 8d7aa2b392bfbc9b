namespace App.Core.Tutorial;

/// <summary>A condition that has to hold before a step begins.</summary>
public abstract class TutorialCondition : IDisposable
{
    /// <summary>The condition has begun to hold, or holds no longer: `Check` says which.</summary>
    public event Action? OnReady;

    /// <summary>Checked once, when the game starts; a step that fails it never begins.</summary>
    public virtual bool IsStaticCondition => false;

    public virtual void Init() { }
    public abstract bool Check();
    public virtual void Dispose() { }
    protected void TellReady() => OnReady?.Invoke();
}

/// <summary>A deed of a step when it begins or ends.</summary>
public abstract class TutorialAction : IDisposable
{
    /// <summary>The action cannot do its work; the step ends.</summary>
    public event Action<string>? OnError;

    public abstract void Invoke();
    /// <summary>Takes back what it did.</summary>
    public virtual void Dispose() { }
    protected void TellError(string message) => OnError?.Invoke(message);
}

/// <summary>The deed of the player that ends a step.</summary>
public abstract class CompleteStepTrigger : IDisposable
{
    public event Action? OnComplete;

    /// <summary>The player has done it already, perhaps before the hint asked for it.</summary>
    public virtual bool IsDone => false;

    /// <summary>May end the step at once.</summary>
    public abstract void Init();
    public virtual void Dispose() { }
    protected void TellComplete() => OnComplete?.Invoke();
}
