using System.Numerics;
using App.Core.Income;

namespace App.Core.Businesses;

/// <summary>
/// Chooses what to save for, and stays with it until it is bought: what earns its price back first, and now and then a wish.
/// A wish that is not bought makes way for a while.
/// </summary>
public sealed class GoalChoice
{
    /// <summary>In seconds. What can be paid at once is soon known to be unwanted.</summary>
    private const double PatienceToSave = 300, PatienceToBuy = 90, ShortPause = 180, Pause = 600, BetweenWishes = 240;
    /// <summary>In seconds. A new kind of business takes longer to save for. What could be had all the time and is not wanted makes way for as long.</summary>
    private const double PatienceForNews = 1800;
    /// <summary>In hours. What is only for the heart does not come before what earns its price back in so few.</summary>
    private const double GoodDeal = 4;
    /// <summary>What was chosen a moment ago gives way to what earns its price back somewhat sooner; what was read, only to what does much sooner.</summary>
    private const double SecondsToRead = 5, SecondsToBuy = 30, Later = 1.5, MuchLater = 2;

    /// <summary>Wishes, each with the time at which it may come back.</summary>
    private readonly Dictionary<(string, BigInteger), double> m_Unwanted = [];
    private (BigInteger Price, double Until) m_TooDear;
    private Goal? m_Chosen;
    private string? m_LastTime;
    /// <summary>So long it was seen while it could be paid, and before.</summary>
    private double m_SecondsPayable, m_SecondsSaving;
    private double m_LastLook, m_LastWish, m_ChosenAt;
    /// <summary>Twice as many after each wish that was let go, until one is fulfilled.</summary>
    private double m_SecondsBetweenWishes = BetweenWishes;

    /// <summary>Also of what was chosen before the game was closed.</summary>
    public string? Name { get => m_Chosen?.Name ?? m_LastTime; set => m_LastTime = value; }

    /// <summary>What was chosen last.</summary>
    public bool IsUpgradeOf(IShownBusiness business) => m_Chosen?.Upgraded == business;

    /// <summary>`goals`: each with the hours until it has earned its price back.</summary>
    public Goal? Choose(IEnumerable<(Goal Goal, double Hours)> goals, BigInteger balance, bool isSeen)
    {
        var now = Runtime.Current.RealSinceStart;
        Watch(now, balance, isSeen);
        // Two studios may want the same film: the nearer one is meant.
        var all = goals.OrderBy(goal => goal.Hours).ToArray();
        var wanted = all.Where(IsWanted).ToArray();
        var (kept, deal, wish) = (Array.Find(wanted, IsChosen), Best(wanted, isWish: false), Best(wanted, isWish: true));
        // No wish comes between the player and what is saved for or nearly so, nor what soon earns its price back.
        var isNear = deal.Goal != null && IsHalfSaved(deal.Goal, balance) && m_SecondsPayable <= PatienceToBuy;
        // None comes behind a window: the hand comes back to what it saw.
        var isTurnOfWish = isSeen && wish.Goal != null && now > m_LastWish + m_SecondsBetweenWishes
            && (deal.Goal == null || !isNear && deal.Hours > GoodDeal);
        // Also after a while away: what the player saved for may have been overtaken.
        var isFresh = now < m_ChosenAt + SecondsToRead || m_Chosen is null or { IsDream: true };
        // What is far away waits while something good is near.
        var patience = isFresh || kept.Goal != null && !IsHalfSaved(kept.Goal, balance) ? Later : MuchLater;
        // A good deal stays one while nobody takes it.
        var isStillGood = kept.Goal != null && kept.Hours <= patience * deal.Hours;
        // Whoever has saved for it gets to buy it, whatever else comes up.
        var isSavedFor = kept.Goal != null && balance >= kept.Goal.Price && m_SecondsSaving > SecondsToRead && m_SecondsPayable <= SecondsToBuy;
        if (kept.Goal is { IsWish: true } || isSavedFor || isStillGood && !(isTurnOfWish && m_SecondsPayable > PatienceToBuy))
            return m_Chosen = kept.Goal;

        if (m_Chosen is { IsWish: true })
            m_SecondsBetweenWishes = Array.Exists(all, IsChosen) ? 2 * m_SecondsBetweenWishes : BetweenWishes;
        var best = (isTurnOfWish ? wish.Goal : null) ?? deal.Goal ?? Best(all, isWish: false).Goal ?? wish.Goal;
        if (IdOf(best) != IdOf(m_Chosen)) (m_SecondsPayable, m_SecondsSaving, m_ChosenAt) = (0, 0, now);
        return m_Chosen = best;

        bool IsChosen((Goal Goal, double) goal) => m_Chosen == null ? goal.Goal.Name == m_LastTime : IdOf(goal.Goal) == IdOf(m_Chosen);
        // Who does not get that far is not sent farther.
        bool IsWanted((Goal Goal, double) goal) => m_Unwanted.GetValueOrDefault(IdOf(goal.Goal)) <= now
            && (IsHalfSaved(goal.Goal, balance) || goal.Goal.Price < m_TooDear.Price || m_TooDear.Until <= now);
    }

    private static (Goal Goal, double Hours) Best(IEnumerable<(Goal Goal, double Hours)> goals, bool isWish) =>
        goals.Where(goal => goal.Goal.IsWish == isWish).DefaultIfEmpty().MinBy(goal => (goal.Hours, goal.Goal?.Price));

    /// <summary>How long the player has let it stand there.</summary>
    private void Watch(double now, BigInteger balance, bool isSeen)
    {
        var passed = isSeen ? Math.Clamp(now - m_LastLook, 0, 1) : 0;
        m_LastLook = now;
        if (m_Chosen == null) return;
        if (m_Chosen.IsWish) m_LastWish = now;
        // Whoever has let a wish go once hardly has it.
        if (balance >= m_Chosen.Price || m_Chosen.IsWish && m_SecondsPayable > 0) m_SecondsPayable += passed;
        else if (!IsHalfSaved(m_Chosen, balance)) m_SecondsSaving += passed;
        if (m_Chosen.IsWish && m_SecondsPayable > PatienceToBuy) m_Unwanted[IdOf(m_Chosen)] = now + Pause;
        if (!m_Chosen.IsNewKind && m_SecondsPayable > PatienceToSave) m_Unwanted[IdOf(m_Chosen)] = now + PatienceForNews;
        if (m_SecondsSaving > (m_Chosen.IsNewKind ? PatienceForNews : PatienceToSave))
            m_TooDear = (m_Chosen.Price, now + (m_Chosen.IsWish ? Pause : ShortPause));
    }

    /// <summary>Then it is wanted.</summary>
    private static bool IsHalfSaved(Goal goal, BigInteger balance) => 2 * balance >= goal.Price;

    /// <summary>Each level of a business is a goal of its own; the prices of raccoons and shares move.</summary>
    private static (string, BigInteger) IdOf(Goal? goal) => goal == null ? default : (goal.Name, goal.IsUpgrade ? goal.Price : 0);
}
