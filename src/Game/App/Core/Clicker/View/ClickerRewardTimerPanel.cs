using App.Core.Clicker.Shortcuts;

namespace App.Core.Clicker.View;

/// <summary>A line that tells what runs now, and how long.</summary>
public sealed class ClickerRewardTimerPanel : Component
{
    private const float Height = 70;
    private static readonly Fill s_bar = new(Look.Gold, Look.Pink, 0);

    private readonly Text m_Timer;
    private readonly Slider m_Slider;

    public ClickerRewardTimerPanel(ClickerShortcut shortcut)
    {
        Node.Named($"{shortcut.Key} timer").High(Height).Hidden();
        Node.Attach(new Line(Axis.Horizontal) { Spacing = 24, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(AssetCatalog.Picture(shortcut.Drawing), Height),
            Kit.Text(Look.Label.In(Look.Text), shortcut.RunningName),
            Kit.Bar(out m_Slider, s_bar, 30).Apart(0).Wide(0).Grow(),
            Kit.Text(out m_Timer, Look.Value.In(Look.Gold), align: TextAlign.Right));
    }

    public void SetVisible(bool isVisible) => Node.SetActive(isVisible);

    public void SetTimer(long seconds, long of)
    {
        m_Timer.Content = ClickerClock.Text(seconds);
        m_Slider.Value = (float)seconds / of;
    }
}
