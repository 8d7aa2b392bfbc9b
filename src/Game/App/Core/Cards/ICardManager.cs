namespace App.Core.Cards;

/// <summary>Cards as offers and things see them.</summary>
public interface ICardManager
{
    Result<ICard> GetCardById(int cardId);
    Result<ICard> GetOfferCardByName(string offerName);
    void UpdateCardViews();
}

/// <summary>Shows the player's own card.</summary>
public interface ICardHolder
{
    MainCardView PlayerCard { get; }
}
