using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using Common.Data;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>One value of a saved record that is no longer what it was.</summary>
public sealed record SavedChange(string Record, string Path, JToken? To)
{
    public override string ToString() => $"{Record} {Path} = {To?.ToString(Newtonsoft.Json.Formatting.None) ?? "nothing"}";
}

/// <summary>
/// Starts the game on saved games with changed values, beside which lies a whole one of the first day: each must start and be played, and nothing of the
/// first day may come back in place of what was not changed.
/// </summary>
public sealed class SavedValues : IDisposable
{
    private static readonly TimeSpan s_patience = TimeSpan.FromMinutes(3);

    private readonly string m_folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
    private readonly string m_firstDay;
    private readonly (BigInteger Money, int Businesses) m_owned;
    private readonly Dictionary<string, JObject> m_records;

    /// <summary>A player with money and a business of most kinds.</summary>
    public SavedValues(double secondsPlayed)
    {
        using (var game = new GameDriver(m_folder))
        {
            game.Play();
            game.Get<IDataManager>().SaveByExit();
            m_firstDay = File.ReadAllText(SavedFile(m_folder));
            game.Get<SoftCurrencyController>().Add(1_000_000_000_000);
            foreach (var type in new[] { "small_catering", "mine", "jewelry_house", "film_studio", "city_bank", "car_hire" }) game.BuyBusiness(type);
            foreach (var offer in new[] { "simplicity_offer", "increase_by_10", "offer_three_s" }) game.Bring(offer);
            game.Pass(secondsPlayed);
            m_owned = (game.Money(), game.Businesses<IBusiness>().Count);
        }
        m_records = JObject.Parse(File.ReadAllText(SavedFile(m_folder)))["ObjectRepositories"]!
            .ToDictionary(entry => (string)entry["m_ObjectType"]!, entry => JObject.Parse((string)entry["m_Object"]!));
        Changes = [.. m_records.SelectMany(record => ValuesIn(record.Value)
            .SelectMany(value => ChangesOf(value).Select(to => new SavedChange(record.Key, value.Path, to))))];
    }

    public IReadOnlyList<SavedChange> Changes { get; }

    public void Dispose() => Directory.Delete(m_folder, true);

    /// <summary>One change of each record at a time; where something is wrong, each of them alone.</summary>
    public IEnumerable<string> Findings(IEnumerable<SavedChange> changes)
    {
        var records = changes.GroupBy(change => change.Record).Select(group => group.ToArray()).ToArray();
        var games = Enumerable.Range(0, records.Max(group => group.Length))
            .Select(i => records.Where(group => i < group.Length).Select(group => group[i]).ToArray());
        return games.AsParallel().SelectMany(game => Try(game) is not { } problem ? []
            : game.Select(change => (change, Problem: Try([change]))).Where(one => one.Problem != null).Select(one => $"{one.change}: {one.Problem}")
                .DefaultIfEmpty($"{string.Join(", ", game.AsEnumerable())}: {problem}"));
    }

    /// <summary>What goes wrong with these changes, or nothing.</summary>
    public string? Try(params SavedChange[] changes)
    {
        var records = m_records.ToDictionary(record => record.Key, record => (JObject)record.Value.DeepClone());
        foreach (var change in changes) Apply(change, records[change.Record]);
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        try
        {
            Directory.CreateDirectory(Path.Combine(folder, "Data"));
            File.WriteAllText(Path.Combine(folder, "Data", "Data60.json"), m_firstDay);
            File.SetLastWriteTimeUtc(Path.Combine(folder, "Data", "Data60.json"), DateTime.UtcNow.AddDays(-10));
            File.WriteAllText(SavedFile(folder), new JObject
            {
                ["ObjectRepositories"] = new JArray(
                    records.Select(record => new JObject { ["m_ObjectType"] = record.Key, ["m_Object"] = record.Value.ToString() })),
            }.ToString());
            var played = Task.Factory.StartNew(() => Play(folder, [.. changes.Select(change => change.Record)]), TaskCreationOptions.LongRunning);
            return played.Wait(s_patience) ? played.Result : "it does not come to an end";
        }
        finally { Directory.Delete(folder, true); }
    }

    private static string SavedFile(string folder) => Path.Combine(folder, "Data", "DataQuit.json");

    private string? Play(string folder, string[] changed)
    {
        using var game = new GameDriver(folder);
        try
        {
            game.Play();
            if (!changed.Contains(nameof(SoftCurrencyData)) && game.Money() < m_owned.Money / 2) return $"only {game.Money()} of {m_owned.Money} cents are left";
            if (!changed.Contains(nameof(BusinessesData)) && game.Businesses<IBusiness>().Count < m_owned.Businesses) return "businesses are gone";
            game.LookAround();
            game.Away(3600);
            game.Pass(16);
            game.Restart(8 * 3600);
            game.Play();
            game.Pass(20);
            game.Game.Quit();
        }
        catch (Exception e) { game.Errors.Insert(0, $"Exception: {e.Message}"); }
        // What is damaged is told in the log; that is no fault of the game.
        return game.Errors.Find(error => error.StartsWith("Exception", StringComparison.Ordinal) && !error.Contains("Serialization >>>"));
    }

    /// <summary>Values to change: the ends of a long list and the first of each type, since what lies between is like them.</summary>
    private static IEnumerable<JToken> ValuesIn(JToken holder)
    {
        var children = holder is JArray { Count: > 3 } list
            ? [.. list.DistinctBy(entry => (string?)(entry as JObject)?["$type"]).Union([list[1]!, list[^1]!])]
            : holder.Children().Select(child => child is JProperty property ? property.Value : child).ToArray();
        return children.SelectMany(child => ValuesIn(child).Prepend(child));
    }

    private static void Apply(SavedChange change, JObject record)
    {
        var place = record.SelectToken(change.Path)!;
        if (change.To != null) place.Replace(change.To.DeepClone());
        else (place.Parent as JProperty ?? place).Remove();
    }

    private static IEnumerable<JToken?> ChangesOf(JToken value)
    {
        yield return null;
        yield return JValue.CreateNull();
        switch (value.Type)
        {
            case JTokenType.Integer:
                foreach (var number in (long[])[0, -1, 1, 3, int.MaxValue, long.MaxValue, long.MinValue]) yield return number;
                yield return "seven";
                break;
            case JTokenType.Float:
                foreach (var number in (double[])[0, -1, 1e30]) yield return number;
                break;
            case JTokenType.Boolean:
                yield return !(bool)value;
                break;
            case JTokenType.String:
                yield return "";
                yield return "Unknown";
                // Money: a debt, and more than there is.
                yield return Convert.ToBase64String((-BigInteger.Pow(10, 12)).ToByteArray());
                yield return Convert.ToBase64String(BigInteger.Pow(10, 90).ToByteArray());
                break;
            case JTokenType.Array:
                yield return new JArray();
                yield return new JArray(value.Prepend(JValue.CreateNull()));
                yield return new JArray(value.Append(new JObject { ["$type"] = "FromANewerGame" }));
                yield return new JArray(value.Append(new JObject()));
                yield return new JArray(value.Concat(value));
                break;
            case JTokenType.Object:
                yield return new JObject();
                break;
        }
    }
}
