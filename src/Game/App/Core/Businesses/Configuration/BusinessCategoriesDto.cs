using Newtonsoft.Json;

namespace App.Core.Businesses;

/// The configuration "BusinessCategoriesDto".
public sealed class BusinessCategoriesDto
{
    [JsonProperty("categories")] public List<BusinessCategoryDto> Categories { get; private set; } = [];
}

/// A kind of business.
public sealed class BusinessCategoryDto
{
    [JsonProperty("name")] public string Name { get; private set; } = "";
    [JsonProperty("display_name")] public string DisplayName { get; private set; } = "";
    [JsonProperty("sprite_name")] public string SpriteName { get; private set; } = "";
    /// Not for sale: it is made by merging others.
    [JsonProperty("is_hidden")] public bool IsHidden { get; private set; }
    /// The section of the window in which it stands.
    [JsonProperty("tier")] public int Tier { get; private set; }
    [JsonProperty("names_config")] public string NamesConfig { get; private set; } = "";
    [JsonIgnore] public Sprite? IconSprite { get; set; }
}

/// Names that are proposed for businesses of a category.
public sealed class BusinessNamesDto
{
    [JsonProperty("names")] public List<string> Names { get; private set; } = [];
}
