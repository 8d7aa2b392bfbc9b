using Common.Balance;

namespace App.Core.Segmentation;

/// <summary>Finds the player's segments before the first live-ops request.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(LiveOpsLoadPhase), 20), IgnoreOtherStages]
public sealed class SegmentationController : Component, IControlEntity
{
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IBalanceReader m_BalanceReader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private List<ISegmentationService> m_Services = null!;
    [Inject] private SegmentsContainer m_SegmentsContainer = null!;
    [Inject] private IEventManager m_EventManager = null!;

    public OperationStatus PreInit()
    {
        foreach (var service in m_Services) m_AssetLoader.RequestToLoadAddressableAsset<TextAsset>(service.GetResourceKey());
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        var data = m_DataManager.GetData<SegmentationData>();
        foreach (var service in m_Services)
        {
            var asset = m_AssetLoader.LoadSync<TextAsset>(service.GetResourceKey());
            if (!asset.IsExist) Log.Error(null, $"{service.GetResourceKey()} is failed to load");
            service.Init(m_BalanceReader, asset.Object?.Text ?? "", m_EventManager);
            service.SetSegmentData(DataOf(service, data));
        }
        UpdateSegments();
        m_EventManager.Subscribe<UpdateSegmentsSignal>(this, UpdateSegments);
        return OperationStatus.Done;
    }

    public void UpdateSegments()
    {
        m_SegmentsContainer.ClearSegments();
        foreach (var service in m_Services) m_SegmentsContainer.AddSegment(service.GetSegment());
    }

    private static SegmentData DataOf(ISegmentationService service, SegmentationData data)
    {
        if (data.Segments.Find(x => x.Key == service.GetSegmentKey()) is { } known) return known;
        var made = service.CreateDefaultData();
        data.Segments.Add(made);
        return made;
    }
}
