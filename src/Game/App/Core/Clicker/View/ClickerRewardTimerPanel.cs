namespace App.Core.Clicker.View;

/// <summary>Shows that something paid for is running, and how long.</summary>
public sealed partial class ClickerRewardTimerPanel : Component
{
    private long m_Longest;

    public string Key { get; }
    public bool IsVisible { get; private set; }

    public void SetVisible(bool isVisible)
    {
        if (!isVisible) m_Longest = 0;
        IsVisible = isVisible;
        Node.SetActive(isVisible);
    }

    public void SetDescription(string text) => m_Description.Content = text;

    public void SetLow(bool isLow)
    {
        Node.High(isLow ? ClickerRewardButton.Low : ClickerRewardButton.Height);
        m_Stage.Square(isLow ? ClickerRewardButton.PictureLow : ClickerRewardButton.Picture);
        m_Timer.Style = (isLow ? Look.Heading : Look.Figure).In(Look.Gold);
        m_Description.Style = isLow ? Look.Value : Look.Heading;
        m_About.SetActive(!isLow);
    }

    /// <summary>The first time that is told is the longest.</summary>
    public void SetTimer(long seconds)
    {
        m_Longest = Math.Max(m_Longest, seconds);
        m_Timer.Content = ClickerClock.Text(seconds);
        m_Slider.Value = (float)seconds / Math.Max(1, m_Longest);
    }
}

/// <summary>Offers and what runs count down alike: "01:05".</summary>
internal static class ClickerClock
{
    public static string Text(long seconds)
    {
        seconds = Math.Max(0, seconds);
        return $"{seconds / 60:00}:{seconds % 60:00}";
    }
}
