using Common.ZemtarLiveOps;
using Newtonsoft.Json;

namespace OrvexPlugins.LiveOps;

/// <summary>The presenter's last accepted answer.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class LiveOpsData : IData
{
    public ZemtarLiveOpsResponseDto? LiveOpsDto { get; set; }
}

/// <summary>Hands that answer out, and keeps a new one in the saved game.</summary>
[Controller]
public sealed class SimpleLiveOpsCacheManager
{
    private ZemtarLiveOpsResponseDto? LiveOpsDto;

    [Inject] private IDataManager m_DataManager = null!;

    public ZemtarLiveOpsResponseDto? GetCachedDto() => LiveOpsDto;
    public void Load() => LiveOpsDto = m_DataManager.GetData<LiveOpsData>().LiveOpsDto;
    public void SetCachedObject(ZemtarLiveOpsResponseDto dto) => m_DataManager.GetData<LiveOpsData>().LiveOpsDto = LiveOpsDto = dto;
}
