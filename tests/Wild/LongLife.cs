/*
 * Simulates weeks of play on one game driver and reports whatever a disturbance takes, gives or
 * breaks. Live alternates visits of a simulated player with a random event and a restart; Keep
 * wraps each such event, takes stock before and after, and turns differences into findings.
 * CompareDays goes further and plays the same day several times on copies of the save, once in
 * peace and once with each trouble, then compares what came in. The driver, the seeded random
 * source and the current player are shared by these steps, and a player belongs to the game as it
 * was when he was made, so he is replaced after a restart that Keep, Tell or Person causes.
 */
using System.Diagnostics;
using System.Numerics;
using System.Text.RegularExpressions;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Income;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;
using App.Core.Items;
using App.Core.LanguageChange;
using App.Core.Raid;
using Common.Data;
using Common.EventManager;
using Driver;
using Engine;
using Newtonsoft.Json.Linq;
using Utils.Timer;

namespace Wild;

/// <summary>
/// Weeks of one player, in which everything happens that can happen to a saved game: he must keep what he owns, be paid once for each second, and the
/// file stay small.
/// </summary>
internal sealed partial class LongLife : IDisposable
{
    /// <summary>
    /// Times are in seconds, as the driver's Pass, Restart and Away are given them here, so Day is
    /// 86,400.
    /// </summary>
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour, VisitsADay = 3;
    /// <summary>
    /// A plan may lie 60 * 86,400 = 5,184,000 seconds ahead; FindFarDates reports a date beyond
    /// that.
    /// </summary>
    private const int DaysLeftOpen = 7, LongestPlan = 60 * Day;
    /// <summary>Seconds of income in a day: each start and each return counts whole ones.</summary>
    private const double LargestDifference = 20;
    private static readonly string[] s_languages = ["English", "Spanish", "Russian"];
    /// <summary>Prices look like dates; old notifications are gone with the next start.</summary>
    private static readonly string[] s_noPlans = ["Price", "m_CachedNotifications"];
    /// <summary>
    /// Pieces of log messages. An error that contains one of them is dropped by FindErrors, since
    /// damaged files and a missing disk are expected to be logged.
    /// </summary>
    private static readonly string[] s_toldOfTheDisk = ["DataManager >>>", "Serialization >>>", "error in deserialization"];

    /// <summary>What may happen within a day and must not change what that day brings.</summary>
    private static readonly (string Name, Action<GameDriver> Happen)[] s_troubles =
    [
        ("open for an hour", game => game.Pass(Hour)),
        ("killed twice", game => { game.Pass(100); game.Kill(2 * Hour); game.Play(); game.Pass(30); game.Kill(10); game.Play(); }),
        ("closed ten times", game => { for (var i = 0; i < 10; i++) { game.Restart(500); game.Play(); game.Pass(7); } }),
        ("spoken to in two languages", game => { game.Pass(7); Speak(game, "Russian"); game.Pass(7); Speak(game, "Spanish"); }),
        ("minimised and asleep", game => { game.Pass(7); game.Away(Hour); game.Pass(7); game.Frame(4 * Hour); game.Pass(7); }),
        ("without a disk", game => { game.Pass(7); WithoutDisk(game); }),
        ("around the world", Travel),
    ];

    private readonly int m_seed;
    private readonly Random m_random;
    /// <summary>
    /// Owned by this object for its whole life; restarts and kills happen inside it, so objects
    /// fetched from it earlier may be out of date afterwards.
    /// </summary>
    private readonly GameDriver m_game;
    private readonly DateTimeOffset m_birth;
    private SimulatedPlayer m_player;
    /// <summary>
    /// The money controller that Watch last subscribed for. A different instance means the game was
    /// built anew and needs a new listener.
    /// </summary>
    private SoftCurrencyController? m_watched;
    /// <summary>
    /// m_players numbers the replacement players, so that each gets another seed than the
    /// replacement before. m_errors is how many of the driver's errors have been looked at already.
    /// </summary>
    private int m_players, m_errors;

    /// <summary>A player with an even seed owns one of everything from the start.</summary>
    public LongLife(int seed)
    {
        (m_seed, m_random, m_game) = (seed, new Random(seed), new GameDriver(seed: seed));
        m_birth = m_game.Host.UtcNow;
        // The game must run before anything can be given to the player, and the possessions come
        // before the SimulatedPlayer is made.
        m_game.Play();
        if (seed % 2 == 0) OwnEverything();
        m_player = new SimulatedPlayer(m_game, seed);
    }

    public int Findings { get; private set; }

    public void Dispose() => m_game.Dispose();

    public void Live(int weeks)
    {
        Tell("a new player");
        for (var week = 1; week <= weeks; week++)
        {
            for (var visit = 1; visit <= 7 * VisitsADay; visit++)
            {
                // Asked on each visit because a restart may have brought a new money controller;
                // with the old one still there it does nothing.
                Watch();
                // Next leaves out its upper bound, so he plays 3 to 11 minutes. The lambda reads
                // m_player when it runs and so meets the latest player.
                Person(() => m_player.Play(m_random.Next(3, 12) * Minute));
                Happen();
                Person(() => m_player.Habits.ToList().ForEach(habit => habit.Return()));
                // With 21 visits a week this falls on the 10th and the 20th, so twice a week.
                if (visit % 10 == 0) CompareDays();
                // Now and then he forgets his insurance.
                Person(() => m_player.Habits.Where(habit => habit is not RaidHabit || m_random.Next(2) == 0).ToList().ForEach(habit => habit.Leave()));
                Keep("closed and started again", () => m_game.Restart(m_random.Next(1, 14) * Hour));
                Person(() => m_player.Habits.ToList().ForEach(habit => habit.Return()));
            }
            Tell($"week {week}");
        }
        for (var day = 1; day <= DaysLeftOpen; day++)
        {
            // No restart comes between these days, so memory that is never given back shows in the
            // lines written below.
            Keep("open for a day", () => m_game.Pass(Day));
            Write($"open for {day} days, {GC.GetTotalMemory(true) >> 20} MB");
        }
        Tell("after a week in which nobody closed it");
    }

    /// <summary>Lets another player go on where the simulated one stumbles.</summary>
    private void Person(Action deed)
    {
        // Only an InvalidOperationException counts as stumbling: it becomes a finding, the rest of
        // the deed is dropped and a new player goes on after a restart. Other exceptions end the
        // run.
        try { deed(); }
        catch (InvalidOperationException e)
        {
            Find($"the player stumbled: {e.Message}");
            m_game.Restart();
            m_game.Play();
            m_player = new SimulatedPlayer(m_game, ++m_players);
        }
    }

    // ---- what happens to him

    private void Happen()
    {
        // Seven numbers for six cases: a 6 matches none, and the visit passes without trouble.
        switch (m_random.Next(7))
        {
            case 0: Keep("killed", () => { m_game.Pass(61); m_game.Kill(m_random.Next(2) * Hour); }); break;
            // A fifth of a second after the restart, without waiting for Play, so the kill meets a
            // game that is still starting.
            case 1: Keep("killed while it started", () => { m_game.Restart(Hour); m_game.Pass(0.2); m_game.Kill(); }); break;
            case 2: Keep("spoken to", () => Speak(m_game, s_languages[m_random.Next(s_languages.Length)])); break;
            case 3: Keep("asleep", () => m_game.Frame(8 * Hour)); break;
            case 4: Keep("without a disk", () => WithoutDisk(m_game)); break;
            case 5: Keep("with a damaged file", () => m_game.Restart(Hour, DamageAFile)); break;
        }
    }

    /// <summary>The end of one of them is gone, or all of it reads as zeros.</summary>
    private void DamageAFile()
    {
        var files = Directory.GetFiles(m_game.Folder, "*.json", SearchOption.AllDirectories);
        var file = files[m_random.Next(files.Length)];
        var content = File.ReadAllBytes(file);
        // One time in three the file keeps its length and holds only zeros. Otherwise a random
        // beginning is kept: of 1,000 bytes, between 0 and 999.
        File.WriteAllBytes(file, m_random.Next(3) == 0 ? new byte[content.Length] : content[..m_random.Next(content.Length)]);
    }

    private static void Speak(GameDriver game, string language)
    {
        // Fetched before the change, because the end of this very instance is the sign that the
        // game has been rebuilt for the new language.
        var old = game.Get<LanguageChangeController>();
        _ = old.TryChangeLanguage(language);
        // It may be the one that is spoken.
        if (!game.Until(() => !old.Alive(), 5)) return;
        // Cleared by hand, so that a true value seen afterwards comes from the new start and not
        // from the game before the change.
        game.Game.IsPlayable = false;
        game.Play();
    }

    /// <summary>A file stands where the folder should be.</summary>
    private static void WithoutDisk(GameDriver game)
    {
        var folder = Path.Combine(game.Folder, "Data");
        Directory.Move(folder, folder + "-away");
        File.WriteAllText(folder, "");
        // Long enough for the game to try to save while the path is blocked. The real folder is
        // put back unchanged afterwards, and the game gets 11 more seconds with it.
        game.Pass(130);
        File.Delete(folder);
        Directory.Move(folder + "-away", folder);
        game.Pass(11);
    }

    private static void Travel(GameDriver game)
    {
        // From -11 to 13 is a jump of 24 hours: the local clock shows the same time of day on
        // another date, while only the zone is set and not UtcNow.
        foreach (var hours in new[] { -11, 13 })
        {
            game.Host.Zone = TimeZoneInfo.CreateCustomTimeZone($"{hours}", TimeSpan.FromHours(hours), null, null);
            game.Away(5 * Minute);
            game.Restart(Hour);
            game.Play();
        }
    }

    // ---- what must hold

    /// <summary>Checks that he owns what he owned before, and that no cent came or went that nothing accounts for.</summary>
    private void Keep(string what, Action happen)
    {
        // Both are taken before the event; the same two measures are taken again once the game
        // runs.
        var (before, rest) = (m_game.Owned(), MoneyWithoutIncome());
        happen();
        m_game.Play();
        m_game.Pass(1);
        var after = m_game.Owned();
        // The union also brings names that stand on one side only. A known thing may grow from 5
        // to 6, but 5 to 4, a vanished name, or one that was not there before is a finding.
        foreach (var name in before.Keys.Union(after.Keys))
            if (after.GetValueOrDefault(name) < before.GetValueOrDefault(name) || !before.ContainsKey(name))
                Find($"{what}: {name} {before.GetValueOrDefault(name)} -> {after.GetValueOrDefault(name)}");
        // The difference has a sign: above zero money appeared, below zero it was lost.
        if (MoneyWithoutIncome() - rest is { IsZero: false } other) Find($"{what}: {other} cents from nowhere");
        // Comes before the errors are read, because it saves the game and what that save logs
        // should be counted with this event.
        FindFarDates(what);
        FindErrors(what, m_game.Errors.Skip(m_errors));
        // Moves the mark on, so that the next event is not blamed for these errors.
        m_errors = m_game.Errors.Count;
        m_player = new SimulatedPlayer(m_game, ++m_players);
    }

    /// <summary>
    /// Money without all that his possessions and taps earned and raiders took: only what he buys and sells changes it. An auto-clicker may still run.
    /// </summary>
    private BigInteger MoneyWithoutIncome() => m_game.Money()
        + Data<RaidData>().Loss - m_game.Get<ClickerController>().TotalEarnings
        - m_game.Get<BusinessesController>().TotalIncome - m_game.Get<EstateController>().TotalIncome - m_game.Get<StocksController>().TotalDividendsIncome;

    /// <summary>Looks for two equal sums in one frame: one that was paid twice, unless a machine taps or all jewels are sold with one tap.</summary>
    private void Watch()
    {
        var money = m_game.Get<SoftCurrencyController>();
        // Without this check a second listener would hang on the same controller.
        if (money == m_watched) return;
        m_watched = money;
        var (value, last, at) = (money.Value, BigInteger.Zero, 0.0);
        EventManagerWithContextClean.Listen<ChangeSoftCurrencySignal, BigInteger>(new object(), now =>
        {
            // Going 100, 150, 200 at one moment gives a change of 50 twice, which is suspicious;
            // the same at different moments is not. The stack trace is costly and is taken only
            // after the cheaper tests have passed.
            var change = now - value;
            if (!change.IsZero && change == last && at == m_game.Host.Now && $"{new StackTrace()}" is var how
                && !how.Contains(nameof(ClickerController)) && !how.Contains("Jewelry.SellProject"))
                Find($"{change} cents twice at once: {how}");
            (value, last, at) = (now, change, m_game.Host.Now);
        });
    }

    private void FindFarDates(string what)
    {
        // The dates are read from the file, so the present state has to be written first.
        m_game.Get<IDataManager>().SaveByExit();
        foreach (var (name, record) in Records())
            foreach (var value in JObject.Parse(record).Descendants().OfType<JValue>())
                if (!Array.Exists(s_noPlans, value.Path.Contains) && DateOf(value) is { } date && date > m_game.Host.UtcNow.AddSeconds(LongestPlan))
                    Find($"{what}: {name} {Index().Replace(value.Path, "")} lies {(date - m_game.Host.UtcNow).TotalDays:0} days ahead");
    }

    /// <summary>
    /// A whole number, a date that the parser has already recognised, or a text may hold a date.
    /// Its hours are taken as UTC without shifting them; anything else gives null and is passed
    /// over.
    /// </summary>
    private static DateTimeOffset? DateOf(JValue value) => value.Value switch
    {
        long seconds when TimeMaster.IsCredible(seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds),
        DateTime date => new DateTimeOffset(DateTime.SpecifyKind(date, DateTimeKind.Utc)),
        string text when TimeMaster.TryParseDateTime(text, out var date) => new DateTimeOffset(DateTime.SpecifyKind(date, DateTimeKind.Utc)),
        _ => null,
    };

    /// <summary>What the disk refused or lost belongs into the log.</summary>
    private void FindErrors(string what, IEnumerable<string> errors)
    {
        foreach (var error in errors.Where(error => !s_toldOfTheDisk.Any(error.Contains)).Distinct()) Find($"{what}: {error}");
    }

    // ---- the same day, in peace and with trouble

    private void CompareDays()
    {
        m_game.Get<IDataManager>().SaveByExit();
        // Income of one second, the unit for the differences below. At 7,200 an hour it is 2, so a
        // gap of 50 is 25 seconds and, being over 20, a finding. Without income there is nothing
        // to divide by.
        var second = (double)m_game.Get<IncomeController>().GetIncomePerHour() / Hour;
        if (second <= 0) return;
        var peace = SumsOfADay("in peace", _ => { });
        foreach (var (name, happen) in s_troubles)
        {
            var trouble = SumsOfADay(name, happen);
            var differences = peace.Keys.Union(trouble.Keys)
                .Select(source => (Source: source, Seconds: (double)(trouble.GetValueOrDefault(source) - peace.GetValueOrDefault(source)) / second))
                .ToArray();
            if (Array.Exists(differences, difference => Math.Abs(difference.Seconds) > LargestDifference))
                Find(
                    $"a day {name} brings another sum than in peace. In seconds of income: {string.Join(", ", differences.Where(difference => Math.Abs(difference.Seconds) > 1).Select(difference => $"{difference.Source} {difference.Seconds:0}"))}");
        }
    }

    /// <summary>Plays on a copy of the game, and on a thread of its own: there is one game on each.</summary>
    private Dictionary<string, BigInteger> SumsOfADay(string name, Action<GameDriver> happen)
    {
        var sums = new Dictionary<string, BigInteger>();
        var folder = Directory.CreateTempSubdirectory("quorvi-day-").FullName;
        // Each day starts from a fresh copy of the same save, so one trouble can't colour the
        // next, and the long life itself goes on untouched.
        GameDriver.Copy(m_game.Folder, folder);
        var thread = new Thread(() =>
        {
            // An exception that left the thread would end the whole process, so it becomes a
            // finding here. The caller waits in Join, so the two threads don't touch the sums or
            // the count at the same time.
            try { Spend(); }
            catch (Exception e) { Find($"a day {name}: {e}"); }
        });
        thread.Start();
        thread.Join();
        Directory.Delete(folder, true);
        return sums;

        void Spend()
        {
            // Raiders come by chance.
            using var content = new ChangedContent(("Raid Config.json", """{ "enabled": false }"""));
            using var game = new GameDriver(folder, content: content.Folder);
            game.Host.UtcNow = m_game.Host.UtcNow;
            // Fixed before the trouble, so that each variant ends at the same moment however long
            // its trouble lasts.
            var end = game.Host.UtcNow.AddSeconds(Day);
            game.Play();
            // What these bring depends, on purpose, on when somebody looks in: boosts of vehicles, the upgrade of a mine, the growing vault of a bank.
            foreach (var fleet in game.Businesses<Fleet>()) fleet.Data.Boosts.ForEach(boost => boost.EndDate = 0);
            foreach (var mine in game.Businesses<Mining>()) mine.Data.IsUpgrading = false;
            foreach (var bank in game.Businesses<Bank>())
            {
                (bank.Data.IsUpgrading, bank.Data.VaultValue) = (false, bank.VaultCapacity);
                bank.Data.TakeNextRates();
            }
            game.Restart();
            game.Play();
            game.Pass(20);
            happen(game);
            // Sleeps through what is left of the day. After an hour open and the 20 seconds before
            // it, that is about 86,400 - 3,620 = 82,780 seconds.
            game.Restart((end - game.Host.UtcNow).TotalSeconds);
            game.Play();
            game.Pass(1);
            // Dividends follow the prices, and these chance.
            (sums["money"], sums["rent"]) =
                (game.Get<SoftCurrencyController>().Value - game.Get<StocksController>().TotalDividendsIncome, game.Get<EstateController>().TotalIncome);
            // Income that a business only projects so far is added to what it has booked, so the
            // moment of booking makes no difference between two days.
            foreach (var business in game.Businesses<IBusiness>())
                sums[business.FullName()] = business.GetTotalIncome() + ((business as IProjectedIncomeBusiness)?.GetProjectedIncome() ?? 0);
            FindErrors($"a day {name}", game.Errors);
        }
    }

    // ---- what is told

    private void Find(string what)
    {
        Findings++;
        Write(what);
    }

    /// <summary>
    /// Only the printed text is cut, at 1,000 characters. The day is counted on the game's clock,
    /// not the real one.
    /// </summary>
    private void Write(string what) =>
        Console.WriteLine($"life {m_seed}, day {(m_game.Host.UtcNow - m_birth).TotalDays:0.0}: {(what.Length > 1000 ? what[..1000] : what)}");

    private void Tell(string when)
    {
        var watch = Stopwatch.StartNew();
        // Writes the file that Records and the size below are read from. The stopwatch measures
        // real time, unlike the driver's seconds.
        m_game.Get<IDataManager>().SaveByExit();
        var saved = watch.ElapsedMilliseconds;
        var records = Records();
        watch.Restart();
        m_game.Restart();
        m_game.Until(() => m_game.Game.IsPlayable);
        var started = watch.ElapsedMilliseconds;
        m_game.Play();
        m_player = new SimulatedPlayer(m_game, ++m_players);
        Write(
            $"{when}: {m_player.Money / 100:N0} dollars, {m_game.Businesses<IBusiness>().Count} businesses; {new FileInfo(SavedFile).Length >> 10} KB, saved in {saved} ms, started in {started} ms, {GC.GetTotalMemory(true) >> 20} MB; "
            + string.Join(", ",
                records.OrderByDescending(record => record.Value.Length).Take(5).Select(record => $"{record.Key} {record.Value.Length >> 10}")));
    }

    // ---- what he has

    private string SavedFile => Path.Combine(m_game.Folder, "Data", "DataQuit.json");
    /// <summary>
    /// Each record is itself JSON kept as a string, so whoever wants its values must parse it
    /// again. Two entries of the same type would make this throw.
    /// </summary>
    private Dictionary<string, string> Records() => JObject.Parse(File.ReadAllText(SavedFile))["ObjectRepositories"]!.ToDictionary(
        entry => (string)entry["m_ObjectType"]!,
        entry => (string)entry["m_Object"]!);
    private T Data<T>() where T : class, IData => m_game.Get<T>();

    private void OwnEverything()
    {
        // 10^18 cents are 10^16 dollars, put there before the purchases below.
        m_game.Get<SoftCurrencyController>().Add(BigInteger.Pow(10, 18));
        var businesses = m_game.Get<BusinessesController>();
        var file = Directory.GetFiles(m_game.Host.ContentFolder, BusinessesController.BusinessesDtoKey + ".json", SearchOption.AllDirectories)[0];
        var types = JObject.Parse(File.ReadAllText(file))["businesses"]!.Select(type => (string)type["name"]!).ToArray();
        // Room for all types is made before the first business is created.
        businesses.IncreaseCapacity(types.Length);
        foreach (var type in types)
            EventManagerWithContextClean.Trigger<CompleteCreateBusinessSignal, CreateBusinessInfo>(new(type, businesses.GetBusinessDto(type)!));
        // Walks over a copy, because buying may change the list while it is being read.
        foreach (var estate in m_game.Get<EstateController>().Estates.ToArray())
            EventManagerWithContextClean.Trigger<BuyEstateSignal, string>(estate.Estate.Id);
        foreach (var stock in Data<StocksData>().Stocks) EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new(stock.Company, 40_000));
        foreach (var coin in Data<CryptoData>().Crypto)
            EventManagerWithContextClean.Trigger<BuyCryptoSignal, TransactionCryptoInfo>(new(coin.Name, 10_000_000));
        // Zip pairs by position, so the catalogues must come in the order transport, collections,
        // NFT.
        foreach (var (items, saved) in m_game.Catalogues().Zip(new ItemTypeData[] { Data<TransportData>(), Data<CollectionsData>(), Data<NftData>() }))
            foreach (var (group, things) in saved.ItemGroups)
                // The beginner's tasks ask him to buy the first car.
                foreach (var thing in things.Items.Where(thing => thing.ItemName != "sprout").ToArray()) items.CollectItem(group, thing.ItemName);
        m_game.Pass(10);
    }

    /// <summary>
    /// Takes list positions out of a path: Items[3].End becomes Items.End.
    /// </summary>
    [GeneratedRegex(@"\[\d+\]")]
    private static partial Regex Index();
}
