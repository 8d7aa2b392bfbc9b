using App.Core.Cards;
using App.Core.Items;
using App.Core.RewardSystem;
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
    private readonly Func<string, ItemTypeController?> m_CatalogueOf;
    private readonly string[] m_Groups;

    public OfferGoods(OfferDto offer, TransportController transport, CollectionsController collections, ICardManager cards)
    {
        (m_OfferId, m_CardManager) = (offer.OfferId!, cards);
        m_CatalogueOf = group => ItemsConstants.IsTransport(group) ? transport : ItemsConstants.IsCollection(group) ? collections : null;
        var rewards = offer.Rewards!;
        m_Groups = [.. rewards.Select(reward => reward.Info).Where(group => m_CatalogueOf(group) != null).Distinct()];
        Items = [.. rewards.Select(reward => m_CatalogueOf(reward.Info)?.GetItemConfig(reward.Info, reward.Item))
            .Where(item => item is { IsExist: true })
            .Select(item => item!.Value.Object!)];
        if (new CardRewardConvertor().GetReward(rewards) is { IsExist: true } id && cards.GetCardById(id.Object) is { IsExist: true } card)
            RewardCard = card.Object;
        Tickets = new SkipItRewardConvertor().GetReward(rewards).Object;
        Extras = [.. GetExtras(Tickets, new ExpansionRewardConvertor().GetReward(rewards).Object)];
    }

    public IReadOnlyList<ItemConfig> Items { get; }
    public ICard? RewardCard { get; }
    private OfferCardView? RewardCardView => RewardCard?.GetCardView() as OfferCardView;
    public int Tickets { get; }
    /// <summary>Goods that are counted: tickets, places for businesses.</summary>
    public IReadOnlyList<OfferExtra> Extras { get; }
    /// <summary>Whether all pictures have arrived.</summary>
    public bool IsLoaded => Array.TrueForAll(m_Groups, group => m_CatalogueOf(group)!.IsGroupLoaded(group));
    /// <summary>Names of things and card.</summary>
    public IEnumerable<string> Names => Items.Select(item => item.LocalizedItemName).Concat(RewardCard == null ? [] : [RewardCard.GetCardType()]);

    private static IEnumerable<OfferExtra> GetExtras(int tickets, int places)
    {
        const string Texts = "offers_inapp_localization";
        if (tickets > 0) yield return new("ticket", Look.Gold, TranslationManager.Format("offer/tickets", Texts, tickets), $"{tickets}");
        if (places > 0) yield return new("icon_shop_expansion", Look.Teal, TranslationManager.Format("expand/for_business", Texts, places), $"+{places}");
    }

    /// <summary>Things and card are seen from now on among the others, and a tap on them leads to the offer.</summary>
    public void ConfigureRewards(Action showOffer)
    {
        foreach (var item in Items) ConfigureReward(item, showOffer);
        RefreshLists();
        if (RewardCard is not OfferCardDecorator card || RewardCardView is not { } view || card.GetCardData().IsAvailable) return;
        view.AddBuyButtonCallback(showOffer);
        card.GetCardData().IsHidden = false;
        view.SetTimerActive(true);
        m_CardManager.UpdateCardViews();
    }

    /// <summary>A thing belongs to one offer at a time.</summary>
    private void ConfigureReward(ItemConfig item, Action showOffer)
    {
        if (item.Data.IsPurchased || item.Data.IsOfOffer) return;
        (item.Data.OfferType, item.Data.ItemTier, item.Data.IsHidden, item.Data.CustomCallback) = (m_OfferId, m_OfferId, false, showOffer);
        ConfigureItem(item);
    }

    /// <summary>Things that came from the offer keep its look for good.</summary>
    public void ConfigureItems()
    {
        foreach (var item in Items.Where(item => item.Data.OfferType == m_OfferId)) ConfigureItem(item);
    }

    private void ConfigureItem(ItemConfig item)
    {
        var look = OfferItemLook.Of(m_OfferId, item.GroupName);
        item.SetGlowInfo(look.GlowColor);
        item.SetPanelSprite(look.PanelSprite);
        item.OfferCard = look.HasCard ? m_CardManager.GetOfferCardByName(item.Data.ItemTier).Object : null;
        item.SetBackgroundInfo(look.BackgroundSpriteKey is { } key ? AssetCatalog.Picture(key) : null, item.BackgroundColor);
    }

    private void RefreshLists() => Array.ForEach(m_Groups, group => m_CatalogueOf(group)!.Refresh(group));

    public void UpdateTimer(string timeLeft) => RewardCardView?.UpdateTimer(timeLeft);

    /// <summary>Shows what came; tickets fly to the others.</summary>
    public void Celebrate(Node source)
    {
        OfferArrival.Show(this);
        if (Tickets > 0) Celebration.LargeWithTickets(source);
        else Celebration.Large(source);
    }

    /// <summary>Things that were not taken go with the offer.</summary>
    public void HideUI()
    {
        foreach (var item in Items.Where(item => item.Data.OfferType == m_OfferId))
        {
            item.Data.CustomCallback = null;
            if (!item.Data.IsPurchased) (item.Data.IsHidden, item.Data.OfferType) = (true, null);
        }
        RefreshLists();
        if (RewardCard is not OfferCardDecorator card || card.GetCardData().IsAvailable) return;
        card.GetCardData().Hide();
        m_CardManager.UpdateCardViews();
    }
}

/// <summary>`Text` is "5 tickets", `Count` stands beside the picture.</summary>
public sealed record OfferExtra(string Picture, SKColor Light, string Text, string Count);
