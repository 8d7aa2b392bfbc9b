using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;

namespace Gallery;

/// <summary>The bank and its three panels.</summary>
public static class BankShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("bank-create", game =>
        {
            game.Get<SoftCurrencyController>().Add(600_000_000_00);
            game.Walk("BusinessesToggle", "Create", "Tiers/Segment 3", "Bank");
        }),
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
        for (var i = 1; i < levels; i++) Upgrade();
        if (levels > 0)
        {
            // He has found rates that pay, and savers filled the vault before it grew.
            EventManagerWithContextClean.Trigger<ApplyBankRatesSignal, BankRatesConfig>(new(bank, 0.065m, 0.085m));
            game.Away(8 * 1200);
            Upgrade();
        }
        game.Pass(6);
        Purse.Hold(game, 18_420_350_75);
        game.Walk("BusinessesToggle");
        BusinessShots.OpenOne(game, "Honest Ledger");

        void Upgrade()
        {
            game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid);
            EventManagerWithContextClean.Trigger<StartBankUpgradeSignal, Bank>(bank);
            EventManagerWithContextClean.Trigger<SkipBankUpgradeSignal, Bank>(bank);
        }
    }
}
