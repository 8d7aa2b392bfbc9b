using Newtonsoft.Json;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The saved state of a club that lasts from cup to cup.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class CommonChampionshipsData
{
    public const double DefaultScalingFactor = 25;

    /// <summary>The cups that ended outside the first three places, and those of them that were far below the club.</summary>
    public int LeagueLoseCount { get; set; }
    public int NotRelevantLeagueLoseCount { get; set; }
    public long LastMatchDate { get; set; } = TimeMaster.UnixNow;
    public ChampionshipNotificationInfo? NotificationInfo { get; set; }
    public LeaguesTrophyData? TrophyData { get; set; }
    public int LeaguesCount { get; set; }

    // The balance that was read last.
    public double ScalingFactor { get; set; } = DefaultScalingFactor;
    public BasketballPlayerExtraPointsDictionary? PlayerExtraPoints { get; set; }
    public List<BasketballEnemyExtraPoints>? EnemyExtraPoints { get; set; }
}

/// <summary>The line that tells how the last cup ended. It is put into words when it is shown.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class ChampionshipNotificationInfo(string textLocalizationKey, SKColor color, params ChampionshipNotificationArgInfo[] args)
{
    /// <summary>Stands in place of what a damaged record lacks.</summary>
    private static readonly string[] s_nothing = ["", "", "", ""];

    private readonly List<float> m_Color = [color.Red / 255f, color.Green / 255f, color.Blue / 255f, color.Alpha / 255f];

    /// <summary>Whether the line shows, until the next cup begins.</summary>
    public bool IsActive { get; set; } = true;
    public string TextLocalizationKey { get; } = textLocalizationKey;
    public List<ChampionshipNotificationArgInfo> Args { get; } = [.. args];

    public SKColor Color => m_Color is [var red, var green, var blue, var alpha] ? new(Byte(red), Byte(green), Byte(blue), Byte(alpha)) : Look.Text;
    public string Text => string.Format(LocalizeStub.Localize(TextLocalizationKey), [.. Args.Select(arg => arg.Text), .. s_nothing]);
    /// <summary>The prize, which is the last argument.</summary>
    public string Money => Args.Count > 0 ? "+ " + Args[^1].Text : "";

    private static byte Byte(float share) => (byte)Math.Clamp(MathF.Round(share * 255), 0, 255);
}

[JsonObject(MemberSerialization.Fields)]
public sealed class ChampionshipNotificationArgInfo(string arg, bool needLocalize = false)
{
    public string Arg { get; } = arg;
    public bool NeedLocalize { get; } = needLocalize;

    public string Text => NeedLocalize ? LocalizeStub.Localize(Arg) : Arg;
}

[JsonObject(MemberSerialization.Fields)]
public sealed class LeaguesTrophyData
{
    /// <summary>The trophies of each league, by its name.</summary>
    public LeaguesTrophyDictionary LeaguesTrophies { get; private set; } = [];
    public int Count() => LeaguesTrophies.Values.Sum(trophies => trophies.Count);
}

[JsonObject(MemberSerialization.Fields)]
public sealed class LeagueTrophyData
{
    public int BronzeTrophyCount { get; set; }
    public int SilverTrophyCount { get; set; }
    public int GoldTrophyCount { get; set; }

    [JsonIgnore] public int Count => BronzeTrophyCount + SilverTrophyCount + GoldTrophyCount;
}

public sealed class BasketballPlayerExtraPointsDictionary : SerializableDictionary<string, BasketballPlayerExtraPoints>;

public sealed class LeaguesTrophyDictionary : SerializableDictionary<string, LeagueTrophyData>;
