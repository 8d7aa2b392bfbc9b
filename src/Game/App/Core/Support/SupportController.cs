namespace App.Core.Support;

/// Asks for a letter to support.
public sealed class SupportRequestSignal;

/// Writes the letter when somebody asks for it.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 5)]
public sealed class SupportController : Component, IControlEntity
{
    [Inject] private IEventManager m_EventManager = null!;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<SupportRequestSignal>(this, () => SupportLetter.Write());
        return OperationStatus.Done;
    }
}
