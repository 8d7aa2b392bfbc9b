namespace Common.DailyBonus;

/// <summary>The time between two gifts, and whether its owner begins the next round by hand.</summary>
public sealed class GapContainer(TimeSpan gap, bool isCycleByMe)
{
    public bool IsCycleByMe { get; } = isCycleByMe;
    public TimeSpan GetGap() => gap;
}
