using System.IO.Compression;
using System.Text;

namespace Common.Serialization.Encoder;

/// <summary>Keeps the JSON as Base64.</summary>
public sealed class Base64SaveDataEncoder : ISaveDataEncoder
{
    public string? Encode(string? data) => string.IsNullOrEmpty(data) ? null : Convert.ToBase64String(Encoding.UTF8.GetBytes(data));
    public string? Decode(string? data) => string.IsNullOrEmpty(data) ? null : Encoding.UTF8.GetString(Convert.FromBase64String(data));
}

/// <summary>Keeps the JSON as Base64 of its length and its gzip form.</summary>
public sealed class CompressedDataEncoder : ISaveDataEncoder
{
    public string? Encode(string? data) => string.IsNullOrEmpty(data) ? null : CompressString(data);
    public string? Decode(string? data) => string.IsNullOrEmpty(data) ? null : DecompressString(data);

    private static string CompressString(string data)
    {
        var text = Encoding.UTF8.GetBytes(data);
        var packed = new MemoryStream();
        packed.Write(BitConverter.GetBytes(text.Length));
        using (var zip = new GZipStream(packed, CompressionLevel.Optimal)) zip.Write(text);
        return Convert.ToBase64String(packed.ToArray());
    }

    private static string? DecompressString(string data)
    {
        try
        {
            var packed = Convert.FromBase64String(data);
            using var text = new BinaryReader(new GZipStream(new MemoryStream(packed, sizeof(int), packed.Length - sizeof(int)), CompressionMode.Decompress));
            return Encoding.UTF8.GetString(text.ReadBytes(BitConverter.ToInt32(packed)));
        }
        catch (Exception e) when (e is InvalidDataException or FormatException or ArgumentException)
        {
            Log.Exception(null, e, "Serialization >>> not unpacked");
            return null;
        }
    }
}
