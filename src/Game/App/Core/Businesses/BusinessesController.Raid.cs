using App.Core.Raid;

namespace App.Core.Businesses;

/// <summary>Raids on the businesses: after a while their income is locked until the fine is paid.</summary>
public sealed partial class BusinessesController
{
    public BusinessesController() => RaidLock = new(() => Count > 0 && GetIncomePerHour() > 0, ShowRaid, TellRaid);

    public RaidLock RaidLock { get; }
    public string Key => FeatureName;
    public string NameLocalizationKey => "business_title";

    private void ShowRaid(RaidInfo? raidInfo)
    {
        m_View.UpdateRaidInfo(raidInfo);
        m_AlertController.UpdateAvailableAlertStatuses();
    }

    private void TellRaid()
    {
        ForEach(business => business.SetRaidInfo(RaidLock.LockingRaid));
        UpdateView();
        m_InfoWindow.SetRaidInfo(RaidLock.LockingRaid);
    }
}
