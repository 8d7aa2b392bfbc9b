using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The configuration "BusinessCategoriesDto".</summary>
public sealed class BusinessCategoriesDto
{
    [JsonProperty("categories")] public List<BusinessCategoryDto> Categories { get; private set; } = [];
}

/// <summary>A kind of business.</summary>
public sealed class BusinessCategoryDto
{
    [JsonProperty("name")] public string Name { get; private set; } = "";
    [JsonProperty("display_name")] public string DisplayName { get; private set; } = "";
    [JsonProperty("sprite_name")] public string SpriteName { get; private set; } = "";
    /// <summary>Hides a kind that is not for sale: it is made by merging others.</summary>
    [JsonProperty("is_hidden")] public bool IsHidden { get; private set; }
    /// <summary>The section of the window in which it stands.</summary>
    [JsonProperty("tier")] public int Tier { get; private set; }
    [JsonProperty("names_config")] public string NamesConfig { get; private set; } = "";
    [JsonIgnore] public Sprite? IconSprite { get; set; }
}

/// <summary>Names that are proposed for businesses of a category.</summary>
public sealed class BusinessNamesDto
{
    [JsonProperty("names")] public List<string> Names { get; private set; } = [];
}
