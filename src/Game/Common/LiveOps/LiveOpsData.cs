using Common.ZemtarLiveOps;
using Newtonsoft.Json;

namespace OrvexPlugins.LiveOps;

/// <summary>The presenter's last accepted answer.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class LiveOpsData : IData
{
    public ZemtarLiveOpsResponseDto? LiveOpsDto { get; set; }
}

/// <summary>Hands out the last accepted answer, and keeps a new one.</summary>
public interface ILiveOpsCacheManager
{
    ZemtarLiveOpsResponseDto? GetCachedDto();
    void SetCachedObject(ZemtarLiveOpsResponseDto dto);
    void Load();
}

/// <summary>Keeps the answer in the saved game.</summary>
[Controller]
public sealed class SimpleLiveOpsCacheManager : ILiveOpsCacheManager
{
    private ZemtarLiveOpsResponseDto? m_LiveOpsDto;

    [Inject] private IDataManager m_DataManager = null!;

    public ZemtarLiveOpsResponseDto? GetCachedDto() => m_LiveOpsDto;
    public void Load() => m_LiveOpsDto = m_DataManager.GetData<LiveOpsData>().LiveOpsDto;
    public void SetCachedObject(ZemtarLiveOpsResponseDto dto) => m_DataManager.GetData<LiveOpsData>().LiveOpsDto = m_LiveOpsDto = dto;
}
