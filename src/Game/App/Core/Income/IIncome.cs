using System.Numerics;

namespace App.Core.Income;

/// Something that earns money by itself. What a raid has locked answers 0.
public interface IIncome
{
    /// One payment's worth (15 seconds) at the current rates; with `doUpdates` the source also moves its own state on.
    BigInteger GetIncome(bool doUpdates);
    /// In cents.
    BigInteger GetIncomePerHour();
    /// Adds what was just paid to the source's own total.
    void RecordIncome(BigInteger income);
    /// Between two moments in Unix seconds; the source records it itself.
    BigInteger GetOfflineIncome(long now, long lastIncomeTime);
    /// So many seconds of income at the current rate, at once.
    BigInteger InstantIncome(long duration);
    /// What that would bring now.
    BigInteger GetInstantIncome(long duration) => GetIncomePerHour() * duration / 3600;
    /// Earns something right now.
    bool IsEarning => GetIncome(false) > 0;
}
