using App.Core.Businesses;
using Engine;

namespace Driver;

/// <summary>A new bank has a full vault: savers get the least.</summary>
public sealed class BankHabit(SimulatedPlayer player) : BusinessHabit<Bank>(player)
{
    public override void Tend()
    {
        foreach (var bank in Owned.Where(bank => bank.Data.NextDepositRate > bank.Dto.Rates.MinDepositRate))
            Visit(bank, () =>
            {
                Do("rates");
                Game.Find("bank/deposit")!.GetInChildren<Slider>()!.Value = (float)bank.Dto.Rates.MinDepositRate;
                Do("Save");
            });
    }
}
