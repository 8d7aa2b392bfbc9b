using App.Core.Businesses;
using App.Core.Clicker.View;
using App.Core.Currency;
using Common.EventManager;
using Engine;

namespace Samples;

/// <summary>How money is written, what a counter with a limit answers, and what boosts make of an income.</summary>
public sealed class MoneySample()
    : GameSample("Money is a number of cents without a limit. Boosts raise an hourly income, the highest first, each until its end.")
{
    protected override void OnCreated()
    {
        var money = new SoftCurrencyFormatter();
        Say($"{money.Format(1_234_567_89)}, {money.FormatWithStrip(700)}, {money.FormatWithSign(-250)}");
        var (sum, result) = new CurrencyCalculator().Add(2, 3, maxValue: 4);
        Say($"2 and 3 where there is room for 4: {sum}, {result}");

        var boosts = new BusinessBoostController([]);
        boosts.AddBoost(new BusinessTotalBoost { EndDate = 3600, Percent = 50 }, now: 0);
        boosts.AddBoost(new BusinessBoost { EndDate = 1800, Percent = 100 }, now: 0);
        foreach (var now in new[] { 0, 1801, 3601 }) Say($"{now} s: {money.Format(boosts.GetIncome(100_00, now))} an hour");
        Say($"in two hours: {money.Format(boosts.GetOfflineIncome(100_00, 0, 7200))}");

        // Where a layout knows the numbers of a boost, it writes its texts by itself.
        Stage.Add(Kit.Column(Look.Gap,
            Kit.Text(out var available, Look.Heading),
            Kit.Text(out var inProgress, Look.Label)).Fills())
            .Attach(new BoostTextLocalizer { Hours = 6, Percent = 100, Available = available, InProgress = inProgress });

        // Businesses may come in tiers.
        EventManagerWithContextClean.Listen<BusinessChangeTierSignal, int>(this, tier => Say($"tier {tier} was chosen"));
        Stage.Add(new BusinessTierToggles(3)).Node.AtBottom(132, 200, 40);
        CallLater(() => Stage.GetAllInChildren<Toggle>().Last().IsOn = true, 1);

        // The same for a counter: it asks how many there are, and hears of each change.
        Stage.Add(Kit.Text(out var count, Look.Label).AtBottom(80)).Attach(new InsuranceCurrencyView(count));
        CallLater(() => Say($"insurances: {count.Content}"), 1);
    }
}
