namespace Common.AssetBundleService;

/// <summary>The checksum that ZIP archives carry for each file. The library that reads them does not look at it.</summary>
internal static class ZipChecksum
{
    private const uint Polynomial = 0xEDB88320;

    private static readonly uint[] s_table = [..
        from one in Enumerable.Range(0, 256) select Enumerable.Range(0, 8).Aggregate((uint)one, (sum, _) => NextBit(sum))];

    public static uint Of(byte[] content)
    {
        var sum = uint.MaxValue;
        foreach (var one in content) sum = s_table[(byte)(sum ^ one)] ^ (sum >> 8);
        return ~sum;
    }

    private static uint NextBit(uint sum) => (sum & 1) == 0 ? sum >> 1 : (sum >> 1) ^ Polynomial;
}
