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
    /// <summary>As the player counts, from 1.</summary>
    [JsonProperty("required_clicker_level")] public int RequiredClickerLevel { get; set; }
    /// <summary>In seconds.</summary>
    [JsonProperty("popup_cooldown")] public long PopupCooldown { get; set; }
}

/// <summary>Three offers side by side, and what is left of them as one. Which of them run is decided by their rules.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 993, typeof(ProxyWindowFeaturesController))]
public sealed class MainChoiceOfferController : Component, IControlEntity, IRestoreOfferController, IDurationOfferController, ICooldownOfferController
{
    private const string PopupKey = "ChoiceOfThreePopup", KeyPrefix = "offer_three_", ActiveSuffix = "_active", Texts = "offers_inapp_localization";
    private const string ClickerTrigger = "first_time_choice_offer_trigger", CalendarTrigger = "choice_offer_event_active", EventKey = "ChoiceOfThreeEvent";
    private static readonly string[] s_singles = [KeyPrefix + "s", KeyPrefix + "m", KeyPrefix + "b"];

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private ZemtarCalendarController m_CalendarController = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private OfferSystemController m_OfferSystem = null!;
    [Inject] private ProductsController m_ProductsController = null!;
    [Inject] private MoneyRefsController m_MoneyRefsController = null!;
    [FastWindow(PopupKey)] private ChoiceOfThreeOfferView m_View = null!;

    private readonly SortedDictionary<int, (Offer Offer, OfferGoods Goods)> m_Singles = [];
    private readonly List<Offer> m_Bundles = [];
    private readonly SpecialOfferBanner m_Banner = new();
    private ChoiceOfferDto m_Dto = new();
    private IncomeScreenAwaiterConfig? m_Awaiter;
    /// <summary>Of the event that runs; 0 without one.</summary>
    private long m_EventEnd;

    // ---- when it opens

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<ChoiceOfferDto>("ChoiceOfThreeOfferConfig", out var dto)) m_Dto = dto;
        m_ShopController.OfferModule.ViewTransform.Add(m_Banner).Node.SetActive(false);
        // Offers that still run set theirs again; the others ended while nobody played.
        m_DataManager.GetData<OffersData>().Triggers.RemoveAll(trigger => trigger.StartsWith(KeyPrefix, StringComparison.Ordinal)
            && trigger.EndsWith(ActiveSuffix, StringComparison.Ordinal));
        m_EventManager.Subscribe<CompleteUpgradeClickerSignal, int>(this, CheckLevel);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        if (IsOpenAt(m_ClickerController.Level)) ReadCalendar();
        CheckLevel(m_ClickerController.Level);
        return OperationStatus.Done;
    }

    private bool IsOpenAt(int level) => m_Dto.RequiredClickerLevel > 0 && level + 1 >= m_Dto.RequiredClickerLevel;

    private void CheckLevel(int level)
    {
        if (IsOpenAt(level)) m_EventManager.TriggerEvent<AddOfferTriggerSignal, string>(ClickerTrigger);
    }

    private void ReadCalendar()
    {
        var now = TimeMaster.UnixNow;
        if (m_CalendarController.GetEventByKey(EventKey).Object?.FindAll(one => one.StartTime <= now && now <= one.EndTime) is not { Count: > 0 } running)
        {
            m_EventManager.TriggerEvent<RemoveOfferTriggerSignal, string>(CalendarTrigger);
            return;
        }
        m_EventEnd = running.Max(one => one.EndTime);
        // Offers that passed before the event come once more.
        foreach (var (key, data) in m_DataManager.GetData<OffersData>().Offers)
            if (key.StartsWith(KeyPrefix, StringComparison.Ordinal) && data.Status == OfferStatus.Wasted && data.EndDate <= running.Max(one => one.StartTime))
                data.Status = OfferStatus.InActive;
        m_EventManager.TriggerEvent<AddOfferTriggerSignal, string>(CalendarTrigger);
    }

    // ---- its offers

    public bool Owns(OfferDto offer) => offer.OfferId!.StartsWith(KeyPrefix, StringComparison.Ordinal);
    public long GetCooldown(Offer offer) => m_Dto.PopupCooldown;
    /// <summary>During an event they last as long as it does.</summary>
    public long GetDurationEnd(Offer offer, long now) => m_EventEnd > now ? m_EventEnd : now + offer.Dto.Duration;

    public void Activate(Offer offer)
    {
        if (Array.IndexOf(s_singles, offer.Key) is >= 0 and var place)
        {
            var goods = m_OfferSystem.GoodsOf(offer);
            m_Singles[place] = (offer, goods);
            goods.Show(Open);
            m_EventManager.TriggerEvent<AddOfferTriggerSignal, string>(offer.Key + ActiveSuffix);
        }
        else m_Bundles.Add(offer);
        Refresh();
    }

    public void Deactivate(Offer offer)
    {
        if (Array.IndexOf(s_singles, offer.Key) is >= 0 and var place && m_Singles.Remove(place, out var single))
        {
            single.Goods.Hide();
            m_EventManager.TriggerEvent<RemoveOfferTriggerSignal, string>(offer.Key + ActiveSuffix);
        }
        m_Bundles.Remove(offer);
        Refresh();
    }

    /// <summary>The first of them speaks for all.</summary>
    public bool OnCooldownComplete(Offer offer)
    {
        if (m_Singles.Count == 0 || offer != m_Singles.Values.First().Offer) return true;
        if (!IsLoaded) return false;
        m_Awaiter = new IncomeScreenAwaiterConfig((int)IncomeScreenAwaiters.ChoiceOfThreePopup, PopupKey, showOnlyOnIncomeScreen: true, Fill);
        offer.Data.IsPopupWaiting = true;
        m_ClickerController.IncomeScreenAwaitersManager.TryOpen(m_Awaiter);
        return true;
    }

    public void OnDurationTimerTick(Offer offer, string timeLeft)
    {
        if (m_Singles.Count == 0 || offer != m_Singles.Values.First().Offer) return;
        if (!m_Banner.Node.ActiveSelf) Refresh();
        m_View.UpdateTimer(timeLeft);
        m_Banner.UpdateTimer(timeLeft);
        foreach (var (_, goods) in m_Singles.Values) goods.UpdateTimer(timeLeft);
    }

    public void Celebrate(Offer offer) => OfferGoods.Celebrate(offer.Dto, m_View.Node);

    // ---- what is seen

    private bool IsLoaded => m_Singles.Values.All(single => single.Goods.IsLoaded);
    private void Open() => m_View.Open(Fill);

    private void Refresh()
    {
        m_Banner.Node.SetActive(m_Singles.Count > 0 && IsLoaded);
        if (m_Singles.Count == 0)
        {
            m_Awaiter?.SetFeatureStatus(false);
            m_View.Close();
            m_ShopController.OfferModule.RemoveBanner(PopupKey);
            return;
        }
        if (m_View.IsActive) Fill();
        if (!m_Banner.Node.ActiveSelf) return;
        m_Banner.UpdateBanner("choice/title", m_Singles.Values.Last().Goods, Open,
            TranslationManager.TranslateRaw("choice/see", Texts),
            namesThem: false);
        m_ShopController.OfferModule.AddBanner(PopupKey, m_Banner);
    }

    private void Fill()
    {
        m_View.Show(
            TranslationManager.TranslateRaw("choice/title", Texts),
            [.. m_Singles.Values.Select(single => new ChoiceOption(single.Offer, single.Goods, m_OfferSystem.PriceOf(single.Offer)))],
            m_Bundles.LastOrDefault() is { } bundle ? new(bundle, m_OfferSystem.PriceOf(bundle), GetDefaultPrice(bundle)) : null);
        // Also when the player opened the window: the pause begins anew.
        m_Awaiter?.SetFeatureStatus(false);
        foreach (var (offer, _) in m_Singles.Values) (offer.Data.IsPopupWaiting, offer.Data.CooldownEnd) = (false, TimeMaster.UnixNow + m_Dto.PopupCooldown);
    }

    /// <summary>What the single ones cost together, when that is more; as the bundle says while the store cannot be asked.</summary>
    private string GetDefaultPrice(Offer bundle)
    {
        var all = InStore(bundle);
        var singles = m_Singles.Values.Select(single => InStore(single.Offer)).ToArray();
        if (all != null && !singles.Contains(null))
            return singles.Sum(single => single!.Price) is var sum && sum > all.Price ? m_MoneyRefsController.Format(sum, all.CurrencyCode) : "";
        var (before, now) = (m_MoneyRefsController.GetOfferRefDto(bundle.Dto.Discount).Object, m_MoneyRefsController.GetOfferRefDto(bundle.Dto.Cost).Object);
        return before != null && before.Cost > now?.Cost ? before.En : "";
    }

    private IStoreProduct? InStore(Offer offer) => m_ProductsController.InStore(offer.Dto.InappDto!.Id);
}
