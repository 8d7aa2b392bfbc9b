using System.Globalization;

namespace Utils;

/// <summary>How the game writes a part of a hundred: "28%", "2,86%", with the decimal mark of its money.</summary>
public static class PercentText
{
    private static readonly NumberFormatInfo s_format = new() { NumberDecimalSeparator = "," };

    public static string Of(double percent) => percent.ToString("0.##", s_format) + "%";
}
