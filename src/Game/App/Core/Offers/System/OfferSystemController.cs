using App.Core.Cards;
using App.Core.Clicker.Controller;
using App.Core.Items;
using App.Core.RewardSystem;
using App.Core.SecondNotifier;
using App.Core.Shop;
using Common.Purchaser;
using Common.ZemtarLiveOps.OfferSystem;
using Utils.Timer;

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
    private MainOfferPriorityService m_Rotation = null!;
    private bool m_IsUpdating, m_HasChanged;

    /// <summary>Those that may run. What was bought of the others is delivered and given back all the same.</summary>
    public IEnumerable<Offer> Offers => m_Offers.Where(offer => offer.Dto.IsEnabled);

    public bool ComesWithItsTrigger(Offer offer) => m_Rotation.ComesWithItsTrigger(offer);

    /// <summary>The level of the clicker that brings it; 0 when it waits for something else.</summary>
    public int ClickerLevelOf(string offer)
    {
        var prefix = string.Format(ClickerController.ClickerLevelTrigger, "");
        var trigger = m_Offers.Find(one => one.Key == offer)?.Dto.OperandDto?.Key ?? "";
        return trigger.StartsWith(prefix, StringComparison.Ordinal) && int.TryParse(trigger[prefix.Length..], out var level) ? level : 0;
    }

    public OfferGoods GoodsOf(Offer offer) => new(offer.Dto, m_TransportController, m_CollectionsController, m_CardManager);
    /// <summary>The store's own text; while the store cannot be asked, the offer's price reference.</summary>
    public string PriceOf(Offer offer) => m_ProductsController.GetProductPrice(offer.Dto.InappDto!.Id, offer.Dto.Cost);

    // ---- start

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<OffersData>();
        m_Triggers = new TriggerController(m_Data.Triggers);
        m_EventManager.Subscribe<AddOfferTriggerSignal, string>(this, trigger =>
        {
            if (!m_Triggers.AddTrigger(trigger)) return;
            m_Rotation.OnTrigger(trigger, TimeMaster.UnixNow);
            UpdateOffers();
        });
        m_EventManager.Subscribe<RemoveOfferTriggerSignal, string>(this, trigger => { if (m_Triggers.RemoveTrigger(trigger)) UpdateOffers(); });
        m_EventManager.Subscribe<UpdateOffersSignal>(this, UpdateOffers);
        if (m_ConfigLoader.LoadLiveOpsConfig<OffersDto>("OffersConfig", out var dto, offers => offers.Offers != null)) Read(dto.Offers!);
        m_Rotation = new MainOfferPriorityService(m_Data, Offers.Where(offer => offer.TakesTurns));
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
            else
            {
                if (!entry.IsEnabled) Log.Info(null, $"offer with key [{entry.InappDto.Id}] is disabled.");
                if (!m_Data.Offers.TryGetValue(entry.OfferId, out var data)) m_Data.Offers[entry.OfferId] = data = new OfferData();
                // What no other feature owns is a special offer.
                var controller = m_Controllers.OrderBy(controller => controller is IPriorityOfferController).First(controller => controller.Owns(entry));
                m_Offers.Add(new Offer(entry, data, controller, Buy));
            }
        }
    }

    public OperationStatus PostInit()
    {
        RestoreOffers();
        UpdateOffers();
        m_Purchaser.OnRestorePurchases += RestoreOffers;
        m_EventManager.Subscribe<SecondPassedSignal>(this, EverySecond);
        return OperationStatus.Done;
    }

    protected override void OnDestroyed() => m_Purchaser.OnRestorePurchases -= RestoreOffers;

    // ---- when they come and go

    /// <summary>One offer may change whether another's rule holds: all are gone through until nothing changes any more.</summary>
    public void UpdateOffers()
    {
        m_HasChanged = true;
        if (m_IsUpdating) return;
        m_IsUpdating = true;
        for (var i = 0; m_HasChanged && i < 10; i++)
        {
            m_HasChanged = false;
            m_Rotation.Update(TimeMaster.UnixNow);
            // What ends makes room for what begins.
            foreach (var offer in Offers.OrderByDescending(offer => offer.IsShown).ToArray()) UpdateOffer(offer, TimeMaster.UnixNow);
        }
        m_IsUpdating = false;
    }

    private void UpdateOffer(Offer offer, long now)
    {
        if (offer.Data.Status is OfferStatus.Bought or OfferStatus.Denied) return;
        if (offer.TakesTurns)
        {
            var isItsTurn = m_Rotation.IsTurnOf(offer, now);
            // After a long time away it may be this offer's next turn already.
            if (offer.IsActive && (!isItsTurn || offer.Ends && now >= offer.Data.EndDate)) End(offer, OfferStatus.Wasted);
            if (!isItsTurn) return;
        }
        else if (offer.Data.Status == OfferStatus.Wasted) return;
        else if (offer.Ends && offer.IsActive && now >= offer.Data.EndDate)
        {
            End(offer, OfferStatus.Wasted);
            return;
        }

        // No level is ever lost: what came with one stays, also where it would come later by now.
        if (!m_Triggers.CheckOperands(offer.Dto.OperandDto) && !(offer.IsActive && ClickerLevelOf(offer.Key) > 0))
        {
            if (offer.IsActive) End(offer, OfferStatus.InActive);
        }
        else if (!offer.IsShown) Begin(offer, now);
    }

    private void Begin(Offer offer, long now)
    {
        if (offer.TakesTurns)
        {
            m_Rotation.Begin(now);
            offer.Data.EndDate = m_Rotation.Start + offer.Dto.Duration;
        }
        // An offer that was interrupted goes on.
        else if (offer.Controller is IDurationOfferController controller && offer.Data.EndDate <= now)
            offer.Data.EndDate = controller.GetDurationEnd(offer, now);
        if (!offer.IsActive || offer.Data.IsPopupWaiting) offer.Data.CooldownEnd = 0;
        (offer.Data.Status, offer.IsShown) = (OfferStatus.Active, true);
        offer.Controller.Activate(offer);
        Log.Info(null, $"OfferSystemController: offer activated - {offer.Key}");
    }

    private void End(Offer offer, int status)
    {
        offer.Data.Status = status;
        if (!offer.IsShown) return;
        offer.IsShown = false;
        offer.Controller.Deactivate(offer);
        Log.Info(null, $"OfferSystemController: offer deactivated - {offer.Key}");
    }

    private void EverySecond()
    {
        UpdateOffers();
        var now = TimeMaster.UnixNow;
        foreach (var offer in m_Offers.Where(offer => offer.IsShown).ToArray())
        {
            if (offer.Ends) ((IDurationOfferController)offer.Controller).OnDurationTimerTick(offer, TimeText.Of(offer.Data.EndDate - now));
            if (offer.Controller is not ICooldownOfferController controller) continue;
            if (now < offer.Data.CooldownEnd || !controller.OnCooldownComplete(offer)) continue;
            offer.Data.CooldownEnd = now + controller.GetCooldown(offer);
            offer.Data.TimesShown++;
        }
    }

    // ---- buying

    private void Buy(Offer offer)
    {
        if (!offer.IsShown) return;
        // When the game is closed during the payment, all rewards come at the next start.
        m_Data.BeingBought = offer.Key;
        m_DataManager.SaveByExit();
        m_ShopController.Buy(offer.Dto.InappDto!.Id, offer.Dto.Rewards!, () =>
        {
            Complete(offer, isRestored: false);
            (offer.Controller as IRestoreOfferController)?.Celebrate(offer);
        });
    }

    public bool TryGrant(InappKey product)
    {
        if (m_Offers.Find(offer => offer.Dto.InappDto!.Id == product.ID) is not { } offer) return false;
        // A store may deliver twice.
        if (m_Triggers.HasTrigger(offer.Key + BoughtSuffix)) return true;
        m_RewardResolver.Collect(offer.Dto.Rewards!);
        Complete(offer, isRestored: false);
        return true;
    }

    private void Complete(Offer offer, bool isRestored)
    {
        End(offer, OfferStatus.Bought);
        if (offer.TakesTurns) m_Rotation.OnBought(offer, TimeMaster.UnixNow, isRestored);
        (offer.Controller as IRestoreOfferController)?.OnPurchased(offer);
        m_Triggers.AddTrigger(offer.Key + BoughtSuffix);
        m_Data.BeingBought = "";
        m_DataManager.SaveByExit();
        UpdateOffers();
    }

    /// <summary>Only what can be had once has a receipt. What the game remembers itself is not granted again.</summary>
    private void RestoreOffers()
    {
        foreach (var offer in m_Offers.ToArray())
        {
            if (offer.Controller is not IRestoreOfferController
                || offer.IsBought
                || m_Triggers.HasTrigger(offer.Key + BoughtSuffix)
                || !m_Purchaser.IsInitialized
                || !m_Purchaser.WasBought(new InappKey(offer.Dto.InappDto!.Id, offer.Dto.InappDto.Type))) continue;
            Restore(offer);
        }
    }

    private void Restore(Offer offer)
    {
        var isNew = m_Data.BeingBought == offer.Key;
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
