using System.Globalization;
using System.Numerics;

namespace App.Core.Businesses;

/// <summary>"1 234,5": kept in hundredths.</summary>
public static class MiningResourcesFormatter
{
    public static string Format(BigInteger value)
    {
        var whole = (value / 100).ToString("N0", CultureInfo.InvariantCulture).Replace(',', ' ');
        var rest = (int)BigInteger.Abs(value % 100);
        return rest == 0 ? whole : $"{whole},{rest.ToString("00", CultureInfo.InvariantCulture).TrimEnd('0')}";
    }
}
