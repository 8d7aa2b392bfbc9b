using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The levels of a bank, and between which rates the player chooses.</summary>
public sealed class BankDto
{
    [JsonProperty("levels")] public BankLevelDto[] Levels { get; private set; } = [];
    [JsonProperty("rates")] public BankRatesDto Rates { get; private set; } = new();

    /// <summary>Whether there are levels, and rates to choose from.</summary>
    public bool IsUsable => Levels.Length > 0 && Rates.MinCreditRate < Rates.MaxCreditRate && Rates.MinDepositRate < Rates.MaxDepositRate;
}

/// <summary>One level of a bank. Price and time are those of the way to the next one.</summary>
public sealed class BankLevelDto
{
    [JsonProperty("upgrade_price"), JsonConverter(typeof(DollarsConverter))] public BigInteger UpgradePrice { get; private set; }
    [JsonProperty("capacity"), JsonConverter(typeof(DollarsConverter))] public BigInteger Capacity { get; private set; }
    [JsonProperty("upgrade_time")] public long UpgradeTime { get; private set; }
    [JsonProperty("income_multiplier")] public decimal IncomeMultiplier { get; private set; }
}

/// <summary>The bounds of the rates, in percent in the file, as shares here.</summary>
public sealed class BankRatesDto
{
    [JsonProperty("min_credit_rate")] private decimal MinCreditRateValue { get; set; }
    [JsonProperty("max_credit_rate")] private decimal MaxCreditRateValue { get; set; }
    [JsonProperty("min_deposit_rate")] private decimal MinDepositRateValue { get; set; }
    [JsonProperty("max_deposit_rate")] private decimal MaxDepositRateValue { get; set; }

    public decimal MinCreditRate => MinCreditRateValue / 100;
    public decimal MaxCreditRate => MaxCreditRateValue / 100;
    public decimal MinDepositRate => MinDepositRateValue / 100;
    public decimal MaxDepositRate => MaxDepositRateValue / 100;
}
