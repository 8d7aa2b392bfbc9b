using System.Numerics;

namespace App.Core.Businesses;

/// <summary>One bar of a condition.</summary>
public sealed record MergeSliderConfig(bool Ready, float Progress, string ValueText)
{
    public static MergeSliderConfig Of(long value, long required) => new(value >= required, (float)value / Math.Max(1, required), $"{value} / {required}");

    /// <summary>A condition on sums, in cents.</summary>
    public static MergeSliderConfig OfMoney(BigInteger value, BigInteger required) =>
        new(value >= required,
            value <= 0 ? 0 : (float)Math.Min(10, Math.Exp(BigInteger.Log(value) - BigInteger.Log(required))),
            $"{Tell(value)} / {Tell(required)}");

    private static string Tell(BigInteger value) => value < 100_000 ? Money.Format(value) : "$ " + BigIntegerFormatter.FormatWithSuffix(value / 100);
}

/// <summary>A condition of a merger. Most consume the business that meets them.</summary>
public sealed class MergeCondition
{
    /// <summary>The key of its name.</summary>
    public required string Title { get; init; }
    public required Func<Sprite?> Picture { get; init; }
    /// <summary>The player's businesses of that sort, the best one first. None for what is only looked at.</summary>
    public Func<IReadOnlyList<IBusiness>>? Candidates { get; init; }
    /// <summary>Bars of that business; there may be none.</summary>
    public required Func<IBusiness?, IReadOnlyList<MergeSliderConfig>> Measure { get; init; }
    /// <summary>A picture for each bar, when there are several.</summary>
    public IReadOnlyList<Sprite?> BarPictures { get; init; } = [];
    /// <summary>The key of what is said below them.</summary>
    public string Advice { get; init; } = "";

    /// <summary>The player wants another business to go in.</summary>
    public Action? TriggerChoice { get; set; }

    public bool IsConsumed => Candidates != null;
    /// <summary>The first that meets the condition; while there is none, the one that the bars tell of.</summary>
    public IBusiness? Best => Candidates?.Invoke() is { } candidates ? candidates.FirstOrDefault(IsMetBy) ?? candidates.FirstOrDefault() : null;
    public bool IsMetBy(IBusiness? business) => (business != null || !IsConsumed) && Measure(business).All(bar => bar.Ready);
}
