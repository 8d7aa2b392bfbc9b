namespace App.Core.Cards;

public sealed class CardStateResolver(CardsData data)
{
    public string GetState(ICard card)
    {
        if (!data.Cards.TryGetValue(card.GetID(), out var saved) || saved.IsHidden) return CardStates.Hidden;
        if (card is OfferCardDecorator && !saved.IsPurchased) return CardStates.AvailableForPurchase;
        if (saved.IsAvailable) return card.GetID() == data.CurrentCard ? CardStates.IsMain : CardStates.Available;
        return CardStates.Locked;
    }
}
