using System.Numerics;
using App.Core.Currency;
using App.Core.Raid.Signal;
using App.Core.SkipIt;
using Material.Icons;
using Utils.Timer;

namespace App.Core.Raid;

/// <summary>A fine: why it is asked, how long there is to pay it, and half of it for a ticket or a break.</summary>
public sealed class RaidPaidWindow : WindowView
{
    private const float SceneHeight = 1080;
    private const double SecondsToSlide = 0.5;

    private readonly Text m_Title, m_Lock, m_LockTimerText, m_FineText;
    private readonly Node m_Panel, m_LockTimerParent;
    private readonly Slider m_LockTimerSlider;
    private readonly SkipItButton m_DiscountButton;
    private readonly PriceButton m_PayButton;
    private RaidAnalyticInfo m_Wish = null!;
    private Tween? m_Slide;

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
                Kit.Card(RaidNotPaidPanel.Alarm, new Edges(48, 48), 30,
                    Kit.Row(28,
                        Kit.Icon(MaterialIconKind.TimerSand, 64, Look.Gold),
                        Kit.Paragraph(out m_Lock, Look.Label.In(Look.Text), align: TextAlign.Left).Wide(0).Grow(),
                        Kit.Text(out m_LockTimerText, Look.Heading.In(Look.Gold))),
                    Kit.Bar(out m_LockTimerSlider, new Fill(Look.Red, Look.Orange, 0), 50)).Marked(Look.Red).As(out m_LockTimerParent),
                Kit.Row(30,
                    Kit.Text(Look.Answer).Says("raid", "raid/fine"),
                    Kit.Text(out m_FineText, Look.Figure.At(140), align: TextAlign.Right).Wide(0).Grow()),
                (m_DiscountButton = new SkipItButton(ButtonStyle.Reward with { Height = 190 }) { IsTicketEnough = true }).Node.Named("Discount"),
                (m_PayButton = new PriceButton(ButtonStyle.Buy with { Height = 216 }, "raid", "raid/pay_fine", price: m_FineText)).Node.Named("Pay"))
                .As(out var about))
                .AtBottom(0)
                .FitsHeight()
                .As(out m_Panel));
        about.Get<Line>()!.Spacing = 56;
        close.OnClick.ReplaceAll(Close);
        m_DiscountButton.Label = TranslationManager.Format("raid/reward_discount", "raid", 50);
        m_DiscountButton.Init(() => EventManagerWithContextClean.Trigger<RaidDiscountSignal, RaidAnalyticInfo>(m_Wish));
        m_PayButton.Button.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<RaidCompletePaySignal, RaidInfo>(m_Wish.RaidInfo));
    }

    public override void SetActive(bool isActive)
    {
        // Only a popup over it has gone.
        if (isActive && IsActive) return;
        base.SetActive(isActive);
        m_Slide?.Kill();
        if (!isActive) return;
        m_Panel.AnchoredPosition = Below;
        m_Slide = Tween.Move(m_Panel, default, SecondsToSlide).Ease(Ease.OutBack);
    }

    /// <summary>Slides out, and is closed then.</summary>
    public override void Close()
    {
        if (m_Slide is not { IsFinished: false }) Leave();
    }

    /// <summary>The fine is paid: the window goes, also while it still slides in.</summary>
    public void Leave()
    {
        m_Slide?.Kill();
        m_Slide = Tween.Move(m_Panel, Below, SecondsToSlide).Ease(Ease.InBack).OnComplete(base.Close);
    }

    public override bool TryGoBack()
    {
        Close();
        return true;
    }

    private Vector2 Below => new(0, -m_Panel.Height);

    public void UpdateInterface(RaidAnalyticInfo wish)
    {
        m_Wish = wish;
        var raid = wish.RaidInfo;
        m_Title.Content = TranslationManager.Format("raid/was_here", "raid", raid.Enemy.Name);
        m_Lock.Content = TranslationManager.Format("raid/seizure1", "raid", LocalizeStub.Localize(raid.EntityNameLocalizationKey));
        m_PayButton.Price = raid.FineToPay;
        m_DiscountButton.IsAllowed = !raid.HasDiscount;
        UpdateLockTimer();
    }

    /// <summary>Every second.</summary>
    public void UpdateLockTimer()
    {
        var raid = m_Wish.RaidInfo;
        m_LockTimerParent.SetActive(!raid.IsIncomeLocked);
        m_LockTimerText.Content = ClockText.WithHours(raid.IncomeLockDate - TimeMaster.UnixNow);
        m_LockTimerSlider.Value = raid.LockProgress;
    }
}
