using Common.ZemtarLiveOps;
using Newtonsoft.Json;

namespace OrvexPlugins.LiveOps;

/// The presenter's last accepted answer.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class LiveOpsData : IData
{
    private ZemtarLiveOpsResponseDto? m_LiveOpsDto;

    public ZemtarLiveOpsResponseDto? LiveOpsDto { get => m_LiveOpsDto; set => m_LiveOpsDto = value; }

    public string Name() => nameof(LiveOpsData);
    public void WhenCreateNewData() { }
    public void BeforeSerialize() { }
}

[Controller]
public sealed class SimpleLiveOpsCacheManager
{
    private ZemtarLiveOpsResponseDto? m_LiveOpsDto;

    [Inject] private IDataManager m_DataManager = null!;

    public ZemtarLiveOpsResponseDto? GetCachedDto() => m_LiveOpsDto;
    public void Load() => m_LiveOpsDto = m_DataManager.GetData<LiveOpsData>().LiveOpsDto;
    public void SetCachedObject(ZemtarLiveOpsResponseDto dto) => m_DataManager.GetData<LiveOpsData>().LiveOpsDto = m_LiveOpsDto = dto;
}
