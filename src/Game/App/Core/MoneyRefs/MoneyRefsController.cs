using System.Globalization;
using Common.ZemtarLiveOps;

namespace Core.MoneyRefs;

/// <summary>Knows the prices behind the ids in products and offers.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(PurchaserInitPhase), -35), IgnoreOtherStages]
public sealed class MoneyRefsController : Component, IControlEntity
{
    private const string MoneyRefsTextAssetKey = "MoneyRefs";
    private const string LiveOpsKey = "moneyrefs";

    private readonly Dictionary<int, MoneyRefDto> m_OfferRefsMap = [];

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ZemtarLiveOpsContainer m_ZemtarLiveOpsContainer = null!;

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<TextAsset>(MoneyRefsTextAssetKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        if (!m_ConfigLoader.LoadConfig<ListMoneyRefDto>(MoneyRefsTextAssetKey, out var shipped))
        {
            Log.Error(null, "offer_refs balance not read");
            return OperationStatus.Done;
        }
        Fill(GetLiveOps().Object ?? shipped);
        m_EventManager.Subscribe<UpdateLiveopsSignal>(this, OnLiveopsUpdate, removeOnSceneChanged: false);
        return OperationStatus.Done;
    }

    public Result<MoneyRefDto> GetOfferRefDto(int id) => new(m_OfferRefsMap.GetValueOrDefault(id), m_OfferRefsMap.ContainsKey(id));

    /// <summary>How prices in that currency are written.</summary>
    public CultureInfo GetCultureFromCurrencyCode(string currencyCode) => currencyCode switch
    {
        "USD" => new CultureInfo("en-US"),
        "EUR" => new CultureInfo("fr-FR"),
        "JPY" => new CultureInfo("ja-JP"),
        "GBP" => new CultureInfo("en-GB"),
        "RUB" => new CultureInfo("ru-RU"),
        _ => CultureInfo.InvariantCulture,
    };

    public string Format(decimal price, string currencyCode) => GetCultureFromCurrencyCode(currencyCode) is var culture && culture.Name == ""
        ? $"{price:0.00} {currencyCode}"
        : price.ToString("C", culture);

    /// <summary>Adds the prices whose ids are new.</summary>
    public void OnLiveOpsLoaded(ListMoneyRefDto list)
    {
        foreach (var price in list.MoneyRefs) m_OfferRefsMap.TryAdd(price.Id, price);
    }

    private ZemtarResult<ListMoneyRefDto> GetLiveOps() => m_ZemtarLiveOpsContainer.Get<ListMoneyRefDto>(LiveOpsKey, list => list.MoneyRefs.Count > 0);

    private void OnLiveopsUpdate()
    {
        var refreshed = GetLiveOps();
        if (refreshed.Object == null)
        {
            Log.Error(null, refreshed.Reason.ToString());
            return;
        }
        Log.Info(null, "liveops updated!");
        Fill(refreshed.Object);
    }

    private void Fill(ListMoneyRefDto list)
    {
        m_OfferRefsMap.Clear();
        foreach (var price in list.MoneyRefs.OfType<MoneyRefDto>())
            if (!m_OfferRefsMap.TryAdd(price.Id, price)) Log.Error(null, $"key {price.Id} already added in offerRefs");
    }
}
