using App.Core.Currency;
using App.Core.Raid.Signal;
using App.Core.SkipIt;
using Material.Icons;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>A fine: why it is asked, how long there is to pay it, and half of it for a ticket or a break.</summary>
public sealed class RaidPaidWindow : WindowView
{
    private const float SceneHeight = 1080;

    private readonly Text m_Title, m_Lock, m_LockTime, m_Taken, m_FullFine;
    private readonly Slider m_Progress;
    private readonly SkipItButton m_Discount;
    private readonly PriceButton m_Pay;
    private RaidAnalyticInfo m_Wish = null!;

    public RaidPaidWindow()
    {
        Node.Named("RaidPaidWindow").Stretch();
        var scene = new Node("Scene").High(SceneHeight);
        scene.Attach(new Panel
        {
            Picture = AssetCatalog.Picture("info_RaidsMain_3"),
            Radius = Look.WindowRadius,
            Rim = Look.ButtonRim,
            Open = Side.Bottom,
            CatchesTaps = true
        });
        Node.Add(Kit.Column(-Look.WindowRadius,
            scene.Holding(Kit.RoundButton(out var close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Named("Close").At(1, 1, -Look.Margin, -46)),
            Kit.Footer(
                Kit.Paragraph(out m_Title, Look.Figure),
                Kit.Row(30,
                    Kit.Text(Look.Answer).Says("raid", "raid/taken"),
                    Kit.Text(out m_Taken, Look.Figure.At(140).In(Look.Red.Mix(SKColors.White, 0.25)), align: TextAlign.Right).Named("Taken").Wide(0).Grow()),
                Kit.Card(RaidNotPaidPanel.Alarm, new Edges(48, 48), 30,
                    Kit.Row(28,
                        Kit.Icon(MaterialIconKind.TimerSand, 64, Look.Gold),
                        Kit.Paragraph(out m_Lock, Look.Label.In(Look.Text), align: TextAlign.Left).Wide(0).Grow(),
                        Kit.Text(out m_LockTime, Look.Heading.In(Look.Gold))),
                    Kit.Bar(out m_Progress, new Fill(Look.Red, Look.Orange, 0), 50)).Marked(Look.Red),
                (m_Discount = new SkipItButton(ButtonStyle.Reward with { Height = 190 }) { IsTicketEnough = true }).Node.Named("Discount"),
                Kit.Row(0, Align.Center, Kit.Text(out m_FullFine, Look.Title.In(Look.Dim)).Named("Full fine").CrossedOut()),
                (m_Pay = new PriceButton(ButtonStyle.Buy with { Height = 216 }, "raid", "raid/pay_fine")).Node.Named("Pay")).As(out var about))
                .AtBottom(0)
                .FitsHeight());
        about.Get<Line>()!.Spacing = 56;
        close.OnClick.Set(Close);
        m_Discount.Label = TranslationManager.Format("raid/reward_discount", "raid", 50);
        m_Discount.Init(() => EventManagerWithContextClean.Trigger<RaidDiscountSignal, RaidAnalyticInfo>(m_Wish));
        m_Pay.Button.OnClick.Set(() => EventManagerWithContextClean.Trigger<RaidCompletePaySignal, RaidInfo>(m_Wish.RaidInfo));
    }

    public void UpdateInterface(RaidAnalyticInfo wish)
    {
        m_Wish = wish;
        var raid = wish.RaidInfo;
        m_Title.Content = TranslationManager.Format("raid/was_here", "raid", raid.Enemy.Name);
        m_Taken.Node.Parent!.SetActive(raid.Taken > 0);
        m_Taken.Content = "\u2212 " + raid.TakenText;
        m_Pay.Price = raid.FineToPay;
        m_Discount.IsAllowed = !raid.HasDiscount;
        m_FullFine.Node.Parent!.SetActive(raid.HasDiscount);
        m_FullFine.Content = Money.FormatWhole(raid.Fine);
        UpdateLockTimer();
    }

    /// <summary>Every second.</summary>
    public void UpdateLockTimer()
    {
        var raid = m_Wish.RaidInfo;
        m_Lock.Content = RaidNotPaidPanel.LockText(raid);
        m_LockTime.Content = raid.IsIncomeLocked ? "" : TimeText.Of(raid.IncomeLockDate - TimeMaster.UnixNow);
        m_Progress.Node.SetActive(!raid.IsIncomeLocked);
        m_Progress.Value = raid.LockProgress;
    }
}
