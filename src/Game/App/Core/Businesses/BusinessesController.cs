using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Raid;
using App.Core.SecondNotifier;
using App.Core.SkipIt;
using App.Core.UI.Utility;
using Common.Advertisement;
using Common.Analytics;
using Common.Analytics.AttributionEvents;
using Core.Canvases;

namespace App.Core.Businesses;

/// <summary>Owns the player's businesses: their screen, buying and selling, what they earn together.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 150, typeof(ProxyWindowFeaturesController))]
public sealed partial class BusinessesController : Component, IControlEntity, IIncome, IRaidEntity
{
    public const string FeatureName = "Businesses";
    public const string ViewKey = "BusinessesScreen";
    public const string BusinessesDtoKey = "BusinessesDto";
    public const string BusinessCategoriesDtoKey = "BusinessCategoriesDto";
    private const int SiblingIndex = 1;
    /// <summary>The saved record has a place for a boost in each tier; the game has one.</summary>
    private const int CurrentTier = 0;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private MainCanvas m_MainCanvas = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private IconController m_IconController = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;
    [Inject] private IAnalyticsEventsBusiness m_AnalyticsEventsBusiness = null!;
    [Inject] private AttributionEventsController m_AttributionEventsController = null!;
    [Inject] private BusinessRenameController m_BusinessRenameController = null!;
    [Inject] private PaidShortcut m_Shortcut = null!;
    [Inject] private ControllersContainer m_Container = null!;
    [Inject] private List<IMergeBusinessNewAlertContainer> m_MergeAlertContainers = null!;

    [FastWindow("BusinessCategoriesWindow")] private BusinessCategoriesWindow m_CategoriesWindow = null!;
    [FastWindow("BusinessChooseTypeWindow")] private BusinessChooseTypeWindow m_TypesWindow = null!;
    [FastWindow("BusinessCreateWindow")] private BusinessCreateWindow m_CreateWindow = null!;
    [FastWindow("BusinessInfoWindow")] private BusinessInfoWindow m_InfoWindow = null!;
    [FastWindow("BusinessRenameWindow")] private BusinessRenameWindow m_RenameWindow = null!;
    [FastPopup("ConfirmPopup", closeOnFadeClick: true)] private ConfirmPopup m_CloseBusinessConfirmPopup = null!;

    private readonly BusinessesCreator m_BusinessesCreator = new();
    private readonly List<IBusiness> m_Businesses = [];
    /// <summary>Records that this game cannot run, because a kind or a company type is gone. They stay in the file.</summary>
    private readonly List<IBusinessData> m_UnknownBusinesses = [];
    private BusinessesData m_Data = null!;
    private BusinessesDto m_Dto = new();
    private BusinessCategoriesDto m_CategoriesDto = new();
    private BusinessesView m_View = null!;
    private BusinessAlertController m_AlertController = null!;

    // ---- what other features read

    public int Count => m_Businesses.Count;
    public int Capacity => m_Dto.Common.MaxBusinessCount + m_Data.AddedCapacity;
    public bool IsMaxCount => Count >= Capacity;
    public bool IsWindowActive => m_View.Alive() && m_View.Node.ActiveInHierarchy;
    public BigInteger TotalIncome => m_Data.TotalIncome;
    public Node MergeBusinessParent => m_CategoriesWindow.MergeBusinessParent;
    public Node GetPanelsTransform() => m_View.GetPanelsTransform();
    public BigInteger GetTotalCapitalization() => m_Businesses.Aggregate(BigInteger.Zero, (sum, business) => sum + business.GetCapitalization());
    public IReadOnlyList<T> GetBusinesses<T>(Predicate<T> predicate)
        where T : IBusiness => [.. m_Businesses.OfType<T>().Where(business => predicate(business))];
    public IncomeBoostDto BoostForAds => m_Dto.Common.BusinessBoostForAds;
    /// <summary>The price of the cheapest business.</summary>
    public BigInteger LowestPrice => m_Dto.Businesses.Select(type => type.Price).DefaultIfEmpty().Min();
    /// <summary>What the texts about a company type name: its price, then what its kind tells.</summary>
    public IEnumerable<object> GetPromises(BusinessDto type) =>
        [type.Price, .. m_BusinessesCreator.Create(type.Category)?.GetPromises(type, m_ConfigLoader) ?? []];
    public string Describe(BusinessDto type) => Money.Fill(LocalizeStub.Localize(type.Description), GetPromises(type));
    public BusinessDto? GetBusinessDto(string companyType) => m_Dto.Businesses.Find(type => type.Name == companyType);

    public Result<BusinessCategoryDto> GetCategoryDto(string name)
    {
        var category = m_CategoriesDto.Categories.Find(category => category.Name == name);
        return new(category, category != null);
    }

    private IEnumerable<BusinessDto> TypesOf(string category) =>
        m_Dto.Businesses.Where(type => type.Category == category && m_BusinessesCreator.Knows(category));

    // ---- start-up

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(ViewKey);
        m_AssetLoader.RequestToLoadAddressableAsset<TextAsset>(BusinessesDtoKey);
        m_AssetLoader.RequestToLoadAddressableAsset<TextAsset>(BusinessCategoriesDtoKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<BusinessesData>();
        LoadConfiguration();
        m_View = m_AssetLoader.InstantiateSync<BusinessesView>(ViewKey, m_MainCanvas.GetTransform())!;
        m_View.Node.SiblingIndex = SiblingIndex;
        m_View.Node.SetActive(false);
        m_View.Init(BoostOfAll);
        RestoreBusinesses();
        InitWindows();
        foreach (var business in m_Businesses.OfType<IBusinessNotificationController>()) business.ScheduleUpgradeNotifications();
        m_AlertController = new BusinessAlertController(m_Dto, m_CategoriesDto, m_Data.NewAlertsDatas, m_MergeAlertContainers,
            m_CategoriesWindow.Panels, m_CategoriesWindow.TierAlertBadges, m_SoftCurrencyController, m_EventManager);
        m_AlertController.Init(m_Businesses.OfType<IBusinessAvailableAlertHandler>());
        Subscribe();
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        m_AlertController.AddMergeAlertBadges();
        UpdateAlerts();
        return OperationStatus.Done;
    }

    /// <summary>A merger that is switched off tells of nothing new.</summary>
    public void Forget(IMergeBusinessController merger) => m_MergeAlertContainers.RemoveAll(container => container == merger);

    private void LoadConfiguration()
    {
        if (m_ConfigLoader.LoadConfig<BusinessesDto>(BusinessesDtoKey, out var dto)) m_Dto = dto;
        if (m_ConfigLoader.LoadConfig<BusinessCategoriesDto>(BusinessCategoriesDtoKey, out var categories)) m_CategoriesDto = categories;
        foreach (var type in m_Dto.Businesses)
            if (type.SpriteName != "") type.Sprite = m_IconController.LoadSprite(type.SpriteName);
        foreach (var category in m_CategoriesDto.Categories)
            if (category.SpriteName != "") category.IconSprite = m_IconController.LoadSprite(category.SpriteName);
    }

    private void RestoreBusinesses()
    {
        foreach (var data in m_Data.Businesses)
        {
            if (m_BusinessesCreator.Create(data.GetCategory()) is not { } business)
            {
                SetAside(data, "no such kind");
                continue;
            }
            business.SetData(data);
            if (business.GetData() != data)
            {
                SetAside(data, $"it is no record of {data.GetCategory()}");
                continue;
            }
            m_Businesses.Add(business);
            business.SetRaidInfo(RaidLock.LockingRaid);
        }
        foreach (var business in m_Businesses.ToArray())
        {
            try
            {
                business.Init(m_Container);
                business.SetActivePanel(true);
            }
            catch (Exception e)
            {
                m_Businesses.Remove(business);
                SetAside(business.GetData(), e.Message);
                business.Dispose();
            }
        }
    }

    private void SetAside(IBusinessData data, string reason)
    {
        Log.Error(null, $"[Businesses Controller] Create business [{data.GetCompanyType()}] fail. It waits in the saved game: {reason}");
        m_UnknownBusinesses.Add(data);
    }

    private void InitWindows()
    {
        m_CategoriesWindow.Init([.. m_CategoriesDto.Categories.Where(category => !category.IsHidden && TypesOf(category.Name).Any())
            .OrderBy(category => m_Dto.Businesses.FindIndex(type => type.Category == category.Name))],
            category => TypesOf(category.Name).Min(type => type.Price));
        m_CreateWindow.Init(m_BusinessRenameController);
        m_InfoWindow.Init(m_Dto.Common, m_Shortcut);
        m_BusinessRenameController.Init(m_CategoriesDto, m_Businesses);
        m_RenameWindow.Init(m_BusinessRenameController);
    }

    private void Subscribe()
    {
        var bus = m_EventManager;
        bus.Subscribe<StartCreateBusinessSignal>(this, OpenCategories);
        bus.Subscribe<BusinessCategoryCreateSignal, BusinessCategoryDto>(this, OpenCategory);
        bus.Subscribe<CreateBusinessSignal, BusinessDto>(this, OpenCreateWindow);
        bus.Subscribe<CompleteCreateBusinessSignal, CreateBusinessInfo>(this, Buy);
        bus.Subscribe<CloseBusinessSignal, CloseBusinessInfo>(this, Sell);
        bus.Subscribe<OpenBusinessesScreenSignal>(this, OpenScreen);
        bus.Subscribe<CloseBusinessesScreenSignal>(this, CloseScreen);
        bus.Subscribe<BeforeSerializeBusinessDataSignal>(this, CollectData);
        bus.Subscribe<OpenInfoBusinessWindowSignal, IBusiness>(this, OpenInfo);
        bus.Subscribe<StartBusinessRenameSignal, IBusiness>(this, StartRename);
        bus.Subscribe<BusinessRenameSignal, BusinessRenameInfo>(this, Rename);
        bus.Subscribe<ShowCloseBusinessPopupSignal, ConfirmPopupInfo>(this, AskToSell);
        bus.Subscribe<HideCloseBusinessPopupSignal>(this, () => m_WindowsManager.Close("ConfirmPopup"));
        bus.Subscribe<BusinessTotalBoostClickSignal>(this, BuyBoost);
        bus.Subscribe<BusinessUpdateIncomeSignal>(this, () => { UpdateView(); UpdateInfoWindow(); });
        bus.Subscribe<GetStreetSignal>(this, ShowStreet);
        bus.Subscribe<SecondPassedSignal>(this, CheckBoost);
        bus.Subscribe<Utils.SecondPassedWithCurrencyChangedSignal>(this, UpdateAlerts);
        bus.Subscribe<UpdateBusinessesAlertsSignal>(this, UpdateAlerts);
        bus.Subscribe<MergeBusinessPanelClickSignal, string>(this, MarkAsSeen);
        bus.Subscribe<UpdateBusinessAvailableAlertSignal, IBusinessAvailableAlertHandler>(this, m_AlertController.UpdateAvailableAlertStatus);
    }

    protected override void OnDestroyed()
    {
        ForEach(business => business.Dispose());
        m_Businesses.Clear();
    }

    // ---- marks

    private void UpdateAlerts()
    {
        UpdateNewAlerts();
        m_AlertController.UpdateAvailableAlertStatuses();
    }

    private void MarkAsSeen(string category)
    {
        m_AlertController.SetNewAlertStatusOnClick(category);
        UpdateNewAlerts();
    }

    private void UpdateNewAlerts() => m_View.SetNewAlertStatuses(m_AlertController.UpdateNewAlertStatuses());

    private void CollectData() => m_Data.Businesses = [.. m_Businesses.Select(business => business.GetData()), .. m_UnknownBusinesses];
}
