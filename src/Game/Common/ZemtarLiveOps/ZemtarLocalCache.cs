using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Common.ZemtarLiveOps;

/// The last live-ops answer as it lies on the disk, and the version of the game that wrote it.
public sealed class LocalCacheData
{
    [JsonProperty("m_Data")] public Dictionary<string, JToken?>? Data { get; set; }
    [JsonProperty("m_Version")] public string? Version { get; set; }
}

/// Keeps the last live-ops answer next to the saved games.
public sealed class ZemtarLocalCache
{
    private const string m_LocalDataFileName = "local_liveops_cache.json";

    private static readonly JsonSerializerSettings s_Settings = new() { DateParseHandling = DateParseHandling.None, Formatting = Formatting.Indented };

    private readonly string m_Path = Path.Combine(Runtime.Current.Host.DataFolder, "Data", m_LocalDataFileName);

    public void Save(LocalCacheData data)
    {
        try { SafeFile.WriteAllText(m_Path, JsonConvert.SerializeObject(data, s_Settings)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Exception(this, e); }
    }

    /// None when there is no readable one.
    public LocalCacheData? Load()
    {
        if (!File.Exists(m_Path)) return null;
        try { return JsonConvert.DeserializeObject<LocalCacheData>(File.ReadAllText(m_Path), s_Settings); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Exception(this, e);
            return null;
        }
    }
}
