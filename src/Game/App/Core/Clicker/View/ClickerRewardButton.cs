namespace App.Core.Clicker.View;

/// <summary>One shortcut. While it is an offer, a bar shows how long it is left.</summary>
public sealed partial class ClickerRewardButton : Component, IUpdate, IPointerClick
{
    private float m_SliderSpeed;
    private long m_SecondsLeft;

    public string Key { get; }
    public bool IsAllowed { set => m_Shortcut.IsAllowed = value; }

    /// <summary>It cannot be taken yet. The time is that until then.</summary>
    public bool IsComing
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Node.Name = value ? "Coming" : Key;
            m_Shortcut.Button.Interactable = !value;
            m_Price.SetActive(!value);
            m_TimerPanel.SetActive(!value);
            m_Timer.Content = "";
        }
    }

    public void SetTimerVisible(bool isVisible)
    {
        m_TimerPanel.SetActive(isVisible);
        m_Timer.Node.SetActive(isVisible);
    }

    /// <summary>What it gives, and in the next line for how long.</summary>
    public void SetDescription(string text)
    {
        var lines = text.Split('\n');
        (m_Description.Content, m_About.Content) = (lines[0], lines.ElementAtOrDefault(1) ?? "");
    }

    public void StartTimer(long totalSeconds)
    {
        m_SliderSpeed = 1f / totalSeconds;
        m_SecondsLeft = totalSeconds;
        TellTime(totalSeconds);
        m_Slider.Value = 1;
    }

    /// <summary>The clock counts the running second, the text only whole ones.</summary>
    public void SetTimer(long seconds)
    {
        m_SecondsLeft = seconds;
        TellTime(seconds - 1);
    }

    /// <summary>What counts down can be had, and what only comes does not look like it.</summary>
    private void TellTime(long seconds) => m_Timer.Content =
        IsComing ? TranslationManager.Format("shop/again_in", "shop", TimeText.Of(seconds)) : ClickerClock.Text(seconds);

    /// <summary>Who taps too early is told when.</summary>
    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (IsComing) Node.Shake();
    }

    public void SyncTimer(long currentTime, long maxTime)
    {
        SetTimer(currentTime);
        m_SliderSpeed = 1f / maxTime;
        SyncSlider();
    }

    /// <summary>Time may have passed while it was hidden.</summary>
    protected override void OnEnabled() => SyncSlider();

    private void SyncSlider() => m_Slider.Value = m_SecondsLeft * m_SliderSpeed;

    /// <summary>Gliding, but with the clock, which may stand still.</summary>
    void IUpdate.Update() => m_Slider.Value = Math.Clamp(
        m_Slider.Value - (float)Runtime.FrameTime * m_SliderSpeed, (m_SecondsLeft - 1) * m_SliderSpeed, m_SecondsLeft * m_SliderSpeed);
}
