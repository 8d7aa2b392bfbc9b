namespace App.Core.UI;

/// <summary>Decides what may ask for the player's eyes: a great moment has them to itself, then comes a hint, a banner last.</summary>
public static class Attention
{
    private const double SecondsOfMoment = 1.5, SecondsForHint = 0.5;

    private sealed class Order
    {
        public double EndOfMoment = double.MinValue;
    }

    private static Order Current => Runtime.Current.State<Order>();

    /// <summary>Hints and popups wait.</summary>
    public static bool IsTaken => Runtime.Current.RealSinceStart < Current.EndOfMoment;
    public static bool IsFreeForBanner => Runtime.Current.RealSinceStart >= Current.EndOfMoment + SecondsForHint;

    /// <summary>Something great begins.</summary>
    public static void Take(double seconds = SecondsOfMoment) =>
        Current.EndOfMoment = Math.Max(Current.EndOfMoment, Runtime.Current.RealSinceStart + seconds);
}
