using App.Core.Businesses;
using Common.EventManager;

namespace Driver;

/// The savers get the least, the borrowers pay what brings most; then it is left alone.
public sealed class BankHabit(SimulatedPlayer player) : BusinessHabit<Bank>(player)
{
    public override IEnumerable<Wish> Wishes =>
    [
        .. ToOpen("city_bank", 3_000_000_00),
        .. from bank in Owned
           where bank is { IsTopLevel: false, IsUpgrading: false }
           let now = bank.CurrentLevel
           let next = bank.Dto.Levels[bank.Level]
           select new Wish($"bank level {bank.Level + 1}", bank.UpgradePrice,
               0.01225 * ((double)next.CapacityInCents * (double)next.IncomeMultiplier - (double)now.CapacityInCents * (double)now.IncomeMultiplier), () => Visit(bank, "Upgrade/Button")),
    ];

    public override void Tend()
    {
        foreach (var bank in Owned.Where(bank => bank.Data.NextDepositRate > bank.Dto.Rates.MinDepositRate && bank.VaultValue == bank.VaultCapacity))
            EventManagerWithContextClean.Trigger<ApplyBankRatesSignal, BankRatesConfig>(new(bank, bank.Dto.Rates.MinDepositRate, 0.085m));
    }
}
