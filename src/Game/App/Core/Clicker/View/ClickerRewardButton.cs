namespace App.Core.Clicker.View;

/// <summary>One shortcut. While it is a timed offer, a bar shows how long it is left.</summary>
public sealed partial class ClickerRewardButton : Component, IUpdate
{
    private float m_SliderSpeed;
    private long m_SecondsLeft;

    public string Key { get; }
    public bool IsAllowed { set => m_Shortcut.IsAllowed = value; }

    public void SetTimerVisible(bool isVisible)
    {
        m_TimerPanel.SetActive(isVisible);
        m_Timer.Node.SetActive(isVisible);
    }

    /// <summary>Shows the effect, and in the next line its length.</summary>
    public void SetDescription(string text)
    {
        var lines = text.Split('\n');
        (m_Description.Content, m_About.Content) = (lines[0], lines.ElementAtOrDefault(1) ?? "");
    }

    public void StartTimer(long totalSeconds)
    {
        (m_SliderSpeed, m_SecondsLeft) = (1f / totalSeconds, totalSeconds);
        m_Timer.Content = ClockText.Of(totalSeconds);
        m_Slider.Value = 1;
    }

    /// <summary>The clock counts the running second, the text only whole ones.</summary>
    public void SetTimer(long seconds)
    {
        m_SecondsLeft = seconds;
        m_Timer.Content = ClockText.Of(seconds - 1);
    }

    public void SyncTimer(long currentTime, long maxTime)
    {
        SetTimer(currentTime);
        m_SliderSpeed = 1f / maxTime;
        m_Slider.Value = currentTime * m_SliderSpeed;
    }

    /// <summary>The bar glides; time may have passed while it was hidden.</summary>
    void IUpdate.Update() => m_Slider.Value = Math.Min(m_Slider.Value - (float)Runtime.FrameTime * m_SliderSpeed, m_SecondsLeft * m_SliderSpeed);
}
