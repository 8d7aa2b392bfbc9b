using System.Collections;
using App.Core.Loader;
using App.Core.SceneManagers;
using Common.Scene;

namespace Core.Scene;

/// <summary>Takes the game from the start scene into the core scene, and into the core scene anew when a feature asks for it.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartSceneInitPhase), 100), IgnoreOtherStages]
public sealed class SceneController : Component, IControlEntity, ISceneController
{
    public const string CoreSceneName = SceneNames.Core;
    public const string MetaSceneName = "MetaScene";

    private bool m_IsLoadingNow;
    private bool m_IsLoadingComplete;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private IEventManager m_EventManager = null!;

    /// <summary>A scene is on its way.</summary>
    public bool IsLoadingNow => m_IsLoadingNow;
    /// <summary>The next scene is ready to take over.</summary>
    public bool IsLoadingComplete => m_IsLoadingComplete;
    public string? ActiveScene => Runtime.Scenes.Current;
    public bool IsStartNow => false;

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        LoadScene(CoreSceneName);
        return OperationStatus.Done;
    }

    public void LoadScene(string sceneName)
    {
        ClearContext(sceneName);
        m_IsLoadingComplete = false;
        ChangeScene(sceneName);
    }

    public void InitSceneChange(string sceneName) => LoadScene(sceneName);

    /// <summary>Shows the loading overlay first; the callback runs behind it, while the old scene is still there.</summary>
    public void LoadSceneWithDelay(string sceneName, Action? onLoaderShowCallback = null)
    {
        StartTask(Delayed());

        IEnumerator Delayed()
        {
            // The new scene starts as if it could be seen: a hidden game waits.
            if (!Runtime.Focus.HasFocus) yield return Wait.Until(() => Runtime.Focus.HasFocus);
            Runtime.Focus.Hold();
            try
            {
                m_EventManager.TriggerEvent<ShowCoreLoaderSignal, CoreLoaderConfig>(new CoreLoaderConfig(LoaderConstants.ShowDelay));
                yield return Wait.Seconds(LoaderConstants.ShowDelay);
                onLoaderShowCallback?.Invoke();
                yield return Wait.Seconds(1);
                LoadScene(sceneName);
            }
            finally { Runtime.Focus.Release(); }
        }
    }

    public IEnumerator KillTweensOnNextFrame()
    {
        yield return Wait.EndOfFrame;
        Runtime.Tweens.KillAll();
    }

    private void ClearContext(string sceneName)
    {
        m_AssetLoader.ClearAllObjectsByContext(typeof(SceneResourceContext));
        if (sceneName != CoreSceneName) return;
        GlobalCoroutineProvider.StopAll();
        m_WindowsManager.UnsubscribeAllInContext<SceneWindowContext>();
        m_EventManager.UnsubscribeSceneChangeListeners();
    }

    private void ChangeScene(string scene)
    {
        if (m_IsLoadingNow) return;
        m_IsLoadingNow = true;
        Runtime.Tweens.KillAll();
        StartTask(Load(scene));
    }

    private IEnumerator Load(string scene)
    {
        Runtime.Focus.Hold();
        try
        {
            var load = Runtime.Scenes.Load(scene);
            load.AllowActivation = false;
            while (load.Progress < SceneLoad.Ready) yield return null;
            m_IsLoadingComplete = true;
            m_IsLoadingNow = false;
            load.AllowActivation = true;
            yield return load;
            yield return Runtime.Scenes.FindAll<SceneStartManager>().First().StartUp;
        }
        finally { Runtime.Focus.Release(); }
    }
}
