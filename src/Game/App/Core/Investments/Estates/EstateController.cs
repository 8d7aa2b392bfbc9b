using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Raid;
using Common.Advertisement;
using Common.Analytics.AttributionEvents;

namespace App.Core.Investments.Estates;

/// <summary>Owns the player's real estate: its tab and windows, buying and building, the rent.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 150, typeof(ProxyWindowFeaturesController))]
public sealed partial class EstateController
    : Component, IControlEntity, IIncome, IRaidEntity, IInvestmentToggleObserver, IInvestmentsNewAlertContainer, IInvestmentsAvailableAlertHandler
{
    private const string FeatureName = "Estate";
    private const string ConfigKey = "EstateDtoJson";
    private const string ViewKey = "EstateView";
    private const string AtlasPrefix = "atlas_estates_";

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private InvestmentsController m_InvestmentsController = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;
    [Inject] private AttributionEventsController m_AttributionEventsController = null!;

    [FastWindow("EstatesWindow")] private EstatesWindow m_EstatesWindow = null!;
    [FastWindow("EstateBuyWindow")] private EstateBuyWindow m_BuyWindow = null!;
    [FastWindow("EstateSellWindow")] private EstateSellWindow m_SellWindow = null!;

    // Estates by id, countries by name; both in the order of the configuration.
    private readonly Dictionary<string, EstateInfo> m_Estates = [];
    private readonly Dictionary<string, EstateViewInfo> m_Countries = [];
    private EstatesData m_Data = null!;
    private EstateView m_View = null!;
    private NewAlertController m_NewAlertController = null!;
    private EstateAvailableAlertController m_AvailableAlertController = null!;

    // ---- what other features read

    public int Id => 1;
    public IReadOnlyCollection<EstateInfo> Estates => m_Estates.Values;
    public BigInteger TotalIncome => m_Data.TotalIncome;
    public int GetOwnedEstateCount() => Owned.Count();
    public BigInteger GetOwnedEstateValue() => Owned.Aggregate(BigInteger.Zero, (sum, estate) => sum + estate.Price);

    private IEnumerable<EstateInfo> Owned => m_Estates.Values.Where(estate => estate.IsOwned);

    // ---- start-up

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(ViewKey);
        m_AssetLoader.RequestToLoadAddressableAsset<TextAsset>(ConfigKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<EstatesData>();
        // Without its configuration there is nothing to own, and everything answers so.
        if (m_ConfigLoader.LoadConfig<EstatesDto>(ConfigKey, out var dto)) ReadEstates(dto);

        SpawnView();
        m_EstatesWindow.Init(m_EventManager, m_AssetLoader);
        m_BuyWindow.Init(m_EventManager);
        m_SellWindow.Init(m_EventManager);
        m_InvestmentsController.RegisterObserver(this);

        UpdateIncome();
        CreateNewAlertController();
        CreateAvailableAlertController();
        Subscribe();
        return OperationStatus.Done;
    }

    private void ReadEstates(EstatesDto dto)
    {
        var (flags, icons) = (LoadAtlas("flags"), LoadAtlas("upgrades"));
        foreach (var country in dto.Countries)
        {
            country.IconSprite = flags?.GetSprite(country.Icon);
            m_Countries[country.Name] = new EstateViewInfo(country);
            m_Data.NewAlertData.TryAdd(country.Name, new NewAlertData());
        }
        foreach (var upgrade in dto.Upgrades) upgrade.IconSprite = icons?.GetSprite(upgrade.Icon);

        var upgrades = dto.Upgrades.ToDictionary(upgrade => upgrade.Id);
        foreach (var estate in dto.Estates)
        {
            if (!m_Countries.TryGetValue(estate.Country, out var country))
            {
                Log.Error(this, $"{estate.Id} lies in {estate.Country}, which is no country");
                continue;
            }
            var saved = SavedOf(estate.Id);
            estate.IconSprite = LoadAtlas(estate.Country)?.GetSprite(estate.Icon);
            country.Estates.Add(m_Estates[estate.Id] = new EstateInfo(estate, country.Country,
                [.. from id in estate.Upgrades where upgrades.ContainsKey(id)
                    select new EstateUpgradeInfo(upgrades[id], estate) { IsPurchased = saved?.Upgrades.Contains(id) == true }])
            {
                IsOwned = saved?.IsPurchased == true,
            });
        }
    }

    private void SpawnView()
    {
        m_View = m_AssetLoader.InstantiateSync<EstateView>(ViewKey, m_InvestmentsController.GetTransform())!;
        m_View.Init([.. m_Countries.Values]);
    }

    private SpriteAtlas? LoadAtlas(string name) => m_AssetLoader.LoadSync<SpriteAtlas>(AtlasPrefix + name).Object;
    private EstateData? SavedOf(string id) => m_Data.Estates.Find(estate => estate.Id == id);

    private void Subscribe()
    {
        var bus = m_EventManager;
        bus.Subscribe<OnClickEstateCountrySignal, EstateCountryDto>(this, OnClickCountry);
        bus.Subscribe<OpenEstateInfoSignal, string>(this, OpenEstateInfo);
        bus.Subscribe<BuyEstateSignal, string>(this, BuyEstate);
        bus.Subscribe<EstateSellSignal, string>(this, SellEstate);
        bus.Subscribe<EstateBuyUpgradeSignal, EstateBuyUpgradeInfo>(this, BuyUpgrade);
        bus.Subscribe<UpdateEstateAvailableAlertSignal>(this, () => GetAvailableAlertCount(isForceOpen: true));
    }

    // ---- screen and windows

    public void SetActiveView(bool isActive)
    {
        m_View.Node.SetActive(isActive);
        if (!isActive) return;
        m_EventManager.TriggerEvent<UpdateInvestmentsNewAlertStatusSignal>();
        m_View.AfterOpen();
    }

    private void OnClickCountry(EstateCountryDto country)
    {
        m_EstatesWindow.UpdateInterface(m_Countries[country.Name].Estates);
        m_EstatesWindow.SetCountry(country);
        m_EstatesWindow.AfterOpen();
        m_EstatesWindow.Open();

        m_NewAlertController.SetAlertStatusOnClick(country.Name);
        m_EventManager.TriggerEvent<UpdateInvestmentsNewAlertStatusSignal>();
        m_AvailableAlertController.UpdateWindowAvailableAlerts(isForceOpen: true);
    }

    private void OpenEstateInfo(string id)
    {
        if (Find(id) is not { } estate) return;
        if (estate.IsOwned) m_SellWindow.Open(() =>
        {
            m_SellWindow.UpdateInterface(estate);
            m_AvailableAlertController.UpdateSellWindowAvailableAlerts(isForceOpen: true);
        });
        else if (m_SoftCurrencyController.IsEnough(estate.Price)) m_BuyWindow.Open(() => m_BuyWindow.UpdateInterface(estate));
        else Log.Info(null, "[Estate Controller] Not enough currency");
    }

    private EstateInfo? Find(string id)
    {
        if (m_Estates.TryGetValue(id, out var estate)) return estate;
        Log.Error(null, $"Not found estate with id [{id}]");
        return null;
    }

    // ---- marks

    /// <summary>Announces only the cheapest estate of all, by its country; each country also tells when it has more estates than before.</summary>
    private void CreateNewAlertController()
    {
        var cheapest = m_Estates.Values.MinBy(estate => estate.Price);
        var alerts = new Dictionary<string, INewAlertDataController>();
        foreach (var (name, info) in m_Countries)
        {
            var price = info.Country == cheapest?.Country ? cheapest.Price : BigInteger.MinusOne;
            alerts[name] =
                new NewAlertDataController(m_Data.NewAlertData[name], new NewAlertSoftCurrencyCondition(m_SoftCurrencyController, price), info.Estates.Count);
            alerts[name].AddBadges([m_View.GetPanel(name).AlertBadge]);
        }
        m_NewAlertController = new NewAlertController(alerts);
        m_NewAlertController.Init();
    }

    private void CreateAvailableAlertController() => m_AvailableAlertController =
        new EstateAvailableAlertController(m_SoftCurrencyController, m_Estates.Values, m_Countries.Values, m_View, m_EstatesWindow, m_SellWindow);

    public string AlertName => FeatureName;
    public bool GetNewAlertStatus() => m_NewAlertController.GetNewAlertStatuses();

    public int GetAvailableAlertCount(bool isForceOpen)
    {
        var count = m_AvailableAlertController.GetAvailableAlertCount();
        m_AvailableAlertController.UpdateWindowAvailableAlerts(isForceOpen);
        m_AvailableAlertController.UpdateSellWindowAvailableAlerts(isForceOpen);
        return count;
    }
}
