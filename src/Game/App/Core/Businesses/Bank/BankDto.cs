using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// The levels of a bank, and between which rates the player chooses.
public sealed class BankDto
{
    [JsonProperty("levels")] public BankLevelDto[] Levels { get; private set; } = [];
    [JsonProperty("rates")] public BankRatesDto Rates { get; private set; } = new();
}

/// Price and time are those of the way to the next level. In whole dollars.
public sealed class BankLevelDto
{
    [JsonProperty("upgrade_price")] private decimal m_UpgradePrice;
    [JsonProperty("capacity")] private decimal m_Capacity;
    [JsonProperty("upgrade_time")] public long UpgradeTime { get; private set; }
    [JsonProperty("income_multiplier")] public decimal IncomeMultiplier { get; private set; }

    public BigInteger PriceInCents => new(m_UpgradePrice * 100);
    public BigInteger CapacityInCents => new(m_Capacity * 100);
}

/// In percent in the file, as shares here.
public sealed class BankRatesDto
{
    [JsonProperty("min_credit_rate")] private decimal m_MinCreditRate;
    [JsonProperty("max_credit_rate")] private decimal m_MaxCreditRate;
    [JsonProperty("min_deposit_rate")] private decimal m_MinDepositRate;
    [JsonProperty("max_deposit_rate")] private decimal m_MaxDepositRate;

    public decimal MinCreditRate => m_MinCreditRate / 100;
    public decimal MaxCreditRate => m_MaxCreditRate / 100;
    public decimal MinDepositRate => m_MinDepositRate / 100;
    public decimal MaxDepositRate => m_MaxDepositRate / 100;
}
