using App.Core.Cards;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;

namespace Gallery;

/// The profile and the bank cards.
public static class ProfileShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("profile-new", Open),
        Shot.Played("profile", game =>
        {
            Live(game);
            InvestmentShots.OpenStocks(game);
            InvestmentShots.OpenCrypto(game);
            EstateShots.Furnish(game);
            ItemShots.Own(game);
            var money = game.Get<SoftCurrencyController>();
            money.Spend(money.Value - 1_842_035_075);
            Open(game);
            game.Walk("Rename");
            game.Type("Ada Norling");
            game.Press(Engine.Key.Enter);
            game.Pass(1);
        }),
        Shot.Played("cards", game => { Live(game); ShowOffered(game, 11); Open(game); game.Tap("MainCard"); game.Pass(1); }),
        Shot.Played("cards-name", game => { Open(game); game.Tap("Rename"); game.Pass(1); }),
        Shot.Played("card-of-an-offer", game => { Win(game, 13); Open(game); }),
    ];

    private static void Open(GameDriver game)
    {
        game.Walk("ProfileToggle");
    }

    private static void Live(GameDriver game)
    {
        BusinessShots.Grow(game);
        game.Get<SoftCurrencyController>().Add(30_000_000);
        game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        var cards = game.Get<ICardManager>();
        for (var i = 0; i < 5; i++) EventManagerWithContextClean.Trigger<RewardCardButtonSignal, ICard>(cards.GetCardById(i < 3 ? 8 : 9).Object!);
        EventManagerWithContextClean.Trigger<UseCardAsMainSignal, ICard>(cards.GetCardById(1).Object!);
        game.Pass(6);
    }

    private static void ShowOffered(GameDriver game, int id)
    {
        var cards = game.Get<ICardManager>();
        var card = cards.GetCardById(id).Object!;
        card.GetCardData().IsHidden = false;
        ((OfferCardView)card.GetCardView()!).UpdateTimer(Utils.TimeText.Of(83_648));
        cards.UpdateCardViews();
    }

    private static void Win(GameDriver game, int id)
    {
        EventManagerWithContextClean.Trigger<UnlockCardSignal, int>(id);
        EventManagerWithContextClean.Trigger<UseCardAsMainSignal, ICard>(game.Get<ICardManager>().GetCardById(id).Object!);
    }
}
