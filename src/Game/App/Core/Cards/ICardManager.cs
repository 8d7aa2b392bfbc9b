namespace App.Core.Cards;

/// What offers and items ask of the cards.
public interface ICardManager
{
    Result<ICard> GetCardById(int cardId);
    Result<ICard> GetOfferCardByName(string offerName);
    void UpdateCardViews();
}

/// Who shows the player's own card.
public interface ICardHolder
{
    MainCardView PlayerCard { get; }
}
