using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Clicker.Dto;

/// The clicker's numbers, from the configuration or from the player's own copy of it.
public interface IClickerConfig
{
    /// How fast the shown tap speed follows the real one, per second.
    float Speed { get; }
    AutoClickerDto AutoClicker { get; }
    IReadOnlyList<ClickerLevelDto> Levels { get; }

    /// Whoever has reached that level can go on with these numbers.
    bool IsUsableAt(int level) => Speed > 0 && AutoClicker is { DurationSeconds: > 0, IntervalMilliseconds: > 0 }
        && Levels.Count > Math.Max(1, level) && Levels.All(one => one is { Payments.MinPayment: > 0 });
}

/// The configuration "ClickerConfig".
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
    /// As the player sees it, from 1.
    [JsonProperty("level")] public int Level { get; private set; }
    /// In whole dollars, to leave this level for the next.
    [JsonProperty("upgrade_price")] public float UpgradePrice { get; private set; }
    [JsonIgnore] public BigInteger PriceInCents => new(UpgradePrice * 100f);
    [JsonProperty("payments")] public ClickerPaymentsDto Payments { get; private set; } = new();
    /// While the boost runs.
    [JsonProperty("ad_payments")] public ClickerPaymentsDto AdPayments { get; private set; } = new();
}

public sealed class ClickerPaymentsDto
{
    [JsonProperty("min_payment")] public float MinPayment { get; private set; }
    [JsonProperty("max_payment")] public float MaxPayment { get; private set; }

    /// Cents for one tap at this speed (0 to 1).
    public BigInteger At(float speed) => new((MinPayment + (MaxPayment - MinPayment) * speed) * 100f);
}
