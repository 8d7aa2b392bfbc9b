using System.Numerics;
using App.Core.Currency;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>Names, numbers and lights of gems and jewels.</summary>
internal static class JewelryLook
{
    /// <summary>Gems in the order of their prices.</summary>
    public static readonly string[] Gems = ["silver", "topaz", "garnet", "gold", "ruby", "emerald"];
    private static readonly BigNumberFormatter s_number = new("\u00A0");

    public static string GemName(string key) => TranslationManager.TranslateRaw("gem/" + key, Jewelry.Texts);
    public static string Number(BigInteger amount) => s_number.Format(amount);

    public static SKColor Light(string key) => key switch
    {
        "silver" => Look.Blue,
        "gold" or "topaz" => Look.Orange,
        "emerald" => Look.DeepGreen,
        _ => Look.Pink,
    };

    /// <summary>Gold is lost before gold, and a list of jewels is more cheerful in many colours.</summary>
    public static SKColor JewelLight(string name) => name switch
    {
        "silver ring" or "ruby brooch" or "sceptre" => Look.Blue,
        "gold chain" or "crown" => Look.Violet,
        "signet" => Look.Teal,
        "topaz pendant" => Look.Orange,
        "emerald collar" => Look.DeepGreen,
        _ => Look.Pink,
    };

    /// <summary>Metal is weighed in grams, stones in carats.</summary>
    public static string Amount(string key, BigInteger amount) =>
        $"{Number(amount)}\u00A0{TranslationManager.TranslateRaw(key is "silver" or "gold" ? "mining/gram_short" : "mining/carat_short", Mining.Texts)}";
}
