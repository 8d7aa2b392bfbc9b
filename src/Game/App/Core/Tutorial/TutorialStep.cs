namespace App.Core.Tutorial;

/// <summary>One hint of the tutorial: when it comes, what it shows, and what ends it.</summary>
public sealed class TutorialStep(string key) : IDisposable
{
    private bool m_IsActive;

    /// <summary>The name under which the progress of the step is saved.</summary>
    public string Key => key;
    public required CompleteStepTrigger CompleteTrigger { get; init; }
    public IReadOnlyList<TutorialCondition> Conditions { get; init; } = [];
    public IReadOnlyList<TutorialAction> StartActions { get; init; } = [];
    public IReadOnlyList<TutorialAction> CompleteActions { get; init; } = [];

    /// <summary>Steps of a group that was not finished begin again with its first one.</summary>
    public TutorialGroupSteps? Group
    {
        get;
        init
        {
            field = value;
            value?.AddStep(this);
        }
    }

    public TutorialStepData Data
    {
        get;
        set
        {
            field = value;
            if (value.IsComplete && Group is { Data.IsComplete: false }) value.Reset();
        }
    } = new();

    public bool IsStarted => Data.IsStarted;
    public bool IsComplete => Data.IsComplete || Group is { Data.IsComplete: true };

    /// <summary>The time of the step has come; told once more when it is over and the step still runs.</summary>
    public event Action<TutorialStep>? OnReadyStart;
    public event Action? OnCompleteStep;

    public void Init()
    {
        m_IsActive = Conditions.Where(condition => condition.IsStaticCondition).All(condition => condition.Check());
        if (!m_IsActive) return;
        CompleteTrigger.OnComplete += OnCompleteTrigger;
        foreach (var action in StartActions) action.OnError += OnActionError;
        foreach (var condition in Conditions.Where(condition => !condition.IsStaticCondition))
        {
            condition.OnReady += OnConditionReady;
            condition.Init();
        }
        OnConditionReady();
    }

    /// <summary>Asked again right before the step begins: what could be paid a moment ago may be out of reach by now.</summary>
    public bool IsReady => m_IsActive && !IsComplete && CheckDynamicConditions();

    private bool CheckDynamicConditions() => Conditions.All(condition => condition.IsStaticCondition || condition.Check());

    private void OnConditionReady()
    {
        if (IsReady || IsStarted) OnReadyStart?.Invoke(this);
    }

    public void StartStep()
    {
        if (!m_IsActive)
        {
            Log.Info(null, $"Step [{key}] is not active!");
            return;
        }
        if (!IsComplete) ForceStartStep();
    }

    /// <summary>Starts the step whether or not its time has come, also when it was done before.</summary>
    public void ForceStartStep()
    {
        Log.Info(null, $"Start step {key}");
        Data.Start();
        Group?.OnStartStep();
        CompleteTrigger.Init();
        // What the step asks for may be done already, and an action may fail.
        foreach (var action in StartActions)
            if (IsStarted) action.Invoke();
    }

    public T? FindStartAction<T>() where T : TutorialAction => StartActions.OfType<T>().FirstOrDefault(action => action.GetType() == typeof(T));

    private void OnCompleteTrigger()
    {
        if (!IsStarted || IsComplete) return;
        ForceStop();
        foreach (var action in CompleteActions)
        {
            action.Invoke();
            Log.Info(null, $"Complete action: {key} - {action.GetType().Name}");
        }
        Log.Info(null, $"Step {key} completed");
        OnCompleteStep?.Invoke();
    }

    private void OnActionError(string message)
    {
        if (!IsStarted) return;
        Log.Error(null, $"[Tutorial Step Error][{key}] {message}");
        ForceStop();
        OnCompleteStep?.Invoke();
    }

    /// <summary>The step counts as done, whatever it still had to do.</summary>
    private void ForceStop()
    {
        Dispose();
        Data.Complete();
        Group?.OnCompleteStep();
    }

    /// <summary>The step starts from its beginning the next time its conditions hold.</summary>
    public void StepBack()
    {
        Stop();
        Data.Reset();
    }

    /// <summary>Ends the step without a word, also when its scene ends.</summary>
    public void Dispose()
    {
        Stop();
        foreach (var condition in Conditions) condition.Dispose();
    }

    private void Stop()
    {
        CompleteTrigger.Dispose();
        foreach (var action in StartActions) action.Dispose();
    }
}

/// <summary>Steps that belong together: while one of them is under way, no other hint comes between.</summary>
public sealed class TutorialGroupSteps(string key)
{
    private readonly List<TutorialStep> m_Steps = [];

    public string Key => key;
    public TutorialStepData Data { get; set; } = new();

    public void AddStep(TutorialStep step) => m_Steps.Add(step);
    public void OnStartStep() => Data.Start();

    public void OnCompleteStep()
    {
        if (m_Steps.TrueForAll(step => step.Data.IsComplete)) Data.Complete();
    }
}
