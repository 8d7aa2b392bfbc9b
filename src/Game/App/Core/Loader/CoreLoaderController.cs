namespace App.Core.Loader;

/// <summary>Covers the core scene while it starts. When the overlay is gone, popups may open by themselves.</summary>
[ComponentBean, Stage(typeof(CoreFinalPhase), 10000)]
public sealed class CoreLoaderController : Component, IControlEntity
{
    private readonly CoreLoaderView m_Loader;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    private Tween? m_Animation;

    public CoreLoaderController() => m_Loader = Node.Add(new CoreLoaderView());

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<ShowCoreLoaderSignal, CoreLoaderConfig>(this, ShowLoader);
        m_EventManager.Subscribe<HideCoreLoaderSignal, CoreLoaderConfig>(this, HideLoader);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        Runtime.IsPlayable = true;
        HideLoader(new CoreLoaderConfig(LoaderConstants.HideDelay, m_WindowsManager.SetReadyState));
        return OperationStatus.Done;
    }

    public void ShowLoader(CoreLoaderConfig config)
    {
        m_Loader.CanvasGroup.Alpha = 0;
        Fade(1, config).OnComplete(() => config.OnCompleteAction?.Invoke());
    }

    public void HideLoader(CoreLoaderConfig config) => Fade(0, config).OnComplete(() =>
    {
        config.OnCompleteAction?.Invoke();
        m_Loader.Node.SetActive(false);
    });

    /// <summary>A fade that is interrupted does not do what should have followed it.</summary>
    private Tween Fade(float alpha, CoreLoaderConfig config)
    {
        m_Animation?.Kill();
        m_Loader.Node.SetActive(true);
        // The coin is tapped as soon as it shines through.
        m_Loader.CanvasGroup.CatchesTaps = alpha > 0;
        return m_Animation = Tween.Fade(m_Loader.CanvasGroup, alpha, config.Time);
    }
}
