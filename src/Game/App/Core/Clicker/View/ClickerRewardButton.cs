namespace App.Core.Clicker.View;

/// <summary>One shortcut. While it is an offer, a bar shows how long it is left.</summary>
public sealed partial class ClickerRewardButton : Component, IUpdate
{
    public const float Height = 300, Low = 138, Picture = 252, PictureLow = 106;

    private float m_SliderSpeed;
    private long m_SecondsLeft;

    public string Key { get; }

    public void Init(Action callback)
    {
        m_Button.OnClick.Set(callback);
        SetVisible(false);
    }

    public void SetVisible(bool isVisible) => Node.SetActive(isVisible);
    public void SetTimerVisible(bool isVisible) => m_TimerPanel.SetActive(isVisible);

    /// <summary>What it gives, and in the next line for how long.</summary>
    public void SetDescription(string text)
    {
        var lines = text.Split('\n');
        (m_Description.Content, m_About.Content) = (lines[0], lines.ElementAtOrDefault(1) ?? "");
    }

    /// <summary>Low, it leaves room for another one above or below it.</summary>
    public void SetLow(bool isLow)
    {
        Node.High(isLow ? Low : Height);
        m_Stage.Square(isLow ? PictureLow : Picture);
        m_Price.Square(isLow ? PictureLow : 132);
        m_Description.Style = isLow ? Look.Value : Look.Heading;
        m_About.Node.SetActive(!isLow);
    }

    public void SetSkipItStatus(bool hasSkipIt)
    {
        m_TicketIcon.SetActive(hasSkipIt);
        m_AdIcon.SetActive(!hasSkipIt);
    }

    public void StartTimer(long totalSeconds)
    {
        m_SliderSpeed = 1f / totalSeconds;
        m_SecondsLeft = totalSeconds;
        m_Timer.Content = ClickerClock.Text(totalSeconds);
        m_Slider.Value = 1;
    }

    /// <summary>The clock counts the running second, the text only whole ones.</summary>
    public void SetTimer(long seconds)
    {
        m_SecondsLeft = seconds;
        m_Timer.Content = ClickerClock.Text(seconds - 1);
    }

    public void SyncTimer(long currentTime, long maxTime)
    {
        SetTimer(currentTime);
        m_SliderSpeed = 1f / maxTime;
        SyncSlider();
    }

    /// <summary>The bar stands still while another screen hides it, the time does not.</summary>
    protected override void OnEnabled() => SyncSlider();

    private void SyncSlider() => m_Slider.Value = m_SecondsLeft * m_SliderSpeed;

    void IUpdate.Update() => m_Slider.Value -= (float)Runtime.FrameTime * m_SliderSpeed;
}
