using App.Core.Businesses;
using App.Core.SecondNotifier;
using App.Core.Shop;
using Common.ZemtarLiveOps.WindowPresentation;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>The configuration "ExpansionOfferConfig".</summary>
public sealed class ExpansionOfferDto
{
    [JsonProperty("expansion_amount")] public int ExpansionAmount { get; set; }
}

/// <summary>The offer of more room for businesses. Its popup comes on the businesses screen: at first only when hardly any place is left.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 700, typeof(ProxyWindowFeaturesController))]
public sealed class ExpansionOfferController : Component, IControlEntity, IRestoreOfferController
{
    private const string OfferKey = "increase_by_10", WindowKey = "ExpansionWindow";
    /// <summary>Fewer free places than this are few.</summary>
    private const int FewPlaces = 3;
    /// <summary>Times after which the popup is known, and comes also while there is room.</summary>
    private const int TimesToExplain = 2;

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private BusinessesController m_BusinessesController = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private OfferSystemController m_OfferSystem = null!;
    [Inject] private WindowPresentationController m_WindowPresentationController = null!;
    [FastPopup(WindowKey, closeOnFadeClick: false)] private ExpansionWindow m_Window = null!;

    private readonly ExpansionBanner m_Banner = new();
    private ExpansionOfferDto m_Dto = new();
    /// <summary>The offer, from its first time in this run of the game.</summary>
    private Offer? m_Offer;

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<ExpansionOfferDto>("ExpansionOfferConfig", out var dto)) m_Dto = dto;
        m_ShopController.ExpansionBannerParent.Add(m_Banner).Node.SetActive(false);
        m_Banner.SetInfoAction(() => m_EventManager.TriggerEvent<ShowExpansionInfoSignal>());
        m_EventManager.Subscribe<SecondPassedSignal>(this, EverySecond);
        return OperationStatus.Done;
    }

    public string? GetDataName(string offerKey) => offerKey == OfferKey ? nameof(ExpansionOfferData) : null;

    public void Activate(Offer offer)
    {
        if (m_Offer == null) m_WindowPresentationController.AddWindow(WindowKey, 2);
        m_Offer = offer;
        var price = m_OfferSystem.PriceOf(offer);
        m_Window.Init(price, m_Dto.ExpansionAmount, offer.Buy);
        m_Banner.Init(offer.Buy, price);
        m_Banner.UpdateAmount(m_Dto.ExpansionAmount, available: 1);
        m_Banner.Node.SetActive(true);
    }

    public void Deactivate(Offer offer)
    {
        m_Window.Close();
        m_Banner.Node.SetActive(false);
    }

    private void EverySecond()
    {
        if (m_Offer is not { Data: ExpansionOfferData data }) return;
        if (data.CooldownActive && OfferTime.Now >= data.PopupCooldownEndDate) (data.PopupQueued, data.CooldownActive) = (true, false);
        if (!data.PopupQueued || !m_BusinessesController.IsWindowActive || m_WindowsManager.WindowsInStackCount > 0) return;
        if (data.TimesShown < TimesToExplain && m_BusinessesController.Capacity - m_BusinessesController.Count >= FewPlaces) return;
        m_Window.OpenUnasked();
        data.TimesShown++;
        (data.PopupQueued, data.CooldownActive) = (false, true);
        data.PopupCooldownEndDate = OfferTime.After(OfferTime.Now, m_Offer.Dto.Cooldown);
    }

    public void OnPurchased(Offer offer)
    {
        var data = (ExpansionOfferData)offer.Data;
        (data.PopupQueued, data.CooldownActive) = (false, false);
    }

    public void Celebrate(Offer offer) => m_OfferSystem.GoodsOf(offer).Celebrate(m_Window.Node);
}
