using System.Collections;

namespace Common.Platform;

/// <summary>A break of ten seconds in place of a rewarded video. The reward is the player's when he has waited to its end.</summary>
public sealed class BreakUnit : IAdUnit
{
    public const int Seconds = 10;

    private ServiceDialog? m_screen;
    private bool m_isClosing;

    public bool IsReady => !m_screen.Alive();

    public event Action? Loaded;
    public event Action? RewardReceived;
    public event Action? Hidden;
    event Action<string>? IAdUnit.LoadFailed { add { } remove { } }
    event Action<string>? IAdUnit.DisplayFailed { add { } remove { } }
    event Action<AdInfo>? IAdUnit.RevenuePaid { add { } remove { } }

    public void Load()
    {
        if (IsReady) Loaded?.Invoke();
    }

    public void Show()
    {
        if (!IsReady) return;
        m_screen = ServiceCanvas.Current.Add(new ServiceDialog("cup", Look.Orange));
        m_screen.Title = T("break/title");
        m_screen.SetDecline(T("break/leave"), () => Close(wasWaitedFor: false));
        m_screen.StartTask(CountDown(m_screen));
    }

    private IEnumerator CountDown(ServiceDialog screen)
    {
        var start = Runtime.Current.Time;
        for (double passed = 0; passed < Seconds; passed = Runtime.Current.Time - start)
        {
            screen.Description = string.Format(T("break/countdown"), Math.Ceiling(Seconds - passed));
            screen.Progress = (float)passed / Seconds;
            yield return null;
        }
        screen.Progress = 1;
        screen.Description = T("break/ready");
        screen.HideDecline();
        screen.SetAccept(T("break/collect"), () => Close(wasWaitedFor: true));
    }

    /// <summary>The reward comes while the screen still covers the game, as it does with a video.</summary>
    private void Close(bool wasWaitedFor)
    {
        if (m_screen is not { } screen || m_isClosing) return;
        m_isClosing = true;
        try
        {
            if (wasWaitedFor) RewardReceived?.Invoke();
        }
        finally
        {
            m_screen = null;
            m_isClosing = false;
            screen.Node.Destroy();
            Hidden?.Invoke();
        }
    }

    private static string T(string key) => TranslationManager.TranslateRaw(key, "local_services");
}
