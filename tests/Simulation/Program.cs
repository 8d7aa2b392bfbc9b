using System.Globalization;
using System.Numerics;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Raid;
using Common.Data;
using Driver;

// Plays the real game for an hour and then for some days, four visits of ten minutes a day, and tells what it was like.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var days = args.Length > 0 ? int.Parse(args[0]) : 3;

using var game = new GameDriver();
game.Play();
var player = new SimulatedPlayer(game);
player.Play(3600);

Console.WriteLine("The first hour");
foreach (var deed in player.Deeds.Where(deed => deed.IsPurchase)) Console.WriteLine($"  {Clock(deed.At)}  {deed.What}");
var (saving, after) = player.LongestSaving;
Console.WriteLine($"""
      earned {Money(player.Earned)}, {player.Deeds.Count(deed => !deed.IsPurchase)} offers taken
      longest time without a purchase {Clock(saving)} after {Clock(after)}, with nothing to decide {Clock(player.LongestWithoutChoice)}

    """);

Console.WriteLine("day   earned an hour          money  clicker  purchases  new");
for (var day = 1; day <= days; day++)
{
    var (earned, deeds) = (day == 1 ? 0 : player.Earned, day == 1 ? 0 : player.Deeds.Count);
    for (var visit = 0; visit < 4; visit++)
    {
        // The first hour was the first visit.
        if (day > 1 || visit > 0) player.Play(600);
        player.Leave((visit < 3 ? 4 : 12) * 3600);
    }
    var today = player.Deeds.Skip(deeds).Where(deed => deed.IsPurchase).Select(deed => deed.What).ToArray();
    Console.WriteLine($"{day,3} {Money((player.Earned - earned) / 24),16} {Money(player.Money),14} {player.ClickerLevel,8} {today.Length,10}  {string.Join(", ", today.Where(what => what.StartsWith("business ")).Select(what => what[9..]))}");
}

// He goes without a thought for insurance or shares.
var (cash, hour, raids) = (player.Money, game.Get<IncomeController>().GetIncomePerHour(), game.Get<MainDataManager>().GetData<RaidData>());
var (insurances, loss, known) = (game.Get<InsuranceCurrencyController>().Value, raids.Loss, raids.Raids.Count);
game.Restart(7 * 86400);
game.Play();
raids = game.Get<MainDataManager>().GetData<RaidData>();
var (taken, fines) = (raids.Loss - loss, raids.Raids.Where(raid => !raid.IsSettled).Aggregate(BigInteger.Zero, (sum, raid) => sum + raid.Fine));
var brought = game.Get<SoftCurrencyController>().Value - cash + taken;
Console.WriteLine($"""

    A week away with {Money(cash)} and {insurances} insurances
      brought {Money(brought)} of {Money(hour * 168)}; raiders took {Money(taken)} and ask for {Money(fines)}
      that is {100 * (taken + fines) / brought} % of what it brought, and {100 * taken / BigInteger.Max(1, cash)} % of the cash
    """);
foreach (var error in game.Errors) Console.WriteLine(error);
return game.Errors.Count;

static string Clock(double seconds) => TimeSpan.FromSeconds(seconds).ToString(@"mm\:ss");
static string Money(BigInteger cents) => (cents / 100).ToString("N0");
