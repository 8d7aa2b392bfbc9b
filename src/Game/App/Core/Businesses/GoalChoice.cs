using System.Numerics;
using App.Core.Income;

namespace App.Core.Businesses;

/// <summary>Chooses what to save for, and stays with it until it is bought. What was long seen makes way for something cheaper for a while.</summary>
public sealed class GoalChoice
{
    private const double SecondsOfPatience = 300, MuchLater = 1.5;

    /// <summary>What was long seen and not bought, with the time at which it may come back.</summary>
    private readonly Dictionary<(string, BigInteger), double> m_Unwanted = [];
    private (string Name, BigInteger Price) m_Chosen;
    private double m_SecondsSeen, m_LastLook;

    /// <summary>`goals`: each with the hours until it has earned its price back.</summary>
    public Goal? Choose(IEnumerable<(Goal Goal, double Hours)> goals, BigInteger balance, bool isSeen)
    {
        var now = Runtime.Current.RealSinceStart;
        // Whoever has saved half of it wants it.
        var isSaving = balance < m_Chosen.Price && 2 * balance >= m_Chosen.Price;
        if (isSeen && !isSaving) m_SecondsSeen += Math.Clamp(now - m_LastLook, 0, 1);
        m_LastLook = now;
        if (m_SecondsSeen > SecondsOfPatience) m_Unwanted[m_Chosen] = now + SecondsOfPatience;

        var all = goals.ToArray();
        if (all.Length == 0) return null;
        var best = all.MinBy(goal => goal.Hours);
        // Who does not get that far is not sent farther.
        if (IsUnwanted(best.Goal))
            best = all.Where(goal => goal.Goal.Price < best.Goal.Price && !IsUnwanted(goal.Goal)).DefaultIfEmpty(best).MinBy(goal => goal.Hours);
        var kept = Array.Find(all, goal => IdOf(goal.Goal) == m_Chosen);
        // What is only new waits for its turn.
        if (kept.Goal != null && !IsUnwanted(kept.Goal) && (best.Hours == 0 || kept.Hours <= MuchLater * best.Hours)) return kept.Goal;
        if (IdOf(best.Goal) != m_Chosen) (m_Chosen, m_SecondsSeen) = (IdOf(best.Goal), 0);
        return best.Goal;

        bool IsUnwanted(Goal goal) => m_Unwanted.GetValueOrDefault(IdOf(goal)) > now;
    }

    private static (string, BigInteger) IdOf(Goal goal) => (goal.Name, goal.Price);
}
