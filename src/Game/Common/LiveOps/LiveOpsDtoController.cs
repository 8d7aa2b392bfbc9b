using Common.ZemtarLiveOps;
using Newtonsoft.Json.Linq;

namespace OrvexPlugins.LiveOps;

/// <summary>The last accepted answer, and since when it holds.</summary>
internal sealed class LiveOpsDtoController(IDateController dateController, ILiveOpsCacheManager cacheManager, IStatusValidator statusValidator)
{
    private DateTime m_LastUpdateTime;

    public DateTime GetLastUpdateTime() => m_LastUpdateTime;
    public JToken? GetParameters(string key) => cacheManager.GetCachedDto()?.Data?.GetValueOrDefault(key);

    public bool IsDtoValid(ZemtarLiveOpsResponseDto dto, out string error)
    {
        var isValid = statusValidator.IsValidStatus(dto.Status);
        error = isValid ? "" : $"Status '{dto.Status}' is not valid!";
        return isValid;
    }

    public void UpdateDto(ZemtarLiveOpsResponseDto dto)
    {
        cacheManager.SetCachedObject(dto);
        m_LastUpdateTime = dateController.GetNowTime();
    }
}
