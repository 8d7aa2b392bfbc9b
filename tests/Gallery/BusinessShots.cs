using App.Core.Businesses;
using App.Core.Currency;
using Driver;

namespace Gallery;

/// The businesses tab and its windows.
public static class BusinessShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("businesses-none", game => game.Tap("BusinessesToggle")),
        Shot.Played("businesses", game => { Open(game); game.Pass(1); }),
        Shot.Played("business-categories", game => { Open(game); game.Tap("Create"); game.Pass(1); }),
        Shot.Played("business-types", game => { Open(game); game.Tap("Create"); game.Pass(1); game.Tap("Textile"); game.Pass(1); }),
        Shot.Played("business-create", game => { Open(game); game.Tap("Create"); game.Pass(1); game.Tap("Catering"); game.Pass(1); game.Tap("big_catering"); game.Pass(1); }),
        Shot.Played("business-window", game => { Open(game); OpenOne(game); }),
        Shot.Played("business-upgrading", game => { Open(game); OpenOne(game); game.Tap("Upgrade"); game.Pass(5); }),
        Shot.Played("business-info", game => { Open(game); OpenOne(game); game.Tap("Info"); game.Pass(1); }),
        Shot.Played("business-sell", game => { Open(game); OpenOne(game); game.Tap("Info"); game.Pass(1); game.Tap("Sell"); game.Pass(1); }),
        Shot.Played("business-rename", game => { Open(game); OpenOne(game); game.Tap("Info"); game.Pass(1); game.Tap("Rename"); game.Pass(1); }),
    ];

    private static void Open(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(20_000_000);
        Buy(game, "small_textile", "Silk & Thread");
        Buy(game, "small_catering", "Blue Cup");
        game.Tap("BusinessesToggle");
        game.Pass(0.5);
    }

    /// With its explanation, which comes once, put away.
    private static void OpenOne(GameDriver game)
    {
        game.Tap("Silk & Thread");
        game.Pass(1);
        game.Tap("CloseButton");
        game.Pass(1);
    }

    private static void Buy(GameDriver game, string type, string name) =>
        Common.EventManager.EventManagerWithContextClean.Trigger<CompleteCreateBusinessSignal, CreateBusinessInfo>(
            new CreateBusinessInfo(name, game.Get<BusinessesController>().GetBusinessDto(type)!));
}
