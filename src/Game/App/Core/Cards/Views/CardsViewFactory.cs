namespace App.Core.Cards;

/// <summary>Makes the view that fits a card, in its part of the list.</summary>
public sealed class CardsViewFactory(AssetLoader assetLoader, Node offerCards, Node simpleCards, CardStateResolver states)
{
    public Result<ICardView> CreateCardView(ICard card, IReadOnlyDictionary<int, int> rewardCountMap)
    {
        switch (card)
        {
            case OfferCardDecorator offered when Make<OfferCardView>(offerCards) is { } view:
                view.Init(offered, states);
                return new(view, true);
            case AdsCardDecorator rewarded when Make<AdsCardView>(simpleCards) is { } view:
                view.Init(rewarded, states, rewardCountMap);
                return new(view, true);
            case ProgressCardDecorator aimed when Make<ProgressCardView>(simpleCards) is { } view:
                view.Init(aimed, states);
                return new(view, true);
            default:
                return new(null, false);
        }
    }

    private T? Make<T>(Node parent) where T : Component => assetLoader.InstantiateSync<T>(typeof(T).Name, parent);
}
