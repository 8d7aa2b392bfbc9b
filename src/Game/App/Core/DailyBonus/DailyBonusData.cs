using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.DailyBonus;

/// <summary>How far the player's streak is.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class DailyBonusData : IData
{
    private int m_CurrentDayIndex;
    private int m_CurrentWeekIndex;
    private RefDateTime? m_DateToUpdate;
    private bool m_WindowWasAlreadyOpenToday;
    private bool m_RewardWasAlreadyCollected;
    private bool m_FirstTasksCompleted;
    private int m_Total7DaysReward;

    /// <summary>Number of the day, from 1; 0 before the first day of a new streak.</summary>
    public int Day { get => m_CurrentDayIndex; set => m_CurrentDayIndex = value; }
    /// <summary>Number of the week, from 1.</summary>
    public int Week { get => m_CurrentWeekIndex; set => m_CurrentWeekIndex = value; }
    /// <summary>The moment at which the next day begins.</summary>
    public DateTime DateToUpdate { get => (m_DateToUpdate ??= RefDateTime.Default).Value; set => m_DateToUpdate = new RefDateTime(value); }
    public bool IsShown { get => m_WindowWasAlreadyOpenToday; set => m_WindowWasAlreadyOpenToday = value; }
    public bool IsCollected { get => m_RewardWasAlreadyCollected; set => m_RewardWasAlreadyCollected = value; }
    public bool IsUnlocked { get => m_FirstTasksCompleted; set => m_FirstTasksCompleted = value; }
    public int CompletedWeeks { get => m_Total7DaysReward; set => m_Total7DaysReward = value; }
    public bool WasCreatedJustNow { get; set; }

    public void WhenCreateNewData() => (WasCreatedJustNow, m_FirstTasksCompleted) = (true, false);
}
