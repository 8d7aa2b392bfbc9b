using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>What is saved of a bank. Rates are shares: 0.07 is 7 %.</summary>
[SavedName("BankData"), JsonObject(MemberSerialization.Fields)]
public sealed class BankData(string companyType, string name) : BusinessData(companyType, name), IBoostedData, IUpgradedData
{
    /// <summary>From 1.</summary>
    public int Level { get; set; } = 1;
    public long UpgradeEndDate { get; set; }
    [field: JsonProperty("m_UpgradeInProgress")] public bool IsUpgrading { get; set; }
    public override BigInteger TotalIncome { get; set; }
    public BigInteger VaultValue { get; set; }
    public long NextUpdateDate { get; set; }
    public decimal CurrentDepositRate { get; set; }
    public decimal CurrentCreditRate { get; set; }
    /// <summary>What the player chose during this period.</summary>
    public decimal NextDepositRate { get; set; }
    public decimal NextCreditRate { get; set; }
    public List<IBusinessBoost> Boosts { get; private set; } = [];

    public override string GetCategory() => Bank.FeatureName;
    public void TakeNextRates() => (CurrentDepositRate, CurrentCreditRate) = (NextDepositRate, NextCreditRate);
}
