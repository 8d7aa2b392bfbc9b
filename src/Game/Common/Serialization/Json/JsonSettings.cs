using System.Globalization;
using Newtonsoft.Json;
using Utils.Timer;

namespace Common.Serialization.Json;

public interface IJsonSettings<out T>
{
    T GetStandardSettings();
}

/// <summary>The JSON rules of saved files, configuration and server answers alike.</summary>
public sealed class JsonSettings(SavedTypes? savedTypes = null) : IJsonSettings<JsonSerializerSettings>
{
    /// <summary>Deep enough for everything that is written, so that it can be read back.</summary>
    private const int DeepestText = 512;

    private static readonly MoneyConverter s_money = new();

    public JsonSerializerSettings GetStandardSettings() => new()
    {
        Formatting = Formatting.Indented,
        Culture = CultureInfo.InvariantCulture,
        DateFormatString = TimeMaster.FORMAT,
        DateParseHandling = DateParseHandling.None,
        NullValueHandling = NullValueHandling.Ignore,
        // What a constructor put into a list gives way to what was saved.
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        TypeNameHandling = TypeNameHandling.Auto,
        SerializationBinder = savedTypes ?? SavedTypes.OfTheGame,
        ContractResolver = MemberRules.Shared,
        Converters = { s_money },
        MaxDepth = DeepestText,
    };
}
