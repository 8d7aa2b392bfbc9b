using System.Numerics;
using App.Core.Businesses;
using Driver;

/// <summary>What each kind of business, and everything else, earned day by day, beside what a player is promised.</summary>
internal sealed class Kinds(GameDriver game, SimulatedPlayer player)
{
    /// <summary>Thousands an hour: at first, and when it has grown, without boosts.</summary>
    private static readonly (string Kind, double First, double Grown)[] s_promised =
    [
        ("small_textile", 3.24, 64.8),
        ("small_catering", 6.48, 158),
        ("car_hire", 18, 198),
        ("textile", 14.4, 432),
        ("jewelry_house", 30, 4_900),
        ("mine", 36, 220),
        ("big_catering", 57.6, 1_767),
        ("shipping_line", 108, 360),
        ("film_studio", 330, 1_000),
        ("city_bank", 110, 9_330),
        ("basketball_club", 8_400, 17_600),
        ("marketplace", 11_900, 54_000),
        ("venture_investor", 27_400, 136_800),
        ("mars_colonization", 119_000, 1_188_000),
    ];

    private readonly Dictionary<string, (double Each, int Day)> m_best = [];
    private readonly Dictionary<string, BigInteger> m_sums = [];
    private Dictionary<string, BigInteger> m_morning = [];
    private Dictionary<string, int> m_owned = [];
    private int m_day;

    private Dictionary<string, int> Owned => game.Businesses<IBusiness>().CountBy(business => business.GetData().GetCompanyType()).ToDictionary();

    public void BeginDay()
    {
        player.Ledger.Note(game);
        (m_morning, m_owned) = (new(player.Ledger.Earned), Owned);
        m_day++;
    }

    public void EndDay()
    {
        player.Ledger.Note(game);
        var owned = Owned;
        foreach (var (kind, total) in player.Ledger.Earned)
        {
            var earned = total - (m_day == 1 ? 0 : m_morning.GetValueOrDefault(kind));
            m_sums[kind] = m_sums.GetValueOrDefault(kind) + earned;
            // Only a whole day tells what one of them earns.
            var count = m_owned.GetValueOrDefault(kind);
            if (owned.GetValueOrDefault(kind) != count) continue;
            var each = (double)earned / 24 / Math.Max(1, count);
            if (each > m_best.GetValueOrDefault(kind).Each) m_best[kind] = (each, m_day);
        }
    }

    public void Tell()
    {
        var all = m_sums.Values.Aggregate(BigInteger.Zero, (sum, earned) => sum + earned);
        Console.WriteLine("\nkind                 of all  one of them, an hour of its best day   promised without boosts");
        foreach (var (kind, earned) in m_sums.OrderByDescending(kind => kind.Value))
        {
            var promise = Array.Find(s_promised, promise => promise.Kind == kind);
            var (each, day) = m_best.GetValueOrDefault(kind);
            var promised = promise.Kind == null ? "" : $"{promise.First * 1000:N0} to {promise.Grown * 1000:N0}";
            Console.WriteLine($"{kind,-18} {100 * (double)earned / (double)all,6:0.0} %  {each / 100,20:N0}  (day {day,2})   {promised}");
        }
        Console.WriteLine("\nspent on");
        foreach (var kind in player.Deeds.Where(deed => deed.Price > 0).GroupBy(deed => KindOf(deed.What)).OrderByDescending(Sum).Take(12))
            Console.WriteLine($"  {kind.Key,-24} {(double)Sum(kind) / 100,22:N0}  {kind.Count(),5} times");

        static BigInteger Sum(IEnumerable<Deed> deeds) => deeds.Aggregate(BigInteger.Zero, (sum, deed) => sum + deed.Price);
    }

    /// <summary>"all of Halden Rail" are shares, "Garage in Faro" belongs to estates; the rest says so itself.</summary>
    private static string KindOf(string what) => what.Split(' ') switch
    {
        ["business", var kind] => kind,
        ["all", "of", ..] => Ledger.Shares,
        ["estate", ..] => Ledger.Estates,
        [_, "in", ..] => "built on estates",
        ["a", ..] => "gems",
        [var kind, "level" or "stage", _] => $"{kind}, upgrades",
        [.., "for", "the", _] => "vehicles, ores, players",
        _ => "players",
    };
}
