using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Raid;

/// <summary>The configuration "RaidConfigJson": what the safes of a heist hold.</summary>
public sealed class RaidCoreDto
{
    /// <summary>Hourly income that counts in place of one below the threshold.</summary>
    [JsonProperty("default_income"), JsonConverter(typeof(DollarsConverter))] public BigInteger DefaultIncome { get; private set; }
    [JsonProperty("min_income_threshold"), JsonConverter(typeof(DollarsConverter))] public BigInteger MinIncomeThreshold { get; private set; }
    /// <summary>Number of all safes.</summary>
    [JsonProperty("total_cells")] public int TotalCells { get; private set; }
    [JsonProperty("rewards")] public List<RaidRewardDto> Rewards { get; private set; } = [];
    /// <summary>Number of one kind that ends a heist.</summary>
    [JsonProperty("required_for_win")] public int RequiredForWin { get; private set; } = 3;
}

/// <summary>Kind of loot.</summary>
public sealed class RaidRewardDto
{
    [JsonProperty("id")] public string Id { get; private set; } = "";
    /// <summary>Number of safes that it lies in.</summary>
    [JsonProperty("blocks")] public int Blocks { get; private set; }
    /// <summary>The loot is worth an hour's income and so many percent more; less, when they are negative.</summary>
    [JsonProperty("min_percent")] public int MinPercent { get; private set; }
    [JsonProperty("max_percent")] public int MaxPercent { get; private set; }
    [JsonProperty("icon")] public string Icon { get; private set; } = "";

    public Sprite? Picture => AssetCatalog.Picture(Icon);
    public string Name => TranslationManager.TranslateRaw("raid/" + Id, "raid");
}
