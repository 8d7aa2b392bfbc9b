using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Raid;
using App.Core.Raid.Signal;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>
/// What to do next: pay the fine that frees the businesses, collect what is ready, give one of them what it needs before it earns anything,
/// or save for the next one or for the best upgrade.
/// A tap leads to it.
/// </summary>
public sealed class NextBusinessPanel : Component, ISoftCurrencyView
{
    private const float Height = 190;

    private readonly Image m_House;
    private readonly Text m_Name, m_About, m_Price, m_State;
    private readonly Slider m_Progress;
    private readonly Button m_Button;
    private readonly Node m_Saving, m_UpgradeSign, m_WishSign;
    private BigInteger m_Wanted;
    private double m_ChangedAt;

    public NextBusinessPanel()
    {
        Kit.ButtonFrame(out m_Button, Look.CardFill, Height, Look.CardRadius).Named("Next business").Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(20, 0, 46, 0), Spacing = 32, AlignAcross = Align.Center });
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
                Kit.Text(out m_State, Look.Label)).Wide(0).Grow());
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
        var isForJoy = goal.IsWish && goal.Price > 0;
        // Green is what earns.
        (m_About.Content, m_About.Color) = (goal.Brings, isForJoy ? Look.Text : Look.Green);
        m_UpgradeSign.SetActive(goal.IsUpgrade);
        m_WishSign.SetActive(isForJoy);
        m_State.Content = goal.State;
        m_State.Node.SetActive(goal.State != "");
    }

    /// <summary>One that stands there and waits.</summary>
    public void Show(IShownBusiness idle)
    {
        Show(idle.Picture, idle.GetDisplayName(), idle.NeedsPrice, idle.OpenNeeds);
        (m_About.Content, m_About.Color) = (idle.Needs!, Look.Gold);
        if (!idle.NeedsPrice.IsZero) return;
        m_State.Content = idle.QuickStep?.About ?? idle.LevelText;
        m_State.Node.SetActive(true);
    }

    /// <summary>One where so much waits to be collected.</summary>
    public void Show(IShownBusiness business, BigInteger ready) => ShowState(business, $"+ {Money.FormatWithStrip(ready)}");

    /// <summary>One that is better in a moment.</summary>
    public void ShowWork(IShownBusiness business) => ShowState(business, TimeText.Brief(business.UpgradeSecondsLeft ?? 0));

    private void ShowState(IShownBusiness business, string about)
    {
        Show(business.Picture, business.GetDisplayName(), 0, business.OpenNeeds);
        (m_About.Content, m_About.Color) = (about, Look.Gold);
        m_State.Content = business.LevelText;
        m_State.Node.SetActive(true);
    }

    /// <summary>What a raid has stopped comes first.</summary>
    public void Show(RaidInfo raid, string stopped)
    {
        Show(AssetCatalog.Picture("gavel"), TranslationManager.TranslateRaw("raid/pay_fine", "raid"), raid.FineToPay,
            () => EventManagerWithContextClean.Trigger<RaidPaySignal, RaidAnalyticInfo>(new(raid, "fine_business", "business")));
        (m_About.Content, m_About.Color) = (stopped, Look.Red);
    }

    public void ShowNothing() => Node.SetActive(false);

    private void Show(Sprite? house, string name, BigInteger price, Action onTap)
    {
        if (m_Name.Content != name) m_ChangedAt = Runtime.RealSinceStart;
        (m_House.Sprite, m_Name.Content, m_Wanted) = (house.OnStage(), name, price);
        Node.SetActive(true);
        m_Price.Content = Money.FormatWithStrip(price);
        m_Saving.SetActive(price > 0);
        m_State.Node.SetActive(false);
        m_UpgradeSign.SetActive(false);
        m_WishSign.SetActive(false);
        // A finger on its way to what stood here before leads nowhere.
        m_Button.OnClick.Set(() => { if (Runtime.RealSinceStart >= m_ChangedAt + PointerInput.TimeToNotice) onTap(); });
        EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    public void SetValue(BigInteger value)
    {
        // Wages can leave a debt, and what costs nothing can be had all the same.
        var isEnough = m_Wanted.IsZero || value >= m_Wanted;
        m_Progress.Value = isEnough ? 1 : (float)(1000 * value / m_Wanted) / 1000;
        m_Price.Color = isEnough ? Look.Green : Look.Dim;
        Node.Marked(isEnough ? Look.Green : null);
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

    private void Ask() => EventManagerWithContextClean.Trigger<GetNextBusinessSignal, NextBusinessPanel>(this);
}
