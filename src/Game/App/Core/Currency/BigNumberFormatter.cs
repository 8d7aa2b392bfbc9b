using System.Globalization;
using System.Numerics;

namespace App.Core.Currency;

/// <summary>Plain counts in groups of three digits.</summary>
public sealed class BigNumberFormatter(string separator)
{
    private readonly NumberFormatInfo m_Format = new() { NumberGroupSeparator = separator };

    public string Format(BigInteger value) => value.ToString("N0", m_Format);
    public string Format(long value) => value.ToString("N0", m_Format);
}
