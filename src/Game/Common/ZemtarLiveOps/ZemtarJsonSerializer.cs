using Common.Serialization.Json;
using Newtonsoft.Json;

namespace Common.ZemtarLiveOps;

/// <summary>The servers' JSON is plain data: no date is made of a text, and no type name decides what is created.</summary>
internal sealed class ZemtarJsonSerializer(Formatting formatting = Formatting.None) : IJsonForm
{
    private static readonly JsonSerializerSettings s_settings = new() { DateParseHandling = DateParseHandling.None, ContractResolver = UncompiledRules.Usual };

    public string Write(object? data) => JsonConvert.SerializeObject(data, formatting, s_settings);
    public object? Read(string text, Type type) => JsonConvert.DeserializeObject(text, type, s_settings);
}
