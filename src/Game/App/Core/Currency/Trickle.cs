using System.Numerics;
using App.Core.Income;

namespace App.Core.Currency;

/// <summary>The regular income is saved at once, and trickles into the player's hand until the next one comes.</summary>
public static class Trickle
{
    private const int Steps = 1000;

    private sealed class Payment
    {
        public BigInteger Sum;
        public double Time;
    }

    private static Payment Last => Runtime.Current.State<Payment>();

    /// <summary>What is still to come of it.</summary>
    public static BigInteger Left => Last is var last && last.Sum.IsZero
        ? 0
        : last.Sum * (int)(Steps * Math.Clamp(1 - (Runtime.Current.RealSinceStart - last.Time) / IncomeController.Delay, 0, 1)) / Steps;

    public static void Begin(BigInteger income) => (Last.Sum, Last.Time) = (BigInteger.Max(0, income), Runtime.Current.RealSinceStart);
    public static void Stop() => Last.Sum = 0;
}
