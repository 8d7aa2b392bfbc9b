using Common.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace App.Core.Businesses;

/// The record of a kind that this game does not know. It stays as it was written, for a game that does.
[SavedName("UnreadBusiness")]
public sealed class UnreadBusinessData(JObject text) : IBusinessData
{
    [JsonIgnore] public JObject Text => text;

    public string GetCompanyType() => (string?)text["m_CompanyType"] ?? "";
    public string GetCategory() => "";
}

/// Reads and writes one record in the list of businesses. One that cannot be read would take all others with it.
internal sealed class BusinessRecordConverter : JsonConverter<IBusinessData>
{
    private const string TypeMember = "$type";

    public override IBusinessData? ReadJson(Newtonsoft.Json.JsonReader reader, Type objectType, IBusinessData? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;
        var text = JObject.Load(reader);
        return IsKnown((string?)text[TypeMember], serializer) ? serializer.Deserialize<IBusinessData>(text.CreateReader()) : new UnreadBusinessData(text);
    }

    public override void WriteJson(JsonWriter writer, IBusinessData? value, JsonSerializer serializer)
    {
        if (value is UnreadBusinessData unread) unread.Text.WriteTo(writer);
        else serializer.Serialize(writer, value, typeof(IBusinessData));
    }

    private static bool IsKnown(string? name, JsonSerializer serializer)
    {
        try { return name != null && serializer.SerializationBinder.BindToType(null, name).IsAssignableTo(typeof(IBusinessData)); }
        catch (JsonSerializationException) { return false; }
    }
}
