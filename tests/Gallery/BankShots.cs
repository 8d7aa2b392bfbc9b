using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;

namespace Gallery;

/// The bank and its three panels.
public static class BankShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("bank", game => Open(game, 3)),
        Shot.Played("bank-upgrading", game => { Open(game); game.Walk("Upgrade/Button"); game.Pass(30); }),
        Shot.Played("bank-full", game => Open(game, 9)),
        Shot.Played("bank-raided", game => { Open(game); BusinessShots.Raid(game, -5); game.Pass(1); }),
        Shot.Played("bank-rates", game => { Open(game, 3); game.Walk("rates"); }),
        Shot.Played("bank-vault", game => { Open(game, 3); game.Walk("vault"); }),
        Shot.Played("bank-period", game => { Open(game, 3); game.Walk("period"); }),
    ];

    private static void Open(GameDriver game, int levels = 0)
    {
        game.Get<SoftCurrencyController>().Add(600_000_000_00);
        game.BuyBusiness("city_bank", "Honest Ledger");
        var bank = game.Businesses<Bank>()[0];
        for (var i = 0; i < levels; i++)
        {
            game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
            EventManagerWithContextClean.Trigger<StartBankUpgradeSignal, Bank>(bank);
            EventManagerWithContextClean.Trigger<SkipBankUpgradeSignal, Bank>(bank);
        }
        game.Pass(6);
        game.Walk("BusinessesToggle");
        BusinessShots.OpenOne(game, "Honest Ledger");
    }
}
