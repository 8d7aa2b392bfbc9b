using App.Core.Raid;

namespace App.Core.Investments.Stocks;

/// <summary>What a raid does to the shares: after a while they pay nothing, and none can be bought, until the fine is paid.</summary>
public sealed partial class StocksController
{
    public StocksController() => RaidLock = new(() => m_Data.Stocks.Exists(stock => stock.Count > 0), raid => m_View.UpdateRaidInfo(raid), ShowLock);

    public RaidLock RaidLock { get; }
    public string Key => FeatureName;
    public string NameLocalizationKey => "stock";

    private void ShowLock()
    {
        m_View.SetLockStatus(RaidLock.IsIncomeLocked);
        m_BuyWindow.SetLockStatus(RaidLock.IsIncomeLocked);
    }
}
