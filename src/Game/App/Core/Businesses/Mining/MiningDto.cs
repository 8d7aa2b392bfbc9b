using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

public sealed class MiningDto
{
    private static readonly MiningResourceDto s_none = new();

    /// <summary>Names of the customers, one for each level.</summary>
    [JsonProperty("customers")] public string[] Customers { get; private set; } = [];
    [JsonProperty("resources")] public SerializableDictionary<string, MiningResourceDto> Resources { get; private set; } = [];
    [JsonProperty("start_profit"), JsonConverter(typeof(DollarsConverter))] public BigInteger StartProfit { get; private set; }
    [JsonProperty("profit_coefficient")] public double ProfitCoefficient { get; private set; }

    public BigInteger Factor => new(ProfitCoefficient * 1000);

    /// <summary>Cents an hour; cut to whole cents at each level.</summary>
    public BigInteger IncomeAt(int level)
    {
        var income = StartProfit;
        for (; level > 1; level--) income = income * Factor / 1000;
        return income;
    }

    public MiningResourceDto this[string resource] => Resources.GetValueOrDefault(resource, s_none);
}

/// <summary>Whole carats and grams.</summary>
public sealed class MiningResourceDto
{
    [JsonProperty("resource_mining")] public int Mining { get; private set; }
    [JsonProperty("start_resource_mining")] public long StartMining { get; private set; }
    [JsonProperty("resource_price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
    [JsonProperty("base_resource_upgrade")] public double BaseUpgrade { get; private set; }
    [JsonProperty("resource_coefficient")] public double Coefficient { get; private set; }

    /// <summary>Hundredths that an upgrade of that level wants in stock.</summary>
    public BigInteger ConditionAt(int level) =>
        new BigInteger(BaseUpgrade * 100) * BigInteger.Pow(new BigInteger(Coefficient * 1000), level - 1) / BigInteger.Pow(1000, level - 1);
}
