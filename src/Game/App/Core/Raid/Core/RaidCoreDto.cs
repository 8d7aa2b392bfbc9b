using Newtonsoft.Json;

namespace App.Core.Raid;

/// The configuration "RaidConfigJson": what the safes of a heist hold.
public sealed class RaidCoreDto
{
    /// In whole dollars: who earns less in an hour than the threshold is paid as if this were his income.
    [JsonProperty("default_income")] public double DefaultIncome { get; private set; }
    [JsonProperty("min_income_threshold")] public long MinIncomeThreshold { get; private set; }
    /// How many safes all kinds of loot fill together.
    [JsonProperty("total_cells")] public int TotalCells { get; private set; }
    [JsonProperty("rewards")] public List<RaidRewardDto> Rewards { get; private set; } = [];
    /// So many of a kind end a heist.
    [JsonProperty("required_for_win")] public int RequiredForWin { get; private set; } = 3;
}

/// One kind of loot.
public sealed class RaidRewardDto
{
    [JsonProperty("id")] public string Id { get; private set; } = "";
    /// In how many safes it lies.
    [JsonProperty("blocks")] public int Blocks { get; private set; }
    /// So much more than an hour's income it is worth; less, when they are negative.
    [JsonProperty("min_percent")] public int MinPercent { get; private set; }
    [JsonProperty("max_percent")] public int MaxPercent { get; private set; }
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
}
