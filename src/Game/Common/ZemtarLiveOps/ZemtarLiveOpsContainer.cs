using Common.Platform;
using Common.Serialization.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Common.ZemtarLiveOps;

/// <summary>Raised after a refresh has replaced the live-ops answer.</summary>
public sealed class UpdateLiveopsSignal;

/// <summary>Holds the current live-ops answer and hands out its entries.</summary>
[Controller]
public sealed class ZemtarLiveOpsContainer
{
    private static readonly JsonSerializer s_serializer = CreateSerializer();

    private ZemtarLiveOpsResponseDto? m_ZemtarLiveOpsResponseDto;

    [Inject] private IEventManager m_EventManager = null!;

    public void SetDto(ZemtarLiveOpsResponseDto dto) => m_ZemtarLiveOpsResponseDto = dto;

    public void UpdateDto(ZemtarLiveOpsResponseDto dto)
    {
        SetDto(dto);
        m_EventManager.TriggerEvent<UpdateLiveopsSignal>();
    }

    public bool IsDtoSet() => m_ZemtarLiveOpsResponseDto?.Data != null;

    public LocalCacheData ConvertToSaveData() => new() { Data = m_ZemtarLiveOpsResponseDto?.Data, Version = AppInfo.Version };

    /// <summary>
    /// A new record at every call. Records come from JSON objects; a text or a number only as exactly what it is.
    /// What `isUsable` refuses is as good as missing.
    /// </summary>
    public ZemtarResult<T> Get<T>(string key, Predicate<T>? isUsable = null)
    {
        var found = Find<T>(key);
        if (!found.IsExist || isUsable == null || isUsable(found.Object!)) return found;
        Log.Error(null, $"the live-ops entry {key} is of no use");
        return new ZemtarResult<T>(default, false, ZemtarReason.Null);
    }

    private ZemtarResult<T> Find<T>(string key)
    {
        if (m_ZemtarLiveOpsResponseDto?.Data is not { } data) return Missing(ZemtarReason.NotSet);
        if (!data.TryGetValue(key, out var value)) return Missing(ZemtarReason.NotContain);
        if (value is null or { Type: JTokenType.Null }) return Missing(ZemtarReason.Null, "value of liveops parameter is null");
        if (value is JValue { Value: T plain }) return new ZemtarResult<T>(plain, true, ZemtarReason.Success);
        if (value is not JObject record) return Missing(ZemtarReason.NotJObject, $"Can't deserialize parameter '{typeof(T).Name}'");
        if (RuledJson.EmptyEntries(record).Any(entry => entry.Type == JTokenType.Null))
            return Missing(ZemtarReason.Null, $"a list of the liveops parameter {key} holds null");
        try
        {
            return record.ToObject<T>(s_serializer) is { } converted
                ? new ZemtarResult<T>(converted, true, ZemtarReason.Success)
                : Missing(ZemtarReason.AfterDeserializeNull, "after deserialize value is null");
        }
        catch (Exception e) { return Missing(ZemtarReason.ExceptionWhenDeserialize, $"Wrong type '{e.Message}'"); }

        static ZemtarResult<T> Missing(ZemtarReason reason, string? error = null)
        {
            if (error != null) Log.Error(null, error);
            return new ZemtarResult<T>(default, false, reason);
        }
    }

    /// <summary>Reads by the rules of shipped configuration, but a server never decides which class is created.</summary>
    private static JsonSerializer CreateSerializer()
    {
        var settings = new JsonSettings().GetStandardSettings();
        settings.TypeNameHandling = TypeNameHandling.None;
        return JsonSerializer.Create(settings);
    }
}
