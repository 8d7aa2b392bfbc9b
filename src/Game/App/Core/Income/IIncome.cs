using System.Numerics;

namespace App.Core.Income;

/// <summary>Something that earns money by itself. What a raid has locked answers 0.</summary>
public interface IIncome
{
    bool IsEarning => GetIncome(false) > 0;
    /// <summary>One payment's worth (15 seconds) at the current rates; with `doUpdates` the source also moves its own state on.</summary>
    BigInteger GetIncome(bool doUpdates);
    /// <summary>Income of an hour at the current rates, in cents.</summary>
    BigInteger GetIncomePerHour();
    /// <summary>Adds what was just paid to the source's own total.</summary>
    void RecordIncome(BigInteger income);
    /// <summary>Income between two moments in Unix seconds; the source records it itself.</summary>
    BigInteger GetOfflineIncome(long now, long lastIncomeTime);
    /// <summary>Income of so many seconds at the current rate, paid at once.</summary>
    BigInteger InstantIncome(long duration);
}
