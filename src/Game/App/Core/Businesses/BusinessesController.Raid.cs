using App.Core.Raid;

namespace App.Core.Businesses;

/// <summary>What a raid does to the businesses: after a while their income is locked until the fine is paid.</summary>
public sealed partial class BusinessesController
{
    private RaidInfo? m_RaidInfo;

    public BusinessesController() => RaidLock = new(() => Count > 0 && GetIncomePerHour() > 0, TellRaid);

    public RaidLock RaidLock { get; }
    public string Key => FeatureName;
    public string NameLocalizationKey => "business_title";
    private RaidInfo? LockingRaid => RaidLock.IsIncomeLocked ? m_RaidInfo : null;

    public void SetRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidInfo = raidInfo;
        m_View.UpdateRaidInfo(raidInfo);
        m_AlertController.UpdateAvailableAlertStatuses();
    }

    private void TellRaid()
    {
        ForEach(business => business.SetRaidInfo(LockingRaid));
        UpdateView();
        m_InfoWindow.SetRaidInfo(LockingRaid);
    }
}
