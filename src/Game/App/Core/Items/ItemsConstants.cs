using SkiaSharp;

namespace App.Core.Items;

/// <summary>The names of types and groups, and what is named after them.</summary>
public static class ItemsConstants
{
    public const string CollectionsName = "collections", TransportName = "transport", NftName = "nft";
    public const string PlanesName = "planes", ShipsName = "ships", CarsName = "cars", BikesName = "bikes";
    public const string ApartmentsName = "apartments", AnimalsName = "animals", WeaponsName = "weapons",
        AntiquesName = "antiques", WatchesName = "watches", CulturalSitesName = "cultural_sites";
    public const string NftRaccoonName = "raccoon", NftRobotName = "robot";
    public const string ItemDefaultTierName = "default";
    public const string IconPrefix = "icon_items_";
    private const string BackgroundPrefix = "background_items_", BundlePrefix = "items_";
    /// <summary>Ends the name of the picture on the door to a group.</summary>
    private const string PanelIconPostfix = "_panel";
    /// <summary>Text table of a group: its type, and its name.</summary>
    private const string LocalizationFormat = "items_{0}_{1}_localization";
    /// <summary>Colours of a price in the windows: it can be paid, or not.</summary>
    private const string DefaultTextColor = "#46AEFF", AlertTextColor = "#FF3C56";
    /// <summary>Text table that all groups share.</summary>
    public const string LocalizationKey = "items_localization";

    public static SKColor GetDefaultTextColor() => SKColor.Parse(DefaultTextColor);
    public static SKColor GetAttentionTextColor() => SKColor.Parse(AlertTextColor);

    public static bool IsTransport(string group) => group is PlanesName or ShipsName or CarsName or BikesName;
    public static bool IsCollection(string group) => group is ApartmentsName or AnimalsName or WeaponsName or AntiquesName or WatchesName or CulturalSitesName;
    public static bool IsNft(string group) => group is NftRaccoonName or NftRobotName;

    public static string GetLocalizationTable(string type, string group) => string.Format(LocalizationFormat, type, group);

    public static string LocalizeItemText(string type, string group, string text) => TranslationManager.TranslateRaw(text, GetLocalizationTable(type, group));

    /// <summary>Text of a group about its things. Raccoons and robots share theirs.</summary>
    public static string LocalizeGroupText(string type, string group, string key) => type == NftName
        ? TranslationManager.TranslateRaw($"nft/{key}", "items_nft_localization")
        : LocalizeItemText(type, group, $"{group}/{key}");

    public static string GetAssetBundleName(string type, string group) => $"{BundlePrefix}{type}_{group}";
    /// <summary>Atlas of the catalogue's own pictures.</summary>
    public static string GetAtlasName(string type) => $"atlas_items_{type}";
    /// <summary>Atlas in the bundle of a group.</summary>
    public static string GetItemsAtlasName(string type, string group) => $"atlas_items_{type}_{group}";
    /// <summary>A name may say before a "/" where the thing comes from. Without one it is the group's own picture.</summary>
    public static string GetItemIconName(string type, string group, string? name = null) =>
        name == null ? $"{IconPrefix}{type}_{group}" : $"{IconPrefix}{type}_{group}_{name[(name.IndexOf('/') + 1)..]}";
    /// <summary>Picture behind the things of an offer.</summary>
    public static string GetCustomBackgroundName(string feature) => BackgroundPrefix + feature;
    /// <summary>Picture on the door to a group.</summary>
    public static string GetCategoryIconName(string type, string group) => GetItemIconName(type, group) + PanelIconPostfix;
}
