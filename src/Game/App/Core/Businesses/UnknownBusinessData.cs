using Common.Serialization.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace App.Core.Businesses;

/// <summary>A business of a class that only a newer version has. It stays in the saved game as it came.</summary>
public sealed class UnknownBusinessData(JObject json) : IBusinessData
{
    public JObject Json { get; } = json;

    public string GetCompanyType() => (string?)Json["m_CompanyType"] ?? "";
    public string GetCategory() => "";
}

public sealed class BusinessDataConverter : JsonConverter<IBusinessData>
{
    public override void WriteJson(JsonWriter writer, IBusinessData? value, JsonSerializer serializer)
    {
        if (value is UnknownBusinessData unknown) unknown.Json.WriteTo(writer);
        else serializer.Serialize(writer, value, typeof(IBusinessData));
    }

    public override IBusinessData? ReadJson(Newtonsoft.Json.JsonReader reader, Type objectType, IBusinessData? existingValue,
        bool hasExistingValue, JsonSerializer serializer)
    {
        var json = JObject.Load(reader);
        return SavedTypes.OfTheGame.Knows((string?)json["$type"])
            ? serializer.Deserialize<IBusinessData>(json.CreateReader())
            : new UnknownBusinessData(json);
    }
}
