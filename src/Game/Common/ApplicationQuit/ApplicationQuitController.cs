using Common.ApplicationQuit.Signals;

namespace Common.ApplicationQuit;

/// <summary>Tells the core scene's features when the game can no longer be seen and when it can again, and saves on the way out.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class ApplicationQuitController : Component, IFocusListener
{
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;

    /// <summary>Hears it after all others: what they do on the way out is saved too.</summary>
    public int FocusOrder => int.MaxValue;

    // One that is closed while it is minimised lost its focus long before.
    protected override void OnCreated() => Runtime.Closing.Add(SaveProgress);
    protected override void OnDestroyed() => Runtime.Closing.Remove(SaveProgress);

    public void OnFocus(bool hasFocus)
    {
        if (hasFocus) m_EventManager.TriggerEvent<GetFocusSignal>();
        else
        {
            m_EventManager.TriggerEvent<LostFocusSignal>();
            SaveProgress();
        }
    }

    public void SaveProgress()
    {
        Log.Info(null, "DataManager >>> saving on Quit");
        m_DataManager.SaveByExit();
    }
}
