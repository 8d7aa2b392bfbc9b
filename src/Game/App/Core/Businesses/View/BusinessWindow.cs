using System.Numerics;
using App.Core.Alerts;
using App.Core.Businesses.View;
using App.Core.Currency;
using App.Core.Raid;
using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.Businesses;

/// The window of a kind. It shows the business that was opened last; a kind adds its own facts and buttons.
public abstract class BusinessWindow : WindowView
{
    protected readonly SoftCurrencyFormatter Formatter = new(" ");
    private Image m_Picture = null!;
    private Text m_Name = null!, m_Subtitle = null!, m_Income = null!, m_BoostTimer = null!, m_Fine = null!;
    private Slider m_Level = null!;
    private Button m_Close = null!, m_Upgrade = null!, m_Info = null!, m_Boost = null!, m_Pay = null!;
    private Node m_UpgradePanel = null!, m_BoostTimerPanel = null!, m_LockedView = null!, m_AdIcon = null!, m_SkipItIcon = null!;
    private UpgradeTimerView m_UpgradeTimer = null!;
    private AlertBadge m_AlertBadge = null!;
    private bool m_AdStatus, m_IsBoosted;
    private RaidInfo? m_RaidInfo;

    public IBusiness? Business { get; private set; }
    public bool IsActive { get; private set; }
    protected IEventManager EventManager { get; private set; } = null!;
    protected Button Upgrade => m_Upgrade;
    protected Node UpgradePanel => m_UpgradePanel;

    protected abstract void OnUpgrade();
    protected abstract void OnSkip();

    protected void Build(string name, Fill fill, ReadOnlySpan<Node> facts, ReadOnlySpan<Node> underUpgrade = default, Func<long, string>? timeFormat = null) =>
        Kit.Window(Node.Named(name),
            Kit.Row(44,
                Kit.Picture(out m_Picture, null, 225),
                Kit.Column(4, Kit.Text(out m_Name, Look.Title), Kit.Text(out m_Subtitle, Look.Body)).Wide(0).Grow()),
            out m_Close,
            [
                Kit.Bar(out m_Level, fill, 26),
                Kit.Fact(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_Income),
                .. facts,
                Kit.Well(Kit.Icon(MaterialIconKind.TrendingUp, 64, Look.Green), Kit.Text(Look.Label).Says("business", "business/boosted").Grow(), Kit.Text(out m_BoostTimer, Look.Value.In(Look.Gold)))
                    .Named("Boosted").As(out m_BoostTimerPanel),
                (m_UpgradeTimer = new UpgradeTimerView(timeFormat)).Node,
                Kit.Button(out m_Upgrade, out _, ButtonStyle.Buy).Named("Upgrade").Says("business", "business/upgrade").As(out m_UpgradePanel),
                .. underUpgrade,
                Kit.Row(Look.Gap,
                    ShortcutButton.Make(out m_Boost, ButtonStyle.Plain, out m_AdIcon, out m_SkipItIcon).Named("Boost").Grow(),
                    Kit.Button(out m_Info, ButtonStyle.Plain, icon: MaterialIconKind.InformationOutline).Named("Info").Says("business", "business/info").Grow()),
                Kit.Column(24,
                    Kit.Paragraph(out _, Look.Label.In(Look.Red)).Says("business", "business/raided"),
                    Kit.Button(out m_Pay, out m_Fine, ButtonStyle.Buy, icon: MaterialIconKind.Gavel).Named("Pay"))
                    .Named("Raid").Hidden().As(out m_LockedView),
            ]);

    public virtual void Init(IEventManager eventManager)
    {
        EventManager = eventManager;
        m_Name.ReadsMarks = false;
        m_UpgradePanel.Add((m_AlertBadge = new AlertBadge(showsNew: false)).Node.Free().At(1, 1, 10, 14));
        m_Boost.Node.Attach(new BoostTextLocalizer { Available = m_Boost.Node.GetInChildren<Text>() });
        m_Close.OnClick.Set(Close);
        m_Upgrade.OnClick.Set(OnUpgrade);
        m_UpgradeTimer.Init(OnSkip);
        m_Info.OnClick.Set(() => eventManager.TriggerEvent<OpenInfoBusinessWindowSignal, IBusiness>(Business!));
        m_Boost.OnClick.Set(() => eventManager.TriggerEvent<BusinessBoostClickSignal, IBusiness>(Business!));
        m_Pay.OnClick.Set(() =>
        {
            if (m_RaidInfo != null) eventManager.TriggerEvent<RaidPaySignal, RaidAnalyticInfo>(new RaidAnalyticInfo(m_RaidInfo, "fine_business", "business"));
        });
        eventManager.Subscribe<ChangeSkipItCurrencySignal, BigInteger>(this, count => UpdateSkipIts(count > 0));
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        IsActive = isActive;
    }

    public void Show(IBusiness business, Sprite? picture, string subtitle, float progress, RaidInfo? raid, BusinessBoost? boost, bool isUpgrading, bool hasSkipIt)
    {
        (Business, m_RaidInfo, m_IsBoosted) = (business, raid, boost != null);
        m_Picture.Sprite = picture.OnStage();
        (m_Name.Content, m_Subtitle.Content, m_Level.Value) = (business.GetDisplayName(), subtitle, progress);
        m_Income.Content = Formatter.Format(raid != null ? BigInteger.Zero : business.GetIncome());
        m_Income.Color = raid != null ? Look.Red : m_IsBoosted ? Look.Green : Look.Text;
        m_UpgradePanel.SetActive(!isUpgrading && progress < 1);
        m_UpgradeTimer.Node.SetActive(isUpgrading);
        m_LockedView.SetActive(raid != null);
        if (raid != null) m_Fine.Content = string.Format(LocalizeStub.Localize("business/pay"), Formatter.Format(raid.FineToPay));
        m_BoostTimerPanel.SetActive(m_IsBoosted);
        if (boost != null) UpdateBoostTimer(boost.EndDate - Utils.Timer.TimeMaster.UnixNow);
        UpdateBoostButton();
        UpdateSkipIts(hasSkipIt);
    }

    public void UpdateBoostTimer(long seconds) => m_BoostTimer.Content = ClockText.Of(seconds);
    public void UpdateTimer(long remainTime, float progress) => m_UpgradeTimer.UpdateProgress(new UpgradeTimerConfig(Math.Max(0, remainTime), progress));
    public void SetAvailableAlertStatus(int count) => m_AlertBadge.TrySetAvailableAlertStatus(count > 0, 0);

    public void SetAdStatus(bool adStatus)
    {
        m_AdStatus = adStatus;
        m_UpgradeTimer.SetButtonActive(adStatus);
        UpdateBoostButton();
    }

    private void UpdateBoostButton() => m_Boost.Node.SetActive(m_AdStatus && !m_IsBoosted);

    private void UpdateSkipIts(bool hasSkipIt)
    {
        m_AdIcon.SetActive(!hasSkipIt);
        m_SkipItIcon.SetActive(hasSkipIt);
        m_UpgradeTimer.UpdateSkipIts(hasSkipIt);
    }
}
