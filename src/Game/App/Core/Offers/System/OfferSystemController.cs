using App.Core.RewardSystem;
using App.Core.Shop;
using Common.ApplicationQuit.Signals;
using Common.Platform;
using Common.Purchaser;
using Common.Purchaser.Signal;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// Takes an offer that the store paid out late.
public interface IOfferDelivery
{
    /// False when it is no offer.
    bool TryGrantOffer(InappKey product);
}

/// Tells how far an offer is.
public interface IOffersStatusesContainer
{
    bool GetStatus(string offerKey, out int status);
}

/// Gives a developer an offer without the store.
public interface ICheatOfferSystemFacade
{
    bool ForceRestore(string offerKey);
}

/// Runs all offers: when each is shown and for how long, and how it is bought.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 995)]
public sealed class OfferSystemController : Component, IControlEntity, IOfferDelivery, IOffersStatusesContainer, ICheatOfferSystemFacade
{
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private Purchaser m_Purchaser = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private RewardResolver m_RewardResolver = null!;
    [Inject] private List<IOfferController> m_OfferControllers = null!;

    private readonly Dictionary<string, OfferDto> m_Entries = [];
    /// Those that have an entry.
    private readonly Dictionary<string, IOfferController> m_Offers = [];
    private OffersData m_Data = null!;
    private TriggerController m_Triggers = null!;
    private TriggersChecker m_Checker = null!;
    private MainOfferDurationService m_Duration = null!;
    private MainOfferCooldownService m_Cooldown = null!;
    private MainOfferPriorityService m_Priority = null!;

    // ---- start

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<OffersData>();
        m_Triggers = new TriggerController(m_Data, m_EventManager);
        m_Triggers.Listen();
        m_Checker = new TriggersChecker(m_Triggers);
        m_Duration = new MainOfferDurationService(OnDurationComplete);
        m_Cooldown = new MainOfferCooldownService(OnCooldownComplete);
        m_Priority = new MainOfferPriorityService(m_Data, UpdateOffers);
        if (!m_ConfigLoader.LoadLiveOpsConfig<OffersDto>("OffersConfig", out var config)) return OperationStatus.Done;

        ReadEntries(config.Offers ?? []);
        foreach (var offer in m_OfferControllers) Prepare(offer);
        m_Priority.ChooseFirst();
        UpdateOffers();
        m_EventManager.Subscribe<UpdateOffersSignal>(this, UpdateOffers);
        m_EventManager.Subscribe<GetFocusSignal>(this, OnGetFocus);
        m_EventManager.Subscribe<OnRestorePurchasesSuccessSignal>(this, RestoreOffers);
        RestoreOffers();
        return OperationStatus.Done;
    }

    /// One that cannot be used takes nothing away from the others.
    private void ReadEntries(OfferDto?[] entries)
    {
        foreach (var entry in entries)
            if (entry is not { OfferId: { } id, InappDto: { } product }) Log.Error(null, $"an offer without an id or a product: {entry?.OfferId}");
            else if (!m_Entries.TryAdd(id, entry)) Log.Error(null, $"u already add offer with key={product.Id}. I've ignored it. Check ur config");
            else if (!entry.IsEnabled) Log.Info(null, $"offer with key [{product.Id}] is disabled.");
    }

    private void Prepare(IOfferController offer)
    {
        var key = offer.Key();
        if (!m_Entries.TryGetValue(key, out var entry)) Log.Error(null, $"offer with key {key} has not mapped by controller. I've skipped it but it's serious problem!");
        else if (m_DataManager.GetData(offer.GetDataName()) is not { IsExist: true, Object: var data }) Log.Error(null, $"[{nameof(OfferSystemController)}] Error with data");
        else if (!m_Offers.TryAdd(key, offer)) Log.Error(null, $"I've already added controller with key={key}. I've ignored it, check ur controllers");
        else
        {
            offer.PreInitialize(data, entry, m_Triggers);
            if (entry.IsEnabled && offer.GetStatus() != OfferStatus.Bought) m_Priority.AddPriorityOfferController(offer);
        }
    }

    private void OnGetFocus()
    {
        m_Duration.OnGetFocus();
        m_Cooldown.OnGetFocus();
        m_Priority.OnGetFocus();
        UpdateOffers();
    }

    // ---- which offers run

    private void UpdateOffers()
    {
        foreach (var (key, offer) in m_Offers)
            if (m_Entries[key] is { IsEnabled: true } entry) UpdateStatus(offer, entry);
    }

    private void UpdateStatus(IOfferController offer, OfferDto entry)
    {
        var status = offer.GetStatus();
        if (status is OfferStatus.Denied or OfferStatus.Bought || status == OfferStatus.Wasted && offer is not IPriorityOfferController) return;
        if (offer is IPriorityOfferController rotating && !m_Priority.IsTurnOf(rotating)) return;
        if (offer is IDurationOfferController timed)
        {
            // It would be over before anybody saw it.
            if (timed.GetDuration() < 1) return;
            if (status == OfferStatus.Active && !MainOfferDurationService.IsDurationActive(timed))
            {
                OnDurationComplete(offer);
                return;
            }
        }
        if (entry.OperandDto == null || m_Checker.CheckOperands(entry.OperandDto)) Activate(offer);
        else if (offer.IsActivated) Deactivate(offer);
    }

    private void Activate(IOfferController offer)
    {
        // One that starts may set off an update itself.
        if (offer.IsActivated) return;
        var passed = GetPassedTime(offer);
        if (offer is IPriorityOfferController rotating && passed >= OfferTimer.Ticks(rotating.GetDuration()) && offer.GetStatus() != OfferStatus.Active)
        {
            // The game was closed during its whole turn.
            m_Priority.SetNextOffer();
            UpdateOffers();
            return;
        }
        if (!offer.IsInitialized()) offer.Initialize(Buy);
        m_Duration.StartDurationTimer(offer, passed);
        m_Priority.UpdatePriorityInfo(offer);
        m_Cooldown.StartCooldownTimer(offer);
        offer.Activate();
        offer.SetStatus(OfferStatus.Active);
        Log.Info(null, $"{nameof(OfferSystemController)}: offer activated - {offer.Key()}");
    }

    /// Its time began when its turn came, not when somebody looked.
    private long GetPassedTime(IOfferController offer) => offer switch
    {
        IPriorityOfferController when m_Data.PriorityCooldownEndDate > 0 => OfferTimer.Now - m_Data.PriorityCooldownEndDate,
        IScheduledOfferController scheduled => scheduled.GetPassedTime(),
        _ => 0,
    };

    private void Deactivate(IOfferController offer)
    {
        m_Cooldown.DeactivateOffer(offer);
        offer.Deactivate();
        Log.Info(null, $"{nameof(OfferSystemController)}: offer deactivated - {offer.Key()}");
    }

    private void OnDurationComplete(IOfferController offer)
    {
        if (offer.GetStatus() != OfferStatus.Active) return;
        if (offer is IPriorityOfferController) m_Priority.SetNextOffer();
        offer.SetStatus(OfferStatus.Wasted);
        Deactivate(offer);
        (offer as IDurationOfferController)?.OnDurationComplete();
        UpdateOffers();
    }

    private void OnCooldownComplete(ICooldownOfferController offer)
    {
        if (offer.GetStatus() != OfferStatus.Active) return;
        offer.OnCooldownComplete();
        if (offer.GetCooldown() > 0) m_Cooldown.StartCooldownTimer(offer);
    }

    // ---- buying

    private void Buy(string id, Action completeCallback)
    {
        if (!m_Entries.TryGetValue(id, out var entry)) return;
        // Whoever closes the game while he pays gets everything at the next start.
        m_Data.BeingBought = id;
        m_DataManager.SaveByExit();
        m_ShopController.Buy(entry.InappDto!.Id, entry.Rewards ?? [], () =>
        {
            Finish(id, afterRestore: false);
            completeCallback();
        });
    }

    private void Finish(string key, bool afterRestore)
    {
        m_Data.BeingBought = "";
        if (!m_Offers.TryGetValue(key, out var offer)) return;
        offer.SetStatus(OfferStatus.Bought);
        m_Duration.Stop(offer);
        Deactivate(offer);
        if (offer is IPriorityOfferController rotating) m_Priority.RemovePriorityOfferController(rotating, afterRestore);
    }

    // ---- bought before

    private void RestoreOffers()
    {
        if (!m_Purchaser.IsInitialized) return;
        foreach (var offer in m_Offers.Values.OfType<IRestoreOfferController>().Where(IsToRestore).ToArray()) Restore(offer);
    }

    /// What he bought here is his already: a room for businesses would grow with every start.
    private bool IsToRestore(IRestoreOfferController offer)
    {
        if (offer.GetStatus() == OfferStatus.Bought || m_Triggers.HasTrigger(OfferTriggers.Bought(offer.Key()))) return false;
        var product = m_Entries[offer.Key()].InappDto!;
        var key = new InappKey(product.Id, product.Type);
        return m_Purchaser.GetInappInfo(key).ProductType == ProductType.NonConsumable && m_Purchaser.WasBought(key);
    }

    private void Restore(IRestoreOfferController offer)
    {
        var (key, rewards) = (offer.Key(), m_Entries[offer.Key()].Rewards ?? []);
        if (m_Data.BeingBought == key) m_RewardResolver.Collect(rewards);
        else m_RewardResolver.Restore(rewards);
        Finish(key, afterRestore: true);
        offer.Restore();
    }

    public bool TryGrantOffer(InappKey product)
    {
        var offer = m_Offers.Values.OfType<IRestoreOfferController>().FirstOrDefault(offer => m_Entries[offer.Key()].InappDto is { } sold && sold.Id == product.ID && sold.Type == product.Type);
        if (offer == null) return false;
        // The store repeats itself: what is bought is not on sale again.
        if (m_Triggers.HasTrigger(OfferTriggers.Bought(offer.Key())) && m_Data.BeingBought != offer.Key()) return true;
        m_Data.BeingBought = offer.Key();
        Restore(offer);
        return true;
    }

    // ---- what others ask

    public bool GetStatus(string offerKey, out int status)
    {
        status = m_Offers.GetValueOrDefault(offerKey)?.GetStatus() ?? OfferStatus.InActive;
        return m_Offers.ContainsKey(offerKey);
    }

    public bool ForceRestore(string offerKey)
    {
        if (m_Offers.GetValueOrDefault(offerKey) is not IRestoreOfferController offer) return false;
        Restore(offer);
        return true;
    }
}
