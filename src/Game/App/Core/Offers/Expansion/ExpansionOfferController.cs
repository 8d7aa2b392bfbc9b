using App.Core.Businesses;
using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Controller;
using App.Core.Shop;
using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;

namespace App.Core.Offers;

/// <summary>The configuration "ExpansionOfferConfig".</summary>
public sealed class ExpansionOfferDto
{
    [JsonProperty("expansion_amount")] public int ExpansionAmount { get; set; }
}

/// <summary>
/// More room for businesses. The popup comes with its level, and then on the businesses screen, when hardly any place is left.
/// </summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 994, typeof(ProxyWindowFeaturesController))]
public sealed class ExpansionOfferController : Component, IControlEntity, IRestoreOfferController, ICooldownOfferController
{
    private const string OfferKey = "increase_by_10", WindowKey = "ExpansionWindow";
    /// <summary>Fewer free places than this are few.</summary>
    private const int FewPlaces = 3;
    /// <summary>After so many times the popup is known, and comes also while there is room.</summary>
    private const int TimesToExplain = 2;

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private BusinessesController m_BusinessesController = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private OfferSystemController m_OfferSystem = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [FastPopup(WindowKey, closeOnFadeClick: true)] private ExpansionWindow m_Window = null!;

    private readonly ExpansionBanner m_Banner = new();
    private ExpansionOfferDto m_Dto = new();
    private IncomeScreenAwaiterConfig? m_Awaiter;

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<ExpansionOfferDto>("ExpansionOfferConfig", out var dto)) m_Dto = dto;
        m_ShopController.ExpansionBannerParent.Add(m_Banner).Node.SetActive(false);
        m_Banner.SetInfoAction(() => m_EventManager.TriggerEvent<ShowExpansionInfoSignal>());
        return OperationStatus.Done;
    }

    public bool Owns(OfferDto offer) => offer.OfferId == OfferKey;

    public void Activate(Offer offer)
    {
        var price = m_OfferSystem.PriceOf(offer);
        m_Window.Init(price, m_Dto.ExpansionAmount, offer.Buy);
        m_Banner.Init(offer.Buy, price);
        m_Banner.UpdateAmount(m_Dto.ExpansionAmount);
        m_Banner.Node.SetActive(true);
    }

    public void Deactivate(Offer offer)
    {
        m_Awaiter?.SetFeatureStatus(false);
        m_Window.Close();
        m_Banner.Node.SetActive(false);
    }

    public bool OnCooldownComplete(Offer offer)
    {
        if (offer.Data.TimesShown == 0)
        {
            m_Awaiter = new IncomeScreenAwaiterConfig((int)IncomeScreenAwaiters.ExpansionPopup, WindowKey, showOnlyOnIncomeScreen: true);
            m_ClickerController.IncomeScreenAwaitersManager.TryOpen(m_Awaiter);
            return true;
        }
        if (!m_BusinessesController.IsWindowActive || m_WindowsManager.WindowsInStackCount > 0) return false;
        if (offer.Data.TimesShown < TimesToExplain && m_BusinessesController.Capacity - m_BusinessesController.Count >= FewPlaces) return false;
        m_Window.Open();
        return true;
    }

    public void Celebrate(Offer offer) => OfferGoods.Celebrate(offer.Dto, m_Window.Node);
}
