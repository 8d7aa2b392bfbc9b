using System.Numerics;
using App.Core.Income;

namespace App.Core.Investments.Estates;

/// <summary>What an estate brings.</summary>
public static class EstateGain
{
    public static void ShowGain(this Text text, BigInteger income) =>
        (text.Content, text.Color) = (GainText.Of(income / 100 * 100), Look.Green);
}
