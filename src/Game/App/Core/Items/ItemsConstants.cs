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
    /// <summary>Colours of a price in the windows: it can be paid, or not.</summary>
    public static readonly SKColor DefaultTextColor = new(0x46, 0xAE, 0xFF), AlertTextColor = new(0xFF, 0x3C, 0x56);
    /// <summary>Text table that all groups share.</summary>
    public const string LocalizationKey = "items_localization";

    public static bool IsTransport(string group) => group is PlanesName or ShipsName or CarsName or BikesName;
    public static bool IsCollection(string group) => group is ApartmentsName or AnimalsName or WeaponsName or AntiquesName or WatchesName or CulturalSitesName;
    public static bool IsNft(string group) => group is NftRaccoonName or NftRobotName;

    public static string GetLocalizationTable(string type, string group) => $"items_{type}_{group}_localization";

    public static string LocalizeItemText(string type, string group, string text) => TranslationManager.TranslateRaw(text, GetLocalizationTable(type, group));

    /// <summary>Text of a group about its things. Raccoons and robots share theirs.</summary>
    public static string LocalizeGroupText(string type, string group, string key) => type == NftName
        ? TranslationManager.TranslateRaw($"nft/{key}", "items_nft_localization")
        : LocalizeItemText(type, group, $"{group}/{key}");

    public static string GetAssetBundleName(string type, string group) => $"items_{type}_{group}";
    /// <summary>Atlas of the catalogue's own pictures.</summary>
    public static string GetAtlasName(string type) => $"atlas_items_{type}";
    /// <summary>Atlas in the bundle of a group.</summary>
    public static string GetItemsAtlasName(string type, string group) => $"atlas_items_{type}_{group}";
    /// <summary>A name may say before a "/" where the thing comes from. Without one it is the group's own picture.</summary>
    public static string GetItemIconName(string type, string group, string? name = null) =>
        name == null ? $"{IconPrefix}{type}_{group}" : $"{IconPrefix}{type}_{group}_{name[(name.IndexOf('/') + 1)..]}";
    /// <summary>Picture on the door to a group.</summary>
    public static string GetCategoryIconName(string type, string group) => GetItemIconName(type, group, "panel");
}
