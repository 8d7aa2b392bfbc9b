namespace App.Core.UI;

/// <summary>For what takes the place of something else: a hand on its way to that, or one that taps on, does nothing to it.</summary>
public sealed class TapGuard
{
    /// <summary>So long a hand goes on where it tapped, without a look at what has come there.</summary>
    private const double SecondsOfHabit = 1.2;

    private double m_SeenFrom, m_HabitEnds;
    private bool m_IsNew;

    private static double Now => Runtime.Current.RealSinceStart;
    private static PointerInput Pointer => Runtime.Current.Pointer;

    /// <summary>It has just come.</summary>
    public void BeNew()
    {
        (m_IsNew, m_SeenFrom) = (true, Now + PointerInput.TimeToNotice);
        m_HabitEnds = Now < Pointer.LastPress + SecondsOfHabit ? Now + SecondsOfHabit : Now;
    }

    /// <summary>Asked with each tap.</summary>
    public bool IsMeant()
    {
        m_IsNew &= Now < m_SeenFrom || Now < m_HabitEnds && !Pointer.HasMoved;
        if (m_IsNew) m_SeenFrom = Now + PointerInput.TimeToNotice;
        return !m_IsNew;
    }
}
