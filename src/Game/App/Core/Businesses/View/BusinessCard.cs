using System.Numerics;
using App.Core.Alerts;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>One business in the list of the businesses screen, with its income, or with what lies ready to be collected.</summary>
public class BusinessCard : Component
{
    private const float Height = 284, FootHeight = 116;
    private static readonly SkiaSharp.SKColor s_raided = new(243, 43, 70);

    private readonly Text m_Name, m_Level, m_Income, m_Timer;
    private readonly Image m_Picture;
    private readonly Slider m_Progress;
    private readonly Node m_RaidPanel, m_TimerPanel, m_AnHour;
    private readonly AlertBadge m_AlertBadge;
    private readonly Button m_Open;

    /// <summary>`bar` tells how far the business has come; some kinds have no such thing.</summary>
    public BusinessCard(Fill? bar = null)
    {
        Node.High(Height);
        Node.Holding(Kit.ButtonFrame(out m_Open, Look.CardFill, Height, Look.CardRadius).Fills());
        m_Open.Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(22, 0, 46, 0), Spacing = 36, AlignAcross = Align.Center });
        m_Open.Node.Holding(
            Kit.Picture(out m_Picture, null, 226),
            Kit.Column(0,
                Kit.Row(16,
                    Kit.Column(0,
                        Kit.Text(out m_Name, Look.Heading).Named("Name"),
                        Kit.Text(out m_Level, Look.Body.At(42)).Named("Level")).Wide(0).Grow(),
                    Kit.Icon(MaterialIconKind.ChevronRight, 72, Look.Dim)),
                Kit.Row(24,
                    Kit.Column(8,
                        Kit.Row(16,
                            Kit.Row(10,
                                Kit.Text(out m_Income, Look.Value.At(50)).Named("Income"),
                                Kit.Text(Look.Label.At(46)).Says("general", "hour_short", "/ {0}").As(out m_AnHour)).Grow(),
                            Kit.Row(12,
                                Kit.Icon(MaterialIconKind.ArrowUpBoldCircle, 54, Look.Gold).Named("Upgrading"),
                                Kit.Text(out m_Timer, Look.Label.In(Look.Gold))).As(out m_TimerPanel),
                            Kit.Icon(MaterialIconKind.Lock, 54, Look.Red).As(out m_RaidPanel)),
                        Kit.Bar(out m_Progress, bar ?? default, 26)).Wide(0).Grow()).High(FootHeight)).Wide(0).Grow());
        m_Progress.Node.SetActive(bar != null);
        m_Name.ReadsMarks = false;
        Node.Add((m_AlertBadge = new AlertBadge(showsNew: false)).Node.At(1, 1, 10, 14));
    }

    public void Init(Action open) => m_Open.OnClick.ReplaceAll(open);

    /// <summary>Puts a second sum where the bar stands otherwise.</summary>
    protected void PutInPlaceOfBar(Node node) => m_Progress.Node.Parent!.Add(node);

    public virtual void Show(IShownBusiness business)
    {
        var isRaided = business.Raid != null;
        m_Picture.Sprite = business.Picture.OnStage();
        (m_Name.Content, m_Level.Content) = (business.GetDisplayName(), business.LevelText);
        // What is collected by hand waits also during a raid.
        var ready = (business as IProjectedIncomeBusiness)?.GetProjectedIncome();
        m_AnHour.SetActive(ready == null);
        m_Income.Content = Signed(ready ?? (isRaided ? 0 : business.GetIncome()));
        m_Income.Color = isRaided ? s_raided : business.Boost != null ? Look.Green : Look.Sky;
        m_Progress.Value = business.Progress;
        m_RaidPanel.SetActive(isRaided);
        m_TimerPanel.SetActive(business.UpgradeSecondsLeft != null);
        UpdateTimer(business.UpgradeSecondsLeft ?? 0);
    }

    /// <summary>A sum with its sign close to it, in one line.</summary>
    protected static string Signed(BigInteger sum) => Money.FormatWithSign(sum).Replace("  ", "\u00A0");

    public void UpdateTimer(long secondsLeft) => m_Timer.Content = TimeText.Of(secondsLeft);

    public void SetAvailableAlertStatus(int count) => m_AlertBadge.TrySetAvailableAlertStatus(count > 0, 0);
}
