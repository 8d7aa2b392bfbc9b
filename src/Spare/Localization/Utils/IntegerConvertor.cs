namespace OrvexPlugins.Localization;

/// <summary>Numbers as lists of bits, the lowest first.</summary>
public static class IntegerConvertor
{
    public static List<int> ConvertToBinary(int value)
    {
        var bits = new List<int>();
        for (; value > 0; value >>= 1) bits.Add(value & 1);
        return bits;
    }

    public static int ConvertToDecimal(IReadOnlyList<int> bits) => bits.Index().Sum(bit => bit.Item > 0 ? 1 << bit.Index : 0);
}
