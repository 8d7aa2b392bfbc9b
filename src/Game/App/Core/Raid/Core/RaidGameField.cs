namespace App.Core.Raid;

/// <summary>The safes of one heist. They are opened until one kind of loot was found often enough; then the player may go on once.</summary>
public sealed class RaidGameField
{
    private readonly RaidCoreDto m_Core;
    private readonly IEventManager m_EventManager;
    private readonly RaidRewardDto[] m_FieldBlocks;
    private readonly List<int> m_OpenedBlocks = [];

    public RaidGameField(RaidCoreDto core, IEventManager eventManager, Random random, RivalSafes safes)
    {
        (m_Core, m_EventManager) = (core, eventManager);
        m_FieldBlocks = [.. core.Rewards.SelectMany(reward => Enumerable.Repeat(reward, safes.CountOf(reward, core)))];
        random.Shuffle(m_FieldBlocks);
    }

    /// <summary>What lies in each safe.</summary>
    public IReadOnlyList<RaidRewardDto> FieldBlocks => m_FieldBlocks;
    public bool IsGameCompleted { get; private set; }
    /// <summary>Once the player has gone on: the kind that was found before. Nobody looks for it any more.</summary>
    public RaidRewardDto? Spent { get; private set; }
    public bool WasContinued => Spent != null;
    /// <summary>The next safe may end it.</summary>
    public bool IsAnyAlmostCompleted => m_Core.Rewards.Exists(reward => GetProgress(reward) == m_Core.RequiredForWin - 1);
    /// <summary>Another kind could still be found often enough.</summary>
    public bool CanContinue => !WasContinued
        && m_Core.Rewards.Exists(reward => GetProgress(reward) < m_Core.RequiredForWin
            && m_FieldBlocks.Count(block => block == reward) >= m_Core.RequiredForWin);

    public int GetProgress(RaidRewardDto reward) => m_OpenedBlocks.Count(index => m_FieldBlocks[index] == reward);
    public bool IsOpened(int index) => m_OpenedBlocks.Contains(index);

    /// <summary>False, and nothing changes, when it is open already or the heist is over.</summary>
    public bool OpenBlock(int index)
    {
        if (IsGameCompleted || index < 0 || index >= m_FieldBlocks.Length || IsOpened(index)) return false;
        m_OpenedBlocks.Add(index);
        var reward = m_FieldBlocks[index];
        // A kind that was complete before does not end the heist again.
        IsGameCompleted = GetProgress(reward) == m_Core.RequiredForWin;
        m_EventManager.TriggerEvent<RaidBlockOpenedSignal, RaidBlockOpenedData>(new(index, reward));
        m_EventManager.TriggerEvent<RaidProgressUpdatedSignal, RaidProgressUpdatedData>(new(reward, GetProgress(reward)));
        if (IsGameCompleted) m_EventManager.TriggerEvent<RaidGameCompletedSignal, RaidGameCompletedData>(new(reward));
        return true;
    }

    /// <summary>Answers the safes with the rest of what was found: they stand open now, in nobody's way.</summary>
    public int[] Continue()
    {
        IsGameCompleted = false;
        Spent = m_FieldBlocks[m_OpenedBlocks[^1]];
        int[] rest = [.. Enumerable.Range(0, m_FieldBlocks.Length).Where(index => !IsOpened(index) && m_FieldBlocks[index] == Spent)];
        m_OpenedBlocks.AddRange(rest);
        return rest;
    }
}
