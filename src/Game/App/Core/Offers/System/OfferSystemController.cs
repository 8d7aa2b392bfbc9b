using App.Core.Cards;
using App.Core.Clicker.Controller;
using App.Core.Items;
using App.Core.RewardSystem;
using App.Core.SecondNotifier;
using App.Core.Shop;
using Common.Purchaser;
using Common.Purchaser.Signal;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// <summary>Tells others how an offer stands.</summary>
public interface IOffersStatusesContainer
{
    /// <summary>One of `OfferStatus`. False when there is no such offer.</summary>
    bool GetStatus(string offerKey, out int status);
}

/// <summary>Gives a developer an offer without the store.</summary>
public interface ICheatOfferSystemFacade
{
    /// <summary>False when there is no such offer, or none that the store could sell.</summary>
    bool ForceRestore(string offerKey);
}

/// <summary>
/// Decides when each offer comes and goes, sells it, and gives back what the store knows as bought. How it looks is its feature's own matter.
/// </summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 995)]
public sealed class OfferSystemController : Component, IControlEntity, ILeftOverReceiver, IOffersStatusesContainer, ICheatOfferSystemFacade
{
    private const string BoughtSuffix = "_bought";
    private static readonly string s_levelTrigger = string.Format(ClickerController.ClickerLevelTrigger, "");

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private Purchaser m_Purchaser = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private ProductsController m_ProductsController = null!;
    [Inject] private RewardResolver m_RewardResolver = null!;
    [Inject] private TransportController m_TransportController = null!;
    [Inject] private CollectionsController m_CollectionsController = null!;
    [Inject] private ICardManager m_CardManager = null!;
    [Inject] private List<IOfferController> m_Controllers = null!;

    private readonly List<Offer> m_Offers = [];
    private OffersData m_Data = null!;
    private TriggerController m_Triggers = null!;
    private TriggersChecker m_Rules = null!;
    private MainOfferPriorityService m_Rotation = null!;
    private bool m_IsUpdating;

    /// <summary>Offers that may run. What was bought of the others is delivered and given back all the same.</summary>
    public IEnumerable<Offer> Offers => m_Offers.Where(offer => offer.Dto.IsEnabled);

    /// <summary>Whether the shop has places for businesses now.</summary>
    public bool SellsPlaces => Offers.Any(offer => offer is { IsShown: true, IsActive: true } && HasPlaces(offer));
    /// <summary>Whether it gets some on a level that the player has not reached.</summary>
    public bool WillSellPlaces => Offers.Any(offer => !offer.IsBought && HasPlaces(offer)
        && offer.Dto.OperandDto is { } rule && rule.Key.StartsWith(s_levelTrigger, StringComparison.Ordinal) && !m_Triggers.HasTrigger(rule.Key));

    private static bool HasPlaces(Offer offer) => new ExpansionRewardConvertor().GetReward(offer.Dto.Rewards!).IsExist;

    public OfferGoods GoodsOf(Offer offer) => new(offer.Dto, m_TransportController, m_CollectionsController, m_CardManager);

    /// <summary>The store's own text; while the store cannot be asked, the offer's price reference.</summary>
    public string PriceOf(Offer offer) => m_ProductsController.GetProductPrice(offer.GetProductId(), offer.Dto.Cost);

    // ---- start

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<OffersData>();
        m_Triggers = new TriggerController(new OfferDataController(m_Data.Triggers), m_EventManager);
        m_Rules = new TriggersChecker(m_Triggers);
        if (m_ConfigLoader.LoadLiveOpsConfig<OffersDto>("OffersConfig", out var dto, offers => offers.Offers != null)) Read(dto.Offers!);
        m_Rotation = new MainOfferPriorityService(m_Data, Offers.Where(offer => offer.TakesTurns));
        UpdateOffers();
        m_EventManager.Subscribe<UpdateOffersSignal>(this, UpdateOffers);
        m_EventManager.Subscribe<SecondPassedSignal>(this, EverySecond);
        m_EventManager.Subscribe<OnRestorePurchasesSuccessSignal>(this, RestoreOffers);
        RestoreOffers();
        return OperationStatus.Done;
    }

    /// <summary>A broken entry is named and left out; the others go on.</summary>
    private void Read(IEnumerable<OfferDto> entries)
    {
        foreach (var entry in entries)
        {
            if (entry is not { OfferId.Length: > 0, InappDto: not null, Rewards: { } rewards }
                || rewards.Any(reward => reward is not { Item: not null, Info: not null }))
                Log.Error(null, $"offer [{entry?.OfferId}] cannot be read");
            else if (m_Offers.Exists(offer => offer.Key == entry.OfferId))
                Log.Error(null, $"u already add offer with key={entry.InappDto.Id}. I've ignored it. Check ur config");
            else if (m_Controllers.Find(controller => controller.GetDataName(entry.OfferId) != null) is { } controller)
            {
                if (!entry.IsEnabled) Log.Info(null, $"offer with key [{entry.InappDto.Id}] is disabled.");
                var data = (IOfferData)m_DataManager.GetData(controller.GetDataName(entry.OfferId)!).Object!;
                m_Data.MoveTo(data, entry.OfferId);
                m_Offers.Add(new Offer(entry, data, controller, Buy));
                controller.PreInitialize(m_Offers[^1]);
            }
        }
    }

    // ---- when they come and go

    /// <summary>Goes through all offers once. What one changes by its coming or going counts for those before it a second later.</summary>
    public void UpdateOffers()
    {
        if (m_IsUpdating) return;
        m_IsUpdating = true;
        try
        {
            foreach (var offer in Offers) UpdateOffer(offer);
        }
        finally
        {
            m_IsUpdating = false;
        }
    }

    private void UpdateOffer(Offer offer)
    {
        var now = OfferTime.Now;
        if (offer.Data.Status is OfferStatus.Bought or OfferStatus.Denied || offer.Data.Status == OfferStatus.Wasted && !offer.TakesTurns) return;
        if (offer.TakesTurns && !m_Rotation.IsTurnOf(offer, now)) return;
        if (offer.IsActive && offer.Timed is { OfferEndDate: > 0 and var end } && now >= end) CompleteDuration(offer, now);
        else if (!m_Rules.CheckOperands(offer.Dto.OperandDto)) DeactivateOffer(offer);
        else if (!offer.IsShown || !offer.IsActive) ActivateOffer(offer, now);
    }

    private void ActivateOffer(Offer offer, long now)
    {
        if (offer.Timed is { } data)
        {
            StartDurationTimer(offer, data, now);
            // What has no time left does not even appear.
            if (now >= data.OfferEndDate)
            {
                CompleteDuration(offer, now);
                return;
            }
        }
        if (offer.Data is ICooldownOfferData) Log.Info(null, $"MainOfferCooldownService: cooldown timer started - {offer.Key}");
        (offer.Data.Status, offer.IsShown) = (OfferStatus.Active, true);
        offer.Controller.Activate(offer);
        Log.Info(null, $"OfferSystemController: offer activated - {offer.Key}");
    }

    /// <summary>What was interrupted goes on.</summary>
    private void StartDurationTimer(Offer offer, IDurationOfferData data, long now)
    {
        if (now >= data.OfferEndDate)
            data.OfferEndDate = offer.TakesTurns
                ? m_Rotation.GetDurationEnd(offer, now)
                : ((IDurationOfferController)offer.Controller).GetDurationEnd(offer, now);
        if (offer.TakesTurns) m_Rotation.UpdatePriorityInfo(offer, data.OfferEndDate);
        Log.Info(null, $"MainOfferDurationService: duration timer started - {offer.Key}");
    }

    /// <summary>The status stays; the feature may set another one.</summary>
    private void DeactivateOffer(Offer offer)
    {
        if (!offer.IsShown) return;
        offer.IsShown = false;
        if (offer.Data is ICooldownOfferData data) data.PopupCooldownEndDate = 0;
        offer.Controller.Deactivate(offer);
        Log.Info(null, $"OfferSystemController: offer deactivated - {offer.Key})");
    }

    private void CompleteDuration(Offer offer, long now)
    {
        if (offer.TakesTurns) m_Rotation.SetNextOffer(offer, now);
        offer.Data.Status = OfferStatus.Wasted;
        DeactivateOffer(offer);
        ((IDurationOfferController)offer.Controller).OnDurationComplete(offer);
        Log.Info(null, $"MainOfferCooldownService: duration timer completed - {offer.Key}");
    }

    private void EverySecond()
    {
        UpdateOffers();
        var now = OfferTime.Now;
        foreach (var offer in Offers.Where(offer => offer.IsShown))
        {
            if (offer.Timed is { } duration)
                ((IDurationOfferController)offer.Controller).OnDurationTimerTick(
                    offer, TimeExtensions.ShortTimeFormat(Math.Max(0, duration.OfferEndDate - now) / TimeSpan.TicksPerSecond));
            if (!offer.IsActive || offer.Data is not ICooldownOfferData cooldown || now < cooldown.PopupCooldownEndDate) continue;
            var controller = (ICooldownOfferController)offer.Controller;
            if (!controller.OnCooldownComplete(offer)) continue;
            cooldown.PopupCooldownEndDate = OfferTime.After(now, controller.GetCooldown(offer));
            Log.Info(null, $"MainOfferCooldownService: cooldown timer completed - {offer.Key}");
        }
    }

    // ---- buying

    private void Buy(Offer offer)
    {
        if (offer.IsBought || m_Purchaser.IsBusy) return;
        // When the game is closed during the payment, all rewards come at the next start.
        if (!m_Data.BeingBought.Contains(offer.Key)) m_Data.BeingBought.Add(offer.Key);
        m_DataManager.SaveByExit();
        // Without that note only a part would come. The player is told that nothing can be saved.
        if (!m_DataManager.IsSaved) return;
        m_ShopController.Buy(offer.GetProductId(), offer.Dto.Rewards!, () =>
        {
            Complete(offer, isRestored: false);
            (offer.Controller as IRestoreOfferController)?.Celebrate(offer);
        });
    }

    public bool TryGrant(InappKey product)
    {
        if (m_Offers.Find(offer => offer.GetProductId() == product.ID) is not { } offer) return false;
        // A store may deliver twice.
        if (m_Triggers.HasTrigger(offer.Key + BoughtSuffix)) return true;
        m_RewardResolver.Collect(offer.Dto.Rewards!);
        Complete(offer, isRestored: false);
        return true;
    }

    private void Complete(Offer offer, bool isRestored)
    {
        offer.Data.Status = OfferStatus.Bought;
        DeactivateOffer(offer);
        if (offer.TakesTurns) m_Rotation.Remove(offer, OfferTime.Now, isRestored);
        m_Data.BeingBought.Remove(offer.Key);
        m_Triggers.AddTriggerAndProduceUpdateEvent(offer.Key + BoughtSuffix);
        (offer.Controller as IRestoreOfferController)?.OnPurchased(offer);
        m_DataManager.SaveByExit();
    }

    /// <summary>Receipts are kept for what can be had once. What the game remembers itself is not granted again.</summary>
    private void RestoreOffers()
    {
        foreach (var offer in m_Offers.Where(offer => offer.Controller is IRestoreOfferController && !offer.IsBought))
            if (m_Triggers.HasTrigger(offer.Key + BoughtSuffix)
                // Who took it and then started over has it again, although no receipt tells of it.
                ? ChoiceOffers.Owns(offer.Key) && offer.Data.Status == OfferStatus.InActive
                : m_Purchaser.IsInitialized && m_Purchaser.WasBought(offer.GetInAppKey())) Restore(offer);
    }

    private void Restore(Offer offer)
    {
        GoodsOf(offer).ConfigureRewards(() => { });
        var isNew = m_Data.BeingBought.Contains(offer.Key);
        if (isNew) m_RewardResolver.Collect(offer.Dto.Rewards!);
        else m_RewardResolver.Restore(offer.Dto.Rewards!);
        Complete(offer, isRestored: !isNew);
    }

    public bool GetStatus(string offerKey, out int status)
    {
        var offer = m_Offers.Find(offer => offer.Key == offerKey);
        status = offer?.Data.Status ?? OfferStatus.InActive;
        return offer != null;
    }

    public bool ForceRestore(string offerKey)
    {
        if (m_Offers.Find(offer => offer.Key == offerKey) is not { Controller: IRestoreOfferController } offer) return false;
        Restore(offer);
        return true;
    }
}
