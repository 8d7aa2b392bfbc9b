namespace App.Core.Support;

/// <summary>Asks for a letter to support.</summary>
public sealed class SupportRequestSignal;

/// <summary>Writes the letter when somebody asks for it.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 5)]
public sealed class SupportController : Component, IControlEntity
{
    [Inject] private IEventManager m_EventManager = null!;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<SupportRequestSignal>(this, OnSupportRequestSignalReceived);
        return OperationStatus.Done;
    }

    private static void OnSupportRequestSignalReceived() => SupportLetter.Write();
}
