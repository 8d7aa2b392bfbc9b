using System.Numerics;
using App.Core.Businesses.View;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Raid;
using App.Core.SkipIt;
using Utils.Timer;

namespace App.Core.Businesses.Levelled;

/// The window of a kind with levels. It shows the business that was opened last.
public abstract partial class LevelledBusinessView : WindowView, ISoftCurrencyView
{
    private readonly SoftCurrencyFormatter m_Formatter = new(" ");
    private IEventManager m_EventManager = null!;
    private BigInteger m_Price;
    private bool m_AdStatus, m_IsBoosted;
    private RaidInfo? m_RaidInfo;

    public LevelledBusiness? Business { get; private set; }
    public bool IsActive { get; private set; }

    protected abstract void StartUpgrade(IEventManager eventManager, LevelledBusiness business);
    protected abstract void SkipUpgrade(IEventManager eventManager, LevelledBusiness business);

    public void Init(IEventManager eventManager)
    {
        m_EventManager = eventManager;
        m_Close.OnClick.Set(Close);
        m_Upgrade.OnClick.Set(() => StartUpgrade(eventManager, Business!));
        m_UpgradeTimer.Init(() => SkipUpgrade(eventManager, Business!));
        m_Info.OnClick.Set(() => eventManager.TriggerEvent<OpenInfoBusinessWindowSignal, IBusiness>(Business!));
        m_Boost.OnClick.Set(() => eventManager.TriggerEvent<BusinessBoostClickSignal, IBusiness>(Business!));
        m_Pay.OnClick.Set(() =>
        {
            if (m_RaidInfo != null) eventManager.TriggerEvent<RaidPaySignal, RaidAnalyticInfo>(new RaidAnalyticInfo(m_RaidInfo, "fine_business", "business"));
        });
        eventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, SetValue);
        eventManager.Subscribe<ChangeSkipItCurrencySignal, BigInteger>(this, count => UpdateSkipIts(count > 0));
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        IsActive = isActive;
        if (isActive) m_EventManager.TriggerEvent<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    /// The balance, as soon as it changes.
    public void SetValue(BigInteger balance)
    {
        if (!IsActive) return;
        var missing = m_Price - balance;
        m_Upgrade.Interactable = missing <= 0;
        m_NotEnough.Node.SetActive(missing > 0 && m_UpgradePanel.ActiveSelf);
        m_NotEnough.Content = string.Format(LocalizeStub.Localize("business/missing"), m_Formatter.Format(missing));
    }

    public void UpdateInterface(LevelledBusiness business, string subtype, BoostList boosts, bool hasSkipIt)
    {
        Business = business;
        var (level, levels, now) = (business.CurrentLevel, business.Dto.Levels, TimeMaster.UnixNow);
        m_Picture.Sprite = business.Picture;
        m_Name.Content = business.GetDisplayName();
        m_Subtype.Content = $"{subtype} · {string.Format(LocalizeStub.Localize("current_max_format"), level + 1, levels.Count)}";
        m_Income.Content = m_Formatter.Format(m_RaidInfo != null ? BigInteger.Zero : business.Income);
        m_Level.Value = (level + 1f) / levels.Count;
        m_NextFact.SetActive(!business.IsTopLevel);
        if (!business.IsTopLevel)
        {
            m_Price = business.GetUpgradePrice();
            m_UpgradePrice.Content = m_Formatter.FormatWithStrip(m_Price);
            m_UpgradeProfit.Content = $"+ {m_Formatter.Format(boosts.Raise(levels[level + 1].Profit, now) - boosts.Raise(levels[level].Profit, now))}";
        }
        m_UpgradePanel.SetActive(!business.Data.UpgradeIsProgress && !business.IsTopLevel);
        m_UpgradeTimer.Node.SetActive(business.Data.UpgradeIsProgress);
        UpdateSkipIts(hasSkipIt);
        m_EventManager.TriggerEvent<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    public void UpdateSkipIts(bool hasSkipIt)
    {
        m_AdIcon.SetActive(!hasSkipIt);
        m_SkipItIcon.SetActive(hasSkipIt);
        m_UpgradeTimer.UpdateSkipIts(hasSkipIt);
    }

    public void UpdateBoostStatus(BusinessBoost? boost)
    {
        m_IsBoosted = boost != null;
        m_BoostTimerPanel.SetActive(m_IsBoosted);
        m_Income.Color = m_RaidInfo != null ? Look.Red : m_IsBoosted ? Look.Green : Look.Text;
        if (boost != null) UpdateBoostTimer(boost.EndDate - TimeMaster.UnixNow);
        UpdateBoostButton();
    }

    public void UpdateBoostTimer(long seconds) => m_BoostTimer.Content = ClockText.Of(seconds);

    public void UpdateTimer(long remainTime, float progress) => m_UpgradeTimer.UpdateProgress(new UpgradeTimerConfig(Math.Max(0, remainTime), progress));

    public void SetAdStatus(bool adStatus)
    {
        m_AdStatus = adStatus;
        m_UpgradeTimer.SetButtonActive(adStatus);
        UpdateBoostButton();
    }

    private void UpdateBoostButton() => m_Boost.Node.SetActive(m_AdStatus && !m_IsBoosted);

    public void SetRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidInfo = raidInfo;
        m_LockedView.SetActive(raidInfo != null);
        if (raidInfo != null) m_Fine.Content = string.Format(LocalizeStub.Localize("business/pay"), m_Formatter.Format(raidInfo.FineToPay));
    }

    public void SetAvailableAlertStatus(int count) => m_AlertBadge.TrySetAvailableAlertStatus(count > 0, 0);
}

public sealed class TextileView() : LevelledBusinessView("TextileView", new Fill(Look.Violet, Look.Sky, 0), Padded)
{
    private static string Padded(long seconds) => new TimeLocalizer().Localize(seconds / 3600, seconds % 3600 / 60, seconds % 60);
    protected override void StartUpgrade(IEventManager eventManager, LevelledBusiness business) => eventManager.TriggerEvent<StartUpgradeTextileSignal, Textile>((Textile)business);
    protected override void SkipUpgrade(IEventManager eventManager, LevelledBusiness business) => eventManager.TriggerEvent<SkipTextileUpgradeSignal, Textile>((Textile)business);
}

public sealed class CateringView() : LevelledBusinessView("CateringView", new Fill(Look.Orange, Look.Pink, 0))
{
    protected override void StartUpgrade(IEventManager eventManager, LevelledBusiness business) => eventManager.TriggerEvent<StartUpgradeCateringSignal, Catering>((Catering)business);
    protected override void SkipUpgrade(IEventManager eventManager, LevelledBusiness business) => eventManager.TriggerEvent<SkipCateringUpgradeSignal, Catering>((Catering)business);
}
