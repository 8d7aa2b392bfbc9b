using Common.Serialization.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Common.ZemtarLiveOps;

/// <summary>The last live-ops answer as it lies on the disk, and the version of the game that wrote it.</summary>
public sealed class LocalCacheData
{
    [JsonProperty("m_Data")] public Dictionary<string, JToken?>? Data { get; set; }
    [JsonProperty("m_Version")] public string? Version { get; set; }
}

/// <summary>Keeps the last live-ops answer next to the saved games.</summary>
public sealed class ZemtarSerializer
{
    private const string m_LocalDataFileName = "local_liveops_cache.json";

    private readonly string m_Path = Path.Combine(Runtime.Current.Host.DataFolder, "Data", m_LocalDataFileName);
    private readonly JsonFileSerializer m_FileSerializer = new(new ZemtarJsonSerializer(Formatting.Indented));

    public void Serialize(LocalCacheData data) => m_FileSerializer.Save(data, m_Path);
    /// <summary>The answer of the last run; none when there is no readable one.</summary>
    public LocalCacheData? Deserialize() => m_FileSerializer.Load<LocalCacheData>(m_Path).Object;
}
