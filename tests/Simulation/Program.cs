using System.Globalization;
using System.Numerics;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Offers;
using App.Core.Raid;
using Driver;

// Plays the real game for an hour and then for some days, and tells what it was like:
// with four visits of ten minutes a day, or "once" for one, or "evening" for an hour. A second number is the seed of chance.
// Who is "quick" taps nine times a second, who is "restless" never takes a break.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
int[] numbers = [.. args.Where(arg => char.IsDigit(arg[0])).Select(int.Parse)];
var (days, seed) = (numbers.ElementAtOrDefault(0) is > 0 and var some ? some : 3, numbers.ElementAtOrDefault(1) is > 0 and var chosen ? chosen : 1);
// When he comes, in hours after the first time, and for how many seconds.
double[] visits = args.Contains("once") || args.Contains("evening") ? [0] : [0, 4, 9, 14];
const float QuickTaps = 9;
var length = args.Contains("evening") ? 3600 : 600;

List<string> offers = [];
HashSet<string> told = [];
using var game = new GameDriver(seed: seed);
var start = game.Host.UtcNow;
game.Play();
var player = new SimulatedPlayer(
    game,
    seed,
    isSensible: args.Contains("sensible"),
    speed: args.Contains("quick") ? QuickTaps : SimulatedPlayer.TapsPerSecond,
    takesBreaks: !args.Contains("restless"));
var firstVisit = visits.Length > 1 ? 3600 : length;
List<string> shares = [];
while (player.Played < firstVisit)
{
    player.Play(Math.Min(1200, firstVisit - player.Played));
    player.Ledger.Note(game);
    var (tapped, all) = (player.Ledger.Earned[Ledger.Tapping], player.Ledger.Earned.Values.Aggregate(BigInteger.Zero, (sum, earned) => sum + earned));
    shares.Add($"{(double)(all - tapped) / (double)tapped:P0} after {player.Played / 60:0} minutes");
}

Console.WriteLine("The first visit");
foreach (var deed in player.Deeds.Where(deed => deed.IsPurchase)) Console.WriteLine($"  {Clock(deed.At)}  {deed.What}");
var (saving, after) = player.LongestSaving;
Console.WriteLine($"""
      beside his tapping the businesses have brought {string.Join(", ", shares)}
      earned {Money(player.Earned)}, {Money(game.Get<RaidData>().Received)} of it by heists, {player.Deeds.Count(deed => !deed.IsPurchase)} offers taken
      longest time without a purchase {Clock(saving)} after {Clock(after)}, with nothing to decide {Clock(player.LongestWithoutChoice)}

    """);

Firsts.Tell(player);

Console.WriteLine("day   earned an hour          money  clicker  purchases  taps of each visit  new");
var kinds = new Kinds(game, player);
var idleVisits = 0;
for (var day = 1; day <= days; day++)
{
    var (earned, deeds) = (day == 1 ? 0 : player.Earned, day == 1 ? 0 : player.Deeds.Count);
    kinds.BeginDay();
    foreach (var visit in visits)
    {
        // The first one is over; each other one began when he came back.
        if (day > 1 || visit > 0)
        {
            var before = player.Deeds.Count;
            player.Play(length);
            if (!player.Deeds.Skip(before).Any(deed => deed.Price > 0)) idleVisits++;
        }
        TellOffers();
        player.Leave(start.AddHours(24 * (day - 1) + visits.Where(hour => hour > visit).DefaultIfEmpty(24).First()));
    }
    kinds.EndDay();
    var today = player.Deeds.Skip(deeds).Where(deed => deed.IsPurchase).ToArray();
    var opened = today.Where(deed => deed.What.StartsWith("business "))
        .GroupBy(deed => deed.What[9..])
        .Select(kind => kind.Count() == 1 ? kind.Key : $"{kind.Count()} {kind.Key}");
    var taps = string.Join(" ", player.TapsOfVisits.TakeLast(visits.Length));
    var figures = $"{day,3} {Money((player.Earned - earned) / 24),16} {Money(player.Money),14} {player.ClickerLevel,8} {today.Length,10}";
    Console.WriteLine($"{figures}  {taps,-18}  {string.Join(", ", opened)}");
}
Console.WriteLine($"\n{idleVisits} visits without a purchase");
kinds.Tell();

Console.WriteLine($"\nOffers, and when they came\n  {string.Join("\n  ", offers)}");

// The same week three times: what raiders cost is what is missing against a week without them.
var (hour, now) = (game.Get<IncomeController>().GetIncomePerHour(), game.Host.UtcNow);
Console.WriteLine($"\nA week away with {Money(player.Money)} and {Money(hour)} an hour");
game.Game.Dispose();
var peace = WeekAway("""{ "enabled": false }""", insurances: 0);
foreach (var insurances in new[] { 5, 0 })
{
    var cost = peace - WeekAway(null, insurances);
    Console.WriteLine($"  with {insurances} insurances raiders cost {Money(cost)}, {100 * cost / peace} % of what he would have");
}
foreach (var error in game.Errors) Console.WriteLine(error);
return game.Errors.Count;

// What runs, or was taken, since the visit before.
void TellOffers()
{
    foreach (var offer in game.Get<OfferSystemController>().Offers.Where(offer => offer.IsActive || offer.IsBought))
    {
        var line = $"{offer.Key} {(offer.IsBought ? "taken" : $"runs, shown {offer.Data.TimesShown} times")}";
        if (told.Add(line)) offers.Add($"{(game.Host.UtcNow - start).TotalDays:0.0}  {line}");
    }
}

// What he has after it, when all fines are paid.
BigInteger WeekAway(string? raids, int insurances)
{
    var folder = Directory.CreateTempSubdirectory("quorvi-week-").FullName;
    GameDriver.Copy(game.Folder, folder);
    using var content = raids == null ? null : new ChangedContent(("Raid Config.json", raids));
    using var week = new GameDriver(folder, content: content?.Folder);
    week.Host.UtcNow = now;
    week.Play();
    var insurance = week.Get<InsuranceCurrencyController>();
    insurance.Spend(insurance.Value);
    if (insurances > 0) insurance.Add(insurances);
    week.Restart(7 * 86400);
    week.Play();
    var fines = week.Get<RaidData>().Raids.Where(raid => !raid.IsSettled).Aggregate(BigInteger.Zero, (sum, raid) => sum + raid.Fine);
    return week.Get<SoftCurrencyController>().Value - fines;
}

static string Clock(double seconds) => TimeSpan.FromSeconds(seconds).ToString(@"mm\:ss");
static string Money(BigInteger cents) => (cents / 100).ToString("N0");
