using Newtonsoft.Json;

namespace Common.Purchaser;

/// <summary>The product table "ShopProducts", which the shop shows and the catalogue is made from.</summary>
public sealed class HardModuleDto
{
    [JsonProperty("products")] public List<ProductDto> Products { get; set; } = [];
}

/// <summary>Costs are ids of price references.</summary>
public sealed class ProductDto
{
    [JsonProperty("type")] public string Type { get; set; } = "";
    [JsonProperty("id")] public int Id { get; set; }
    [JsonProperty("preview")] public string Preview { get; set; } = "";
    [JsonProperty("localize-key")] public string LocalizeKey { get; set; } = "";
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("inapp-type")] public string InappType { get; set; } = "";
    [JsonProperty("android-cost")] public int AndroidCost { get; set; }
    [JsonProperty("ios-cost")] public int IosCost { get; set; }
    [JsonProperty("release-android-key")] public string? ReleaseAndroidKey { get; set; }
    [JsonProperty("release-ios-key")] public string? ReleaseIosKey { get; set; }
    [JsonProperty("debug-android-key")] public string? DebugAndroidKey { get; set; }
    [JsonProperty("debug-ios-key")] public string? DebugIosKey { get; set; }
}
