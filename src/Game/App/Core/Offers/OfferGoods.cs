using App.Core.Cards;
using App.Core.Items;
using App.Core.RewardSystem.Convertors;
using App.Core.UI;
using Common.ZemtarLiveOps.OfferSystem;
using SkiaSharp;

namespace App.Core.Offers;

/// <summary>
/// What an offer gives, and where the player meets it while it runs: each thing stands among the others of its group, its card among the cards.
/// </summary>
public sealed class OfferGoods
{
    private readonly string m_OfferId;
    private readonly ICardManager m_CardManager;
    private readonly Func<bool> m_IsLoaded;

    public OfferGoods(OfferDto offer, TransportController transport, CollectionsController collections, ICardManager cards)
    {
        (m_OfferId, m_CardManager) = (offer.OfferId!, cards);
        var rewards = offer.Rewards!;
        Items = [.. rewards.Select(reward => ManagerOf(reward)?.GetItemConfig(reward.Info, reward.Item))
            .Where(item => item is { IsExist: true })
            .Select(item => item!.Value.Object!)];
        if (new CardRewardConvertor().GetReward(rewards) is { IsExist: true } id && cards.GetCardById(id.Object) is { IsExist: true } card) Card = card.Object;
        Tickets = new SkipItRewardConvertor().GetReward(rewards).Object;
        Places = new ExpansionRewardConvertor().GetReward(rewards).Object;
        m_IsLoaded = () => rewards.All(reward => ManagerOf(reward)?.IsGroupLoaded(reward.Info) ?? true);

        ItemTypeController? ManagerOf(RewardDto reward) => ItemsConstants.IsTransport(reward.Info)
            ? transport
            : ItemsConstants.IsCollection(reward.Info) ? collections : null;
    }

    public IReadOnlyList<ItemConfig> Items { get; }
    public ICard? Card { get; }
    public int Tickets { get; }
    public int Places { get; }
    /// <summary>All pictures have arrived.</summary>
    public bool IsLoaded => m_IsLoaded();
    /// <summary>Of things and card.</summary>
    public IEnumerable<string> Names => Items.Select(item => item.LocalizedItemName).Concat(Card == null ? [] : [Card.GetCardType()]);
    public string TicketsText => TranslationManager.Format("offer/tickets", "offers_inapp_localization", Tickets);
    /// <summary>What shines behind it.</summary>
    public SKColor Light => (Items.FirstOrDefault()?.Data.ItemSprite ?? Card?.GetSprite()) is DrawingSprite drawing ? drawing.Light : Look.Violet;

    /// <summary>A thing belongs to one offer at a time. A tap on it leads to the offer.</summary>
    public void Show(Action openOffer)
    {
        foreach (var item in Items.Where(item => !item.Data.IsPurchased && !item.Data.IsOfOffer))
        {
            (item.Data.OfferType, item.Data.ItemTier, item.Data.IsHidden, item.Data.CustomCallback) = (m_OfferId, m_OfferId, false, openOffer);
            item.SetGlowInfo(Look.Gold);
            item.SetBackgroundInfo(OfferScene.Behind(this), item.BackgroundColor);
        }
        if (Card is not OfferCardDecorator card || card.GetCardView() is not OfferCardView view || card.GetCardData().IsAvailable) return;
        view.AddBuyButtonCallback(openOffer);
        card.GetCardData().IsHidden = false;
        view.SetTimerActive(true);
        m_CardManager.UpdateCardViews();
    }

    public void UpdateTimer(string timeLeft) => (Card?.GetCardView() as OfferCardView)?.UpdateTimer(timeLeft);

    /// <summary>Tickets fly to the others.</summary>
    public static void Celebrate(OfferDto offer, Node source)
    {
        if (new SkipItRewardConvertor().GetReward(offer.Rewards!).Object > 0) Celebration.LargeWithTickets(source);
        else Celebration.Large(source);
    }

    /// <summary>What was not taken goes with the offer.</summary>
    public void Hide()
    {
        foreach (var item in Items.Where(item => item.Data.OfferType == m_OfferId))
        {
            item.Data.CustomCallback = null;
            if (!item.Data.IsPurchased) (item.Data.IsHidden, item.Data.OfferType) = (true, null);
        }
        if (Card is not OfferCardDecorator card || card.GetCardData().IsAvailable) return;
        card.GetCardData().Hide();
        m_CardManager.UpdateCardViews();
    }
}
