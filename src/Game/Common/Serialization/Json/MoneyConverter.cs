using System.Numerics;
using Newtonsoft.Json;

namespace Common.Serialization.Json;

/// <summary>Money has no upper limit: it is saved as the bytes of the whole number, lowest first, in Base64. Nothing saved is nothing owned.</summary>
public sealed class MoneyConverter : JsonConverter<BigInteger>
{
    public override void WriteJson(JsonWriter writer, BigInteger value, JsonSerializer serializer) =>
        writer.WriteValue(Convert.ToBase64String(value.ToByteArray()));

    public override BigInteger ReadJson(Newtonsoft.Json.JsonReader reader, Type objectType, BigInteger existingValue,
        bool hasExistingValue, JsonSerializer serializer) =>
        reader.Value is string text && Convert.FromBase64String(text) is { Length: > 0 } bytes ? new BigInteger(bytes) : BigInteger.Zero;
}
