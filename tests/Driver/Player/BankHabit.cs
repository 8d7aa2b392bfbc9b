using App.Core.Businesses;
using Common.EventManager;

namespace Driver;

/// <summary>The savers get the least, the borrowers pay what brings most; then it is left alone.</summary>
public sealed class BankHabit(SimulatedPlayer player) : BusinessHabit<Bank>(player)
{
    private const double IncomeOfTheVault = 0.01225;

    public override IEnumerable<Wish> Wishes =>
    [
        .. ToOpen("city_bank", GainOfPrice("city_bank", Levels())),
        .. from bank in Owned
           where bank is { IsTopLevel: false, IsUpgrading: false }
           select new Wish($"bank level {bank.Level + 1}", bank.UpgradePrice, GainOf(bank) * Player.Boosted, () => Visit(bank, "Upgrade")),
    ];

    public override IEnumerable<Shortcut> Shortcuts => Owned.Where(bank => bank.IsUpgrading).SelectMany(bank => ToSkip(bank, GainOf(bank)));

    public override void Tend()
    {
        foreach (var bank in Owned.Where(bank => bank.Data.NextDepositRate > bank.Dto.Rates.MinDepositRate))
            EventManagerWithContextClean.Trigger<ApplyBankRatesSignal, BankRatesConfig>(new(bank, bank.Dto.Rates.MinDepositRate, 0.085m));
    }

    private IEnumerable<(double Gain, double Paid)> Levels()
    {
        var paid = 0.0;
        foreach (var level in Configuration<BankDto>("BankConfig").Levels)
        {
            yield return (IncomeOfTheVault * (double)level.Capacity * (double)level.IncomeMultiplier, paid);
            paid += (double)level.UpgradePrice;
        }
    }

    private static double GainOf(Bank bank)
    {
        var (now, next) = (bank.CurrentLevel, bank.Dto.Levels[bank.Level]);
        return IncomeOfTheVault * ((double)next.Capacity * (double)next.IncomeMultiplier - (double)now.Capacity * (double)now.IncomeMultiplier);
    }
}
