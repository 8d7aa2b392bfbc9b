using System.Numerics;
using App.Core.Income;
using App.Core.Raid;

namespace App.Core.Investments.Estates;

/// <summary>The rent, and what a raid does to it.</summary>
public sealed partial class EstateController
{
    private const int SecondsInHour = 3600;

    /// <summary>The rent of all owned estates, in cents an hour, whether or not a raid holds it back.</summary>
    private BigInteger m_Rent;

    public BigInteger GetIncome(bool doUpdates) => GetIncomePerHour() * IncomeController.Delay / SecondsInHour;
    public BigInteger GetIncomePerHour() => RaidLock.IsIncomeLocked ? BigInteger.Zero : m_Rent;
    public BigInteger InstantIncome(long duration) => GetIncomePerHour() * duration / SecondsInHour;
    public void RecordIncome(BigInteger income) => m_Data.TotalIncome += income;

    public BigInteger GetOfflineIncome(long now, long lastIncomeTime)
    {
        now = RaidLock.PaidUntil(now);
        if (now <= lastIncomeTime) return BigInteger.Zero;
        var income = m_Rent * (now - lastIncomeTime) / SecondsInHour;
        RecordIncome(income);
        return income;
    }

    private void UpdateIncome()
    {
        m_Rent = Owned.Aggregate(BigInteger.Zero, (sum, estate) => sum + estate.IncomePerHour);
        m_View.OnUpdateIncome(GetIncomePerHour());
        m_View.ShowHouses([.. Owned.OrderByDescending(estate => estate.Price).Take(2).Select(estate => estate.Picture)]);
    }

    // ---- raid

    public EstateController() => RaidLock = new(() => Owned.Any(), raid => m_View.UpdateRaidInfo(raid), UpdateIncome);

    public RaidLock RaidLock { get; }
    public string Key => FeatureName;
    public string NameLocalizationKey => "real_estate/head";
}
