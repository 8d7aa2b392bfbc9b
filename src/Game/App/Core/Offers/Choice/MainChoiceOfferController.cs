using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Controller;
using App.Core.Currency.External;
using App.Core.Shop;
using Common.Platform;
using Common.ZemtarLiveOps;
using Common.ZemtarLiveOps.OfferSystem;
using Core.MoneyRefs;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Offers;

/// <summary>The configuration "ChoiceOfThreeOfferConfig".</summary>
public sealed class ChoiceOfferDto
{
    /// <summary>Level as the player counts it, from 1.</summary>
    [JsonProperty("required_clicker_level")] public int RequiredClickerLevel { get; set; }
    /// <summary>Pause in seconds.</summary>
    [JsonProperty("popup_cooldown")] public long PopupCooldown { get; set; }
}

/// <summary>Three offers side by side, and what is left of them as one. Which of them run is decided by their rules.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 101, typeof(ProxyWindowFeaturesController))]
public sealed class MainChoiceOfferController : Component, IControlEntity, IRestoreOfferController, IDurationOfferController
{
    private const string PopupKey = "ChoiceOfThreePopup", BannerKey = "ChoiceOfThreeBanner", ActiveSuffix = "_active";
    private const string ClickerTrigger = "first_time_choice_offer_trigger", CalendarTrigger = "choice_offer_event_active", EventKey = "ChoiceOfThreeEvent";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private ZemtarCalendarController m_CalendarController = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private OfferSystemController m_OfferSystem = null!;
    [Inject] private ProductsController m_ProductsController = null!;
    [Inject] private MoneyRefsController m_MoneyRefsController = null!;
    [FastPopup(PopupKey, closeOnFadeClick: true, onClosed: nameof(OnPopupClosed))] private ChoiceOfThreeOfferView m_Popup = null!;

    /// <summary>Goods by the offer's key, also of those that do not run.</summary>
    private readonly Dictionary<string, OfferGoods> m_Goods = [];
    /// <summary>Single offers that run, the small one first.</summary>
    private readonly SortedDictionary<int, Offer> m_Singles = [];
    private ChoiceOfThreeBanner m_Banner = null!;
    private MainChoiceOfferData m_Data = null!;
    private ChoiceOfferDto? m_Dto;
    private IncomeScreenAwaiterConfig? m_Awaiter;
    private Offer? m_Bundle;
    private bool m_PopupQueued;

    // ---- when it opens

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<MainChoiceOfferData>();
        m_ConfigLoader.LoadLiveOpsConfig("ChoiceOfThreeOfferConfig", out m_Dto);
        m_Banner = m_AssetLoader.InstantiateSync<ChoiceOfThreeBanner>(BannerKey, m_ShopController.OfferModule.ViewTransform)!;
        m_Banner.Node.SetActive(false);
        m_Banner.Init(ShowOfferWindow, "");
        // Offers that still run set theirs again; the others may have ended while nobody played.
        m_DataManager.GetData<OffersData>().Triggers.RemoveAll(trigger => ChoiceOffers.Singles.Any(single => trigger == single + ActiveSuffix));
        m_EventManager.Subscribe<CompleteUpgradeClickerSignal, int>(this, OnClickerUpgrade);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        OnClickerUpgrade(m_ClickerController.Level);
        if (IsEnough(m_ClickerController.Level)) LoadCalendar();
        return OperationStatus.Done;
    }

    private bool IsEnough(int level) => level + 1 >= m_Dto?.RequiredClickerLevel;

    private void OnClickerUpgrade(int level)
    {
        if (IsEnough(level)) m_EventManager.TriggerEvent<AddOfferTriggerSignal, string>(ClickerTrigger);
    }

    /// <summary>An event gives the offers its own end.</summary>
    private void LoadCalendar()
    {
        var now = TimeMaster.UnixNow;
        var events = m_CalendarController.GetEventByKey(EventKey).Object;
        var running = events?.FindAll(one => one.StartTime <= now && now <= one.EndTime).OrderBy(one => one.EndTime).LastOrDefault();
        foreach (var single in ChoiceOffers.Singles)
        {
            var data = (SingleChoiceOfferData)m_DataManager.GetData(ChoiceOffers.GetDataName(single)!).Object!;
            if (running != null) data.SetCalendarDuration(running.StartTime, running.EndTime - running.StartTime);
            else if (events != null) data.RemoveCalendarDuration();
        }
        if (running != null) m_EventManager.TriggerEvent<AddOfferTriggerSignal, string>(CalendarTrigger);
        else m_EventManager.TriggerEvent<RemoveOfferTriggerSignal, string>(CalendarTrigger);
    }

    // ---- its offers

    public string? GetDataName(string offerKey) => ChoiceOffers.GetDataName(offerKey);

    public void PreInitialize(Offer offer)
    {
        m_Goods[offer.Key] = m_OfferSystem.GoodsOf(offer);
        m_Goods[offer.Key].ConfigureItems();
    }

    public long GetDurationEnd(Offer offer, long now) => offer.Data is SingleChoiceOfferData { IsCalendarDuration: true } data
        ? OfferTime.After(OfferTime.Of(data.EventStartTime), data.CalendarDuration)
        : OfferTime.After(now, offer.Dto.Duration);

    public void Activate(Offer offer)
    {
        if (Array.IndexOf(ChoiceOffers.Singles, offer.Key) is >= 0 and var place)
        {
            m_Singles[place] = offer;
            m_Goods[offer.Key].ConfigureRewards(ShowOfferWindow);
            m_EventManager.TriggerEvent<AddOfferTriggerSignal, string>(offer.Key + ActiveSuffix);
        }
        else m_Bundle = offer;
        UpdateViews();
    }

    public void Deactivate(Offer offer)
    {
        if (Array.IndexOf(ChoiceOffers.Singles, offer.Key) is >= 0 and var place && m_Singles.Remove(place))
        {
            m_Goods[offer.Key].HideUI();
            m_EventManager.TriggerEvent<RemoveOfferTriggerSignal, string>(offer.Key + ActiveSuffix);
        }
        else
        {
            // A bundle that has been seen does not come again.
            offer.Data.Status = OfferStatus.Wasted;
            if (m_Bundle == offer) m_Bundle = null;
        }
        UpdateViews();
    }

    /// <summary>The first single one speaks for all.</summary>
    public void OnDurationTimerTick(Offer offer, string timeLeft)
    {
        if (offer != m_Singles.Values.First()) return;
        if (!m_Banner.Node.ActiveSelf) UpdateViews();
        m_Popup.UpdateTimer(timeLeft);
        m_Banner.UpdateTimer(timeLeft);
        foreach (var single in m_Singles.Values) m_Goods[single.Key].UpdateTimer(timeLeft);
        if (!m_PopupQueued && IsLoaded && (!m_Data.PopupShownAtLeastOnce || m_Data.PopupCooldownEndDate < TimeMaster.UnixNow)) TryOpenPopup();
    }

    /// <summary>Ends an offer: the next run brings its first popup at once.</summary>
    public void OnDurationComplete(Offer offer)
    {
        (offer.Data as SingleChoiceOfferData)?.RemoveCalendarDuration();
        ResetPopupShown();
    }

    public void ResetPopupShown() => m_Data.PopupShownAtLeastOnce = false;

    public void OnPurchased(Offer offer)
    {
        if (!ChoiceOffers.Singles.Contains(offer.Key)) m_Popup.Close();
    }

    public void Celebrate(Offer offer) => m_Goods[offer.Key].Celebrate(m_Popup.Node);

    // ---- what is seen

    private bool IsLoaded => m_Singles.Values.All(single => m_Goods[single.Key].IsLoaded);
    private void ShowOfferWindow() => m_Popup.Open(OnPopupShown);

    private void TryOpenPopup()
    {
        m_PopupQueued = true;
        m_Awaiter = new IncomeScreenAwaiterConfig((int)IncomeScreenAwaiters.ChoiceOfThreePopup, PopupKey, showOnlyOnIncomeScreen: true, OnPopupShown);
        m_ClickerController.IncomeScreenAwaitersManager.TryOpen(m_Awaiter);
    }

    /// <summary>The pause begins anew, also when the player opened the popup himself.</summary>
    private void OnPopupShown()
    {
        UpdateInterface();
        m_Awaiter?.SetFeatureStatus(false);
        m_PopupQueued = false;
        (m_Data.PopupShownAtLeastOnce, m_Data.PopupCooldownEndDate) = (true, TimeMaster.UnixNow + (m_Dto?.PopupCooldown ?? 0));
    }

    private void OnPopupClosed() => m_ClickerController.IncomeScreenAwaitersManager.OnAwaiterClose(PopupKey);

    private void UpdateViews()
    {
        m_Banner.Node.SetActive(m_Singles.Count > 0 && IsLoaded);
        if (m_Singles.Count == 0)
        {
            m_Awaiter?.SetFeatureStatus(false);
            m_PopupQueued = false;
            m_Popup.Close();
            m_ShopController.OfferModule.RemoveBanner(BannerKey);
            return;
        }
        if (m_Popup.IsActive) UpdateInterface();
        if (!m_Banner.Node.ActiveSelf) return;
        m_Banner.UpdateInterface(IconOf(1, 0), IconOf(0, 0), IconOf(2, 0), IconOf(0, 1));
        m_ShopController.OfferModule.AddBanner(BannerKey, m_Banner);
    }

    private Sprite? IconOf(int single, int thing) =>
        m_Goods.GetValueOrDefault(ChoiceOffers.Singles[single])?.Items.ElementAtOrDefault(thing)?.Data.ItemSprite;

    private void UpdateInterface()
    {
        m_Popup.UpdateInterface(m_Singles.Values, GetViewConfig);
        if (m_Bundle == null) m_Popup.HideBuyAllPanel();
        else ShowCompoundOffer(m_Bundle);
    }

    private ChoiceOption GetViewConfig(Offer single) => new(single, m_Goods[single.Key], m_OfferSystem.PriceOf(single));
    private void ShowCompoundOffer(Offer bundle) => m_Popup.ShowBuyAllPanel(m_OfferSystem.PriceOf(bundle), GetDefaultPrice(bundle), bundle.Buy);

    /// <summary>Sum of the single prices, when that is more; while the store cannot be asked, what the bundle says.</summary>
    private string GetDefaultPrice(Offer bundle)
    {
        var all = InStore(bundle);
        var singles = m_Singles.Values.Select(single => InStore(single)).ToArray();
        if (all != null && !singles.Contains(null))
            return singles.Sum(single => single!.Price) is var sum && sum > all.Price ? m_MoneyRefsController.Format(sum, all.CurrencyCode) : "";
        var (before, now) = (m_MoneyRefsController.GetOfferRefDto(bundle.Dto.Discount).Object, m_MoneyRefsController.GetOfferRefDto(bundle.Dto.Cost).Object);
        return before != null && before.Cost > now?.Cost ? before.En : "";
    }

    private IStoreProduct? InStore(Offer offer) => m_ProductsController.InStore(offer.GetProductId());
}
