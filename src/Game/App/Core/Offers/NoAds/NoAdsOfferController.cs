using App.Core.Clicker.Controller;
using App.Core.Quests;
using App.Core.Shop;
using Common.Advertisement.Signals;
using Common.ZemtarLiveOps.OfferSystem;
using Common.ZemtarLiveOps.WindowPresentation;
using Core.MoneyRefs;
using Core.SceneManagers.MetaScene.Phases;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Offers.NoAds;

/// <summary>The configuration "NoAdsOfferConfig".</summary>
public sealed class NoAdsOfferDto
{
    /// <summary>Seconds from one popup to the next.</summary>
    [JsonProperty("cooldowns")] public List<int> Cooldowns { get; set; } = [];
    /// <summary>Index from which the pauses repeat.</summary>
    [JsonProperty("start_loop_index")] public int StartLoopIndex { get; set; }
}

/// <summary>Offers to switch interstitials off for good, right after one.</summary>
[ComponentBean]
[Stage(typeof(MetaSceneInitPhase), 51, typeof(ProxyWindowFeaturesController)), Stage(typeof(CoreSceneInitPhase), 700, typeof(ProxyWindowFeaturesController))]
public sealed class NoAdsOfferController : Component, IControlEntity, IRestoreOfferController, IUpdate, IFocusListener
{
    private const string OfferKey = "noads", WindowKey = "NoAdsWindow";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private QuestsController m_QuestsController = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private OfferSystemController m_OfferSystem = null!;
    [Inject] private ProductsController m_ProductsController = null!;
    [Inject] private MoneyRefsController m_MoneyRefsController = null!;
    [Inject] private WindowPresentationController m_WindowPresentationController = null!;
    [FastPopup(WindowKey, closeOnFadeClick: false)] private NoAdsWindow m_Window = null!;

    private readonly NoAdsBanner m_Banner = new();
    private readonly NoAdsButton m_Button = new();
    private NoAdsOfferDto m_Dto = new();
    private NoAdsOfferData m_Data = null!;
    /// <summary>The offer, while it is shown.</summary>
    private Offer? m_Offer;
    private bool m_HasFocus = true;

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<NoAdsOfferData>();
        if (m_ConfigLoader.LoadLiveOpsConfig<NoAdsOfferDto>("NoAdsOfferConfig", out var dto)) m_Dto = dto;
        m_Data.TimeToFirstShow = Cooldown ?? 0;
        m_ShopController.NoAdsBannerParent.Add(m_Banner).Node.SetActive(false);
        m_ClickerController.NoAdsButtonParent.Add(m_Button).Node.SetActive(false);
        m_EventManager.Subscribe<NoAdsButtonClickSignal>(this, () => m_Window.Open());
        m_EventManager.Subscribe<NoAdsBuySignal>(this, () => m_Offer?.Buy());
        m_EventManager.Subscribe<InterstitialShowSignal>(this, OnInterstitialShown);
        m_EventManager.Subscribe<CompleteAllQuestsSignal>(this, Show);
        return OperationStatus.Done;
    }

    private long? Cooldown => OfferCooldowns.After(m_Data.ViewedCount, m_Dto.Cooldowns, m_Dto.StartLoopIndex);

    public string? GetDataName(string offerKey) => offerKey == OfferKey ? nameof(NoAdsOfferData) : null;

    public void Activate(Offer offer)
    {
        var price = m_OfferSystem.PriceOf(offer);
        var originalPrice = OriginalPriceOf(offer.Dto);
        m_WindowPresentationController.AddWindow(WindowKey, 2);
        m_Window.Init(price, originalPrice);
        m_Banner.Init(offer.Buy, price);
        m_Banner.SetOriginalPrice(originalPrice);
        m_Offer = offer;
        Show();
    }

    /// <summary>Empty where the price was never another, or where all is free.</summary>
    private string OriginalPriceOf(OfferDto offer) =>
        offer.OriginalCost != offer.Cost
            && m_ProductsController.InStore(offer.InappDto!.Id) is not { Price: <= 0 }
            && m_MoneyRefsController.GetOfferRefDto(offer.OriginalCost).Object is { } before
                ? TranslationManager.Format("noads/before", "offers_inapp_localization", before.En) : "";

    /// <summary>An offer that was withdrawn does not come again.</summary>
    public void Deactivate(Offer offer)
    {
        offer.Data.Status = OfferStatus.Wasted;
        m_Window.Close();
        m_Offer = null;
        Show();
    }

    public void OnPurchased(Offer offer) => offer.Data.Status = OfferStatus.Bought;

    private void Show()
    {
        m_Banner.Node.SetActive(m_Offer != null);
        // The beginner's tasks stand there first.
        m_Button.Node.SetActive(m_Offer != null && (!m_QuestsController.IsActive || m_QuestsController.RewardReceived));
    }

    // ---- its popup

    public void OnFocus(bool hasFocus) => m_HasFocus = hasFocus;

    /// <summary>Time before the first popup counts only while the player is there.</summary>
    public void Update()
    {
        if (m_Offer != null && m_HasFocus && m_Data.TimeToFirstShow > 0) m_Data.TimeToFirstShow -= (float)Runtime.FrameTime;
    }

    private void OnInterstitialShown()
    {
        if (m_Offer == null) return;
        var now = TimeMaster.UnixNow;
        var left = m_Data.TimeToFirstShow > 0 ? (long)Math.Ceiling(m_Data.TimeToFirstShow) : m_Data.NextShowDate - now;
        if (left > 0)
        {
            Log.Info(null, $"Time to show No Ads Offer = {left} s.");
            return;
        }
        m_Data.ViewedCount++;
        if (Cooldown is not { } pause) return;
        m_Data.NextShowDate = now + pause;
        m_Window.OpenUnasked();
    }
}
