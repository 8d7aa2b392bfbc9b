using App.Core.Businesses;

namespace Driver;

/// <summary>Its rates are good as they are; only the vault grows.</summary>
public sealed class BankHabit(SimulatedPlayer player) : BusinessHabit<Bank>(player)
{
    private const double IncomeOfTheVault = 0.01225;

    public override IEnumerable<Wish> Wishes =>
    [
        .. ToOpen("city_bank", GainOfPrice("city_bank", Levels())),
        .. from bank in Owned
           where bank is { IsTopLevel: false, IsUpgrading: false }
           select Step(bank, $"bank level {bank.Level + 1}", bank.UpgradePrice, GainOf(bank) * Player.Boosted),
    ];

    public override IEnumerable<Shortcut> Shortcuts => Owned.Where(bank => bank.IsUpgrading).SelectMany(bank => ToSkip(bank, GainOf(bank)));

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
