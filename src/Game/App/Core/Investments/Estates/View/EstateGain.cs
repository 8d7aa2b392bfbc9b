using System.Numerics;
using App.Core.Income;

namespace App.Core.Investments.Estates;

/// <summary>What an estate brings: in green where that is worth its price.</summary>
public static class EstateGain
{
    public static void ShowGain(this Text text, EstateInfo estate, BigInteger income) =>
        (text.Content, text.Color) = (GainText.Of(income / 100 * 100), estate.IsWorthIt(income) ? Look.Green : Look.Dim);

    /// <summary>Why one would buy it.</summary>
    public static void ShowReason(this Text text, EstateInfo estate) =>
        text.Content = TranslationManager.TranslateRaw(estate.IsWorthIt(estate.IncomePerHour) ? "estate/lasts" : "estate/for_joy", "estates");

    /// <summary>In place of a promise.</summary>
    public static Node ForJoy() => Kit.Paragraph(Look.Label).Named("For joy").Says("estates", "estate/for_joy");
}
