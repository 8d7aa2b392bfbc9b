using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;

namespace Common.Serialization.Json;

/// <summary>Configurations write dollars, the game counts in cents: `[JsonProperty("price"), JsonConverter(typeof(DollarsConverter))]`.</summary>
public sealed class DollarsConverter : JsonConverter<BigInteger>
{
    public override BigInteger ReadJson(Newtonsoft.Json.JsonReader reader, Type objectType, BigInteger existingValue,
        bool hasExistingValue, JsonSerializer serializer) => reader.Value switch
        {
            null => BigInteger.Zero,
            BigInteger dollars => dollars * 100,
            // By way of a decimal 0.29 stays 29 cents.
            var dollars => new BigInteger(Convert.ToDecimal(dollars, CultureInfo.InvariantCulture) * 100),
        };

    public override void WriteJson(JsonWriter writer, BigInteger value, JsonSerializer serializer)
    {
        if (value % 100 == 0) writer.WriteValue(value / 100);
        else writer.WriteValue((decimal)value / 100);
    }
}
