using App.Core.Raid;

namespace App.Core.Investments.Stocks;

/// <summary>What a raid does to the shares: after a while they pay nothing, and none can be bought, until the fine is paid.</summary>
public sealed partial class StocksController
{
    public StocksController() => RaidLock = new(() => m_Data.Stocks.Exists(stock => stock.Count > 0), ShowLock);

    public RaidLock RaidLock { get; }
    public string Key => FeatureName;
    public string NameLocalizationKey => "stock";

    public void SetRaidInfo(RaidInfo? raidInfo) => m_View.UpdateRaidInfo(raidInfo);

    private void EverySecond()
    {
        m_View.UpdateRaidTimer();
        RaidLock.Update();
    }

    private void ShowLock() => m_BuyWindow.SetLockStatus(RaidLock.IsIncomeLocked);
}
