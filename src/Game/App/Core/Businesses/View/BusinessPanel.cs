using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// One business in the list of the businesses screen.
public sealed class BusinessPanel : Component
{
    private readonly SoftCurrencyFormatter m_Formatter = new(" ");
    private readonly Text m_Name, m_Level, m_Income, m_Timer;
    private readonly Image m_Picture;
    private readonly Slider m_Progress;
    private readonly Node m_RaidPanel, m_TimerPanel;
    private readonly AlertBadge m_AlertBadge;

    public BusinessPanel(Fill fill)
    {
        Node.High(363);
        Node.Holding(Kit.ButtonFrame(out var button, Look.CardFill, 363, Look.CardRadius).Fills());
        Button = button;
        button.Node.Attach(new Line(Axis.Vertical) { Padding = new Edges(47, 47, 47, 44), Spacing = 38, FillsAcross = true, AlignAlong = Align.Center });
        button.Node.Holding(
            Kit.Row(44,
                Kit.Picture(out m_Picture, null, 200),
                Kit.Column(0,
                    Kit.Text(out m_Name, Look.Heading).Named("Name"),
                    Kit.Text(out m_Level, Look.Body.At(48)).Named("Level"),
                    Kit.Text(out m_Income, Look.Value.At(54)).Named("Income")).Wide(0).Grow(),
                Kit.Column(10, Kit.Icon(MaterialIconKind.ArrowUpBoldCircle, 64, Look.Gold).Named("Upgrading"), Kit.Text(out m_Timer, Look.Caption.In(Look.Gold), align: TextAlign.Right)).Wide(190).As(out m_TimerPanel),
                Kit.Icon(MaterialIconKind.Lock, 80, Look.Red).As(out m_RaidPanel),
                Kit.Icon(MaterialIconKind.ChevronRight, 80, Look.Dim)),
            Kit.Bar(out m_Progress, fill, 26));
        m_Name.ReadsMarks = false;
        Node.Add((m_AlertBadge = new AlertBadge(showsNew: false)).Node.At(1, 1, 10, 14));
    }

    public Button Button { get; }

    public void Show(Sprite? picture, string name, string level, BigInteger income, float progress, bool isRaided, bool isBoosted, long? secondsLeft)
    {
        m_Picture.Sprite = picture;
        (m_Name.Content, m_Level.Content) = (name, level);
        m_Income.Content = m_Formatter.FormatWithSign(isRaided ? BigInteger.Zero : income);
        m_Income.Color = isRaided ? Look.Red : isBoosted ? Look.Green : Look.Sky;
        m_Progress.Value = progress;
        m_RaidPanel.SetActive(isRaided);
        m_TimerPanel.SetActive(secondsLeft != null);
        UpdateTimer(secondsLeft ?? 0);
    }

    public void UpdateTimer(long secondsLeft) => m_Timer.Content = View.ClockText.Of(secondsLeft);
    public void SetAvailableAlertStatus(int count) => m_AlertBadge.TrySetAvailableAlertStatus(count > 0, 0);
}
