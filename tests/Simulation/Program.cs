using System.Globalization;
using System.Numerics;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Raid;
using Driver;

// Plays the real game for an hour and then for some days, and tells what it was like:
// with four visits of ten minutes a day, or "once" for one. A second number is the seed of chance.
// Who is "quick" taps nine times a second, who is "restless" never takes a break.
// Who is "eager" takes a break each minute, and one for every wait and boost; who is "hasty" fills all places at once, who is "idle" taps no more while businesses bring more.
// The name of a business makes him open that one again and again.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
int[] numbers = [.. args.Where(arg => char.IsDigit(arg[0])).Select(int.Parse)];
var (days, seed) = (numbers.ElementAtOrDefault(0), numbers.ElementAtOrDefault(1) is > 0 and var chosen ? chosen : 1);
// When he comes, in hours after the first time.
double[] visits = args.Contains("once") ? [0] : [0, 4, 9, 14];
const int Visit = 600, FirstHour = 3600;
const float QuickTaps = 9;

using var game = new GameDriver(seed: seed);
var start = game.Host.UtcNow;
game.Play();
var player = new SimulatedPlayer(game, seed, new()
{
    TapsPerSecond = args.Contains("quick") ? QuickTaps : new Temper().TapsPerSecond,
    TakesBreaks = !args.Contains("restless"),
    SecondsBetweenBreaks = args.Contains("eager") ? 60 : new Temper().SecondsBetweenBreaks,
    EndsWaits = args.Contains("eager"),
    Favorite = args.FirstOrDefault(arg => arg.Contains('_') || arg is "textile" or "mine"),
    FillsPlaces = args.Contains("hasty"),
    StopsTapping = args.Contains("idle"),
});
for (var firstVisit = args.Contains("once") ? Visit : FirstHour; player.Played < firstVisit;)
{
    player.Play(Math.Min(600, firstVisit - player.Played));
    player.Ledger.Note(game);
    var (tapped, all) = (player.Ledger.Earned[Ledger.Tapping], Sum(player.Ledger.Earned.Values));
    Console.WriteLine($"{player.Played / 60,3:0} min  earned {Money(player.Earned)}, beside tapping {(double)(all - tapped) / (double)tapped:P0}, businesses {Money((BigInteger)player.IncomePerHour)} an hour");
}
foreach (var (kind, sum) in player.Ledger.Earned.OrderByDescending(kind => kind.Value)) Console.WriteLine($"  {kind,-18} {Money(sum),14}");
Console.WriteLine($"\nlongest time with nothing to decide {player.LongestWithoutChoice:0} s\n\nfor the first time, and the minutes since the thing before");
var last = 0.0;
foreach (var deed in player.Deeds.DistinctBy(deed => deed.What).Where(deed => IsNew(deed.What)))
{
    Console.WriteLine($"  {TimeSpan.FromSeconds(deed.At):mm\\:ss}  {(deed.At - last) / 60,5:0.0}  {deed.What}");
    last = deed.At;
}
Console.WriteLine($"         {(player.Played - last) / 60,5:0.0}  until the end");
Tell(0);
if (days == 0) return Errors();

Console.WriteLine("\nday   earned an hour          money  clicker  new");
var idleVisits = 0;
for (var day = 1; day <= days; day++)
{
    var (earned, deeds) = (day == 1 ? 0 : player.Earned, day == 1 ? 0 : player.Deeds.Count);
    foreach (var visit in visits)
    {
        // The first one is over; each other one began when he came back.
        if (day > 1 || visit > 0)
        {
            var before = player.Deeds.Count;
            player.Play(Visit);
            if (!player.Deeds.Skip(before).Any(deed => deed.Price > 0)) idleVisits++;
        }
        player.Leave(start.AddHours(24 * (day - 1) + visits.Where(hour => hour > visit).DefaultIfEmpty(24).First()));
    }
    var opened = player.Deeds.Skip(deeds).Where(deed => deed.What.StartsWith("business ")).CountBy(deed => deed.What[9..]);
    Console.WriteLine($"{day,3} {Money((player.Earned - earned) / 24),16} {Money(player.Money),14} {player.ClickerLevel,8}  "
        + string.Join(", ", opened.Select(kind => kind.Value == 1 ? kind.Key : $"{kind.Value} {kind.Key}")));
    Tell(deeds);
}
Console.WriteLine($"\n{idleVisits} visits without a purchase\n\nof all he earned");
var total = (double)Sum(player.Ledger.Earned.Values);
foreach (var (kind, sum) in player.Ledger.Earned.OrderByDescending(kind => kind.Value)) Console.WriteLine($"  {kind,-18} {100 * (double)sum / total,5:0.0} %");

// The same week three times: what raiders cost is what is missing against a week without them.
var (hour, now) = (game.Get<IncomeController>().GetIncomePerHour(), game.Host.UtcNow);
Console.WriteLine($"\nA week away with {Money(player.Money)} and {Money(hour)} an hour");
game.Game.Dispose();
var peace = WeekAway("""{ "enabled": false }""", insurances: 0);
foreach (var insurances in new[] { 5, 0 })
    Console.WriteLine($"  with {insurances} insurances raiders cost {100 * (peace - WeekAway(null, insurances)) / peace} % of what he would have");
return Errors();

// All he did since then, if one wants to know.
void Tell(int since)
{
    if (!args.Contains("deeds")) return;
    foreach (var deed in player.Deeds.Skip(since)) Console.WriteLine($"  {deed.At / 60,6:0.0}  {Money(deed.Price),14}  {deed.What}");
}

int Errors()
{
    foreach (var error in game.Errors) Console.WriteLine(error);
    return game.Errors.Count;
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
    return week.Get<SoftCurrencyController>().Value - Sum(week.Get<RaidData>().Raids.Where(raid => !raid.IsSettled).Select(raid => raid.Fine));
}

static bool IsNew(string deed) => !deed.EndsWith(" done") && (!deed.StartsWith("clicker level ") || deed is "clicker level 8" or "clicker level 21" or "clicker level 27" or "clicker level 30");
static BigInteger Sum(IEnumerable<BigInteger> sums) => sums.Aggregate(BigInteger.Zero, (all, one) => all + one);
static string Money(BigInteger cents) => (cents / 100).ToString("N0");
