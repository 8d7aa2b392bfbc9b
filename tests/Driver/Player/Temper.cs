namespace Driver;

/// <summary>Different people play different games. Without anything said he plans, and taps all the time.</summary>
public sealed record Temper
{
    public float TapsPerSecond { get; init; } = 5.5f;
    public bool TakesBreaks { get; init; } = true;
    public double SecondsBetweenBreaks { get; init; } = 240;
    /// <summary>Has a ticket or a break for each upgrade that takes time, and for each business without a boost.</summary>
    public bool EndsWaits { get; init; }
    /// <summary>The type of business that he opens again and again, once he can pay for it.</summary>
    public string? Favorite { get; init; }
    /// <summary>Leaves no place free: opens what he can pay at once.</summary>
    public bool FillsPlaces { get; init; }
    /// <summary>Taps no more while his businesses bring more.</summary>
    public bool StopsTapping { get; init; }
}
