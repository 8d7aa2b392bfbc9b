using System.Collections;
using Common.PelmoWebRequestSystem;

namespace App.Core.RequiredInternet;

/// <summary>Asks again and again whether the game's server can be reached, and covers the game while it cannot.</summary>
[ComponentBean, IgnoreOtherStages]
[Stage(typeof(StartSceneInitPhase), 100, typeof(ProxyWindowFeaturesController)), Stage(typeof(CoreSceneInitPhase), 100, typeof(ProxyWindowFeaturesController))]
public sealed class RequiredInternetController : Component, IControlEntity
{
    private const string ConfigKey = "RequiredInternetConfig", WindowKey = "RequiredInternetWindow";

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private PelmoWebRequestController m_RequestController = null!;
    [FastWindow(WindowKey, closesOnBack: false)] private RequiredInternetWindow m_NoInternetWindow = null!;

    private RequiredInternetDto m_Dto = new();
    private PelmoCancellationToken? m_CancellationToken;
    private TaskHandle? m_Checks;
    private bool m_RequestActive;

    /// <summary>Result of the last check. The start waits for a connection.</summary>
    public bool HasInternet { get; private set; }

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadConfig<RequiredInternetDto>(ConfigKey, out var dto)) m_Dto = dto;
        m_NoInternetWindow.Init(Retry);
        m_Checks = StartTask(CheckForEver());
        return OperationStatus.Done;
    }

    /// <summary>Checks at once instead of waiting for the next time.</summary>
    public void Retry()
    {
        if (m_RequestActive) return;
        StopTask(m_Checks);
        m_Checks = StartTask(CheckForEver());
    }

    // Tasks end with their controller: a check that was under way when the scene changed shows no window.
    private IEnumerator CheckForEver()
    {
        while (true)
        {
            SetRequestActive(true);
            m_CancellationToken = new PelmoCancellationToken();
            var answer = m_RequestController.Get<object>(new RequestParams(m_Dto.ServerLink, null, m_Dto.Timeout, m_Dto.Retries), m_CancellationToken);
            yield return answer;
            SetRequestActive(false);
            ShowResult(answer.GetResult().Success);
            yield return Wait.Seconds(m_Dto.CheckInterval);
        }
    }

    private void SetRequestActive(bool isActive)
    {
        m_RequestActive = isActive;
        m_NoInternetWindow.SetChecking(isActive);
    }

    private void ShowResult(bool hasInternet)
    {
        HasInternet = hasInternet;
        // When another window covers this one, it is opened once more and lies above.
        if (!hasInternet && !m_NoInternetWindow.IsActive) m_NoInternetWindow.Open();
        else if (hasInternet && m_WindowsManager.HasWindowInStack(WindowKey)) m_NoInternetWindow.Close();
    }

    protected override void OnDestroyed() => m_CancellationToken?.Cancel();
}
