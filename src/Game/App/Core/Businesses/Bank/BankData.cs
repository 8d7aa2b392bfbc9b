using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The saved record of a bank. Rates are shares: 0.07 is 7 %.</summary>
[SavedName("BankData"), JsonObject(MemberSerialization.Fields)]
public sealed class BankData(string companyType, string name) : BusinessData(companyType, name), IBoostedData, IUpgradedData
{
    /// <summary>The level, from 1.</summary>
    public int Level { get; set; } = 1;
    public long UpgradeEndDate { get; set; }
    [field: JsonProperty("m_UpgradeInProgress")] public bool IsUpgrading { get; set; }
    public override BigInteger TotalIncome { get; set; }
    public BigInteger VaultValue { get; set; }
    public long NextUpdateDate { get; set; }
    public decimal CurrentDepositRate { get; set; }
    public decimal CurrentCreditRate { get; set; }
    /// <summary>The rates that the player chose during this period.</summary>
    public decimal NextDepositRate { get; set; }
    public decimal NextCreditRate { get; set; }
    public List<IBusinessBoost> Boosts { get; private set; } = [];

    public override string GetCategory() => Bank.FeatureName;
    public void TakeNextRates() => (CurrentDepositRate, CurrentCreditRate) = (NextDepositRate, NextCreditRate);
}
