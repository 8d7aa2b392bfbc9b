using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The configuration "BusinessesDto": what can be bought, in the order in which it is shown.</summary>
public sealed class BusinessesDto
{
    [JsonProperty("businesses")] public List<BusinessDto> Businesses { get; private set; } = [];
    [JsonProperty("common")] public BusinessCommonDto Common { get; private set; } = new();
}

/// <summary>A company type.</summary>
public sealed class BusinessDto
{
    /// <summary>The name, which is also the key of its own configuration.</summary>
    [JsonProperty("name")] public string Name { get; private set; } = "";
    [JsonProperty("display_name")] public string DisplayName { get; private set; } = "";
    [JsonProperty("sprite_name")] public string SpriteName { get; private set; } = "";
    [JsonProperty("size")] public string? Size { get; private set; }
    [JsonProperty("category")] public string Category { get; private set; } = "";
    [JsonProperty("create_business_description")] public string Description { get; private set; } = "";

    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
    [JsonIgnore] public Sprite? Sprite { get; set; }
}

public sealed class BusinessCommonDto
{
    [JsonProperty("max_business_count")] public int MaxBusinessCount { get; private set; }
    [JsonProperty("sell_percent")] public int SellPercent { get; private set; }
    [JsonProperty("sell_for_ads_percent")] public int SellForAdsPercent { get; private set; }
    [JsonProperty("total_boost_for_ads")] public IncomeBoostDto TotalBoostForAds { get; private set; } = new();
    [JsonProperty("business_boost_for_ads")] public IncomeBoostDto BusinessBoostForAds { get; private set; } = new();
}

public sealed class IncomeBoostDto
{
    /// <summary>The own boost of kinds that have no configured one.</summary>
    public static readonly IncomeBoostDto Doubled = new() { Percent = 100, TimeInSeconds = 21_600 };

    [JsonProperty("percent")] public int Percent { get; private set; }
    [JsonProperty("time_in_seconds")] public int TimeInSeconds { get; private set; }
}
