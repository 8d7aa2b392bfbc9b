using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Raid;
using App.Core.Raid.Signal;
using App.Core.UI;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>
/// What to do next: pay the fine that frees the businesses, collect what is ready, give one of them what it needs before it earns anything,
/// or save for the next one or for the best upgrade.
/// A tap leads to it; what one tap does in the list of businesses has the same button here.
/// </summary>
public sealed class NextBusinessPanel : Component, ISoftCurrencyView, IPointerEnter
{
    private const float Height = 190, StepHeight = 124, StepWidth = 440;
    /// <summary>A hand that has come to tap finds what it came for.</summary>
    private const double SecondsToTap = 1.5;

    private readonly Image m_House;
    private readonly Text m_Name, m_About, m_Price, m_State;
    private readonly Slider m_Progress;
    private readonly Button m_Button;
    private readonly Node m_Saving, m_UpgradeSign, m_WishSign;
    private readonly StepButton m_Step = new(StepHeight);
    private IShownBusiness? m_Stepped;
    private BigInteger m_Wanted;
    private readonly TapGuard m_Guard = new();
    private double m_HandCame = double.MinValue;
    private TaskHandle? m_NextLook;

    public NextBusinessPanel()
    {
        Kit.ButtonFrame(out m_Button, Look.CardFill, Height, Look.CardRadius).Named("Next business").Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(20, 0, 33, 0), Spacing = 32, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_House, null, Height - 40).Holding(
                Sign(Look.GreenFill, MaterialIconKind.ArrowUpBold).As(out m_UpgradeSign),
                Sign(new Fill(Look.Pink, Look.Red), MaterialIconKind.Heart).As(out m_WishSign)),
            Kit.Column(14,
                Kit.Row(24,
                    Kit.Text(out m_Name, Look.Value).Wide(0).Grow(),
                    Kit.Text(out m_About, Look.Label, align: TextAlign.Right)),
                Kit.Row(24,
                    Kit.Bar(out m_Progress, Look.ProgressFill, 36).Apart(0).Wide(0).Grow(),
                    Kit.Text(out m_Price, Look.Label)).As(out m_Saving),
                Kit.Text(out m_State, Look.Label)).Wide(0).Grow(),
            m_Step.Node.Wide(StepWidth));
        m_Name.ReadsMarks = false;
        this.FollowBalance();
    }

    /// <summary>At the corner of the picture.</summary>
    private static Node Sign(Fill fill, MaterialIconKind icon) => Kit.Frame(fill, 22, 10)
        .Named($"{icon}")
        .Square(56)
        .At(1, 0, 10, -10)
        .Holding(Kit.Icon(icon, 40, Look.Text).At(0.5f, 0.5f));

    /// <summary>One to save for.</summary>
    public void Show(Goal goal)
    {
        // A coin of a raccoon has cents, and nobody saves for those.
        Show(goal.Picture, goal.Name, (goal.Price + 99) / 100 * 100, goal.Open);
        // Green is what earns.
        Tell(goal.Brings, goal.IsWish ? Look.Text : Look.Green, goal.State);
        m_UpgradeSign.SetActive(goal.IsUpgrade);
        m_WishSign.SetActive(goal.IsWish);
        ShowStep(goal.Upgraded, goal.Upgraded?.LevelText);
    }

    /// <summary>One that stands there and waits.</summary>
    public void Show(IShownBusiness idle)
    {
        Show(idle.Picture, idle.GetDisplayName(), idle.NeedsPrice, idle.OpenNeeds);
        Tell(idle.Needs!, Look.Gold, idle.NeedsPrice.IsZero ? idle.LevelText : "");
        ShowStep(idle, idle.Needs);
    }

    /// <summary>One where so much waits to be collected.</summary>
    public void Show(IShownBusiness business, BigInteger ready)
    {
        Show(business.Picture, business.GetDisplayName(), 0, business.OpenNeeds);
        Tell($"+ {Money.FormatWithStrip(ready)}", Look.Gold, business.LevelText);
        ShowStep(business, business.LevelText);
    }

    /// <summary>One that can earn more for a while, for nothing but a break.</summary>
    public void ShowBoost(IShownBusiness business)
    {
        Show(business.Picture, business.GetDisplayName(), 0, business.OpenNeeds);
        ShowStep(business, business.BoostStep, business.LevelText);
    }

    /// <summary>One where work has begun.</summary>
    public void ShowWork(IShownBusiness business)
    {
        Show(business.Picture, business.GetDisplayName(), 0, business.OpenNeeds);
        Tell("", Look.Gold, business.LevelText);
        TurnTo(business);
        m_Step.ShowWork(TimeText.Of(business.UpgradeSecondsLeft ?? 0), finish: null);
        AskLater(1);
    }

    /// <summary>What a raid has stopped comes first.</summary>
    public void Show(RaidInfo raid, string stopped)
    {
        Show(AssetCatalog.Picture("gavel"), TranslationManager.TranslateRaw("raid/pay_fine", "raid"), raid.FineToPay,
            () => EventManagerWithContextClean.Trigger<RaidPaySignal, RaidAnalyticInfo>(new(raid, "fine_business", "business")));
        Tell(stopped, Look.Red, "");
        ShowStep(null, null);
    }

    public void ShowNothing() => Node.SetActive(false);

    private void Show(Sprite? house, string name, BigInteger price, Action onTap)
    {
        if (m_Name.Content != name) m_Guard.BeNew();
        (m_House.Sprite, m_Name.Content, m_Wanted) = (house.OnStage(), name, price);
        Node.SetActive(true);
        m_Price.Content = Money.FormatWithStrip(price);
        m_Saving.SetActive(price > 0);
        m_UpgradeSign.SetActive(false);
        m_WishSign.SetActive(false);
        m_Button.OnClick.Set(() => { if (m_Guard.IsMeant()) onTap(); });
    }

    private void Tell(string about, SKColor color, string state)
    {
        (m_About.Content, m_About.Color, m_State.Content) = (about, color, state);
        m_State.Node.SetActive(state != "");
    }

    /// <summary>What one tap does in the list, it does here too. Price and gain stand on the button then, and `state` in their place.</summary>
    private void ShowStep(IShownBusiness? business, string? state) =>
        ShowStep(business, business?.QuickStep is { CanPay: true, TakesABreak: false, IsQuiet: false } step ? step : null, state);

    private void ShowStep(IShownBusiness? business, QuickStep? step, string? state)
    {
        TurnTo(step == null ? null : business);
        m_Step.Show(step == null ? null : step with { Do = () => { if (m_Guard.IsMeant()) step.Do(); } }, isWorthIt: true);
        if (step == null) return;
        Tell("", Look.Green, state!);
        m_Saving.SetActive(false);
    }

    private void TurnTo(IShownBusiness? business)
    {
        if (business != m_Stepped) m_Guard.BeNew();
        m_Stepped = business;
        EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    public void SetValue(BigInteger value)
    {
        // Wages can leave a debt, and what costs nothing can be had all the same.
        var isEnough = m_Wanted.IsZero || value >= m_Wanted;
        m_Progress.Value = isEnough ? 1 : (float)(1000 * value / m_Wanted) / 1000;
        m_Price.Color = isEnough ? Look.Green : Look.Dim;
        // A button shines by itself.
        Node.Marked(isEnough && m_Stepped == null ? Look.Green : null);
    }

    /// <summary>Meanwhile the player may have given the idle one what it wanted.</summary>
    protected override void OnEnabled() => Ask();

    protected override void OnStarted()
    {
        Ask();
        EventManagerWithContextClean.Listen<StreetChangedSignal, StreetInfo>(this, _ => Ask());
        // Something was collected or bought, or the balance reaches for more.
        EventManagerWithContextClean.Listen<Utils.SecondPassedWithCurrencyChangedSignal>(this, Ask);
    }

    protected override void OnDestroyed()
    {
        EventManagerWithContextClean.StopListen<StreetChangedSignal>(this);
        EventManagerWithContextClean.StopListen<Utils.SecondPassedWithCurrencyChangedSignal>(this);
    }

    void IPointerEnter.OnPointerEnter(PointerEvent e)
    {
        if (Runtime.Pointer.Touches.Count == 0) m_HandCame = Runtime.RealSinceStart;
    }

    private void Ask()
    {
        if (Runtime.Pointer.LastPress < m_HandCame && Runtime.RealSinceStart < m_HandCame + SecondsToTap) AskLater(SecondsToTap);
        else EventManagerWithContextClean.Trigger<GetNextBusinessSignal, NextBusinessPanel>(this);
    }

    private void AskLater(double seconds)
    {
        m_NextLook?.Stop();
        m_NextLook = this.CallLater(Ask, seconds);
    }
}
