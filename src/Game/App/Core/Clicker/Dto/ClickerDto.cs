using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Clicker.Dto;

/// <summary>The clicker's numbers, from the configuration or from the player's own copy of it.</summary>
public interface IClickerConfig
{
    /// <summary>How fast the shown tap speed follows the real one, per second.</summary>
    float Speed { get; }
    AutoClickerDto AutoClicker { get; }
    IReadOnlyList<ClickerLevelDto> Levels { get; }

    /// <summary>A player at that level can go on with these numbers.</summary>
    bool IsUsableAt(int level) => Speed > 0 && AutoClicker is { DurationSeconds: > 0, IntervalMilliseconds: > 0 }
        && Levels.Count > Math.Max(1, level) && Levels.All(one => one is { Payments.MinPayment: > 0 });
}

/// <summary>The configuration "ClickerConfig".</summary>
public sealed class ClickerDto : IClickerConfig
{
    [JsonProperty("speed")] public float Speed { get; private set; }
    [JsonProperty("auto_clicker")] public AutoClickerDto AutoClicker { get; private set; } = new();
    [JsonProperty("levels")] public List<ClickerLevelDto> Levels { get; private set; } = [];
    IReadOnlyList<ClickerLevelDto> IClickerConfig.Levels => Levels;
}

public sealed class AutoClickerDto
{
    private const long MillisecondsInSecond = 1000;
    private const float SecondsInMilliseconds = 0.001f;

    [JsonProperty("duration")] public long DurationSeconds { get; private set; }
    [JsonProperty("interval_ms")] public long IntervalMilliseconds { get; private set; }
    [JsonIgnore] public long DurationMilliseconds => DurationSeconds * MillisecondsInSecond;
    [JsonIgnore] public float IntervalSeconds => IntervalMilliseconds * SecondsInMilliseconds;
}

public sealed class ClickerLevelDto
{
    /// <summary>The number that the player sees, from 1.</summary>
    [JsonProperty("level")] public int Level { get; private set; }
    /// <summary>The price of the next level, in whole dollars.</summary>
    [JsonProperty("upgrade_price")] public float UpgradePrice { get; private set; }
    [JsonIgnore] public BigInteger PriceInCents => new(UpgradePrice * 100f);
    [JsonProperty("payments")] public ClickerPaymentsDto Payments { get; private set; } = new();
    /// <summary>Pay per tap while the boost runs.</summary>
    [JsonProperty("ad_payments")] public ClickerPaymentsDto AdPayments { get; private set; } = new();
}

public sealed record ClickerPaymentsDto
{
    [JsonProperty("min_payment")] public float MinPayment { get; init; }
    [JsonProperty("max_payment")] public float MaxPayment { get; init; }

    /// <summary>Cents for one tap at this speed (0 to 1).</summary>
    public BigInteger At(float speed) => new((MinPayment + (MaxPayment - MinPayment) * speed) * 100f);
}
