namespace App.Core.Tutorial;

/// <summary>Lets one step run at a time, in the order in which they became ready.</summary>
public sealed class TutorialQueue(IReadOnlyList<TutorialStep> steps)
{
    private readonly List<TutorialStep> m_StepQueue = [];
    private bool m_IsStarting;

    public TutorialStep? CurrentStep { get; private set; }

    public void Start()
    {
        foreach (var step in steps.Where(step => !step.IsComplete).ToArray())
        {
            step.OnReadyStart += OnReadyStartStep;
            step.OnCompleteStep += NextStep;
            step.Init();
        }
    }

    private void OnReadyStartStep(TutorialStep step)
    {
        if (step != CurrentStep && !m_StepQueue.Contains(step)) m_StepQueue.Add(step);
        if (m_IsStarting) return;
        // A step that the player can no longer do holds up no other.
        if (CurrentStep is { Group: null, IsReady: false, IsComplete: false, CompleteTrigger.IsDone: false }) CurrentStep.StepBack();
        else if (CurrentStep != null) return;
        NextStep();
    }

    private void NextStep()
    {
        // A step may end inside its own start.
        if (m_IsStarting) return;
        m_IsStarting = true;
        do
        {
            m_StepQueue.RemoveAll(step => !step.IsReady);
            var group = steps.FirstOrDefault(step => step.Group is { Data.IsStarted: true })?.Group;
            CurrentStep = m_StepQueue.Find(step => group == null || step.Group == group);
            if (CurrentStep == null) break;
            m_StepQueue.Remove(CurrentStep);
            CurrentStep.StartStep();
        }
        while (CurrentStep.IsComplete);
        m_IsStarting = false;
    }
}
