namespace App.Core.Raid;

/// <summary>The safes of one heist. They are opened until one kind of loot was found often enough; then the player may go on once.</summary>
public sealed class RaidGameField
{
    private readonly RaidCoreDto m_Core;
    private readonly IEventManager m_EventManager;
    private readonly RaidRewardDto[] m_FieldBlocks;
    private readonly List<int> m_OpenedBlocks = [];

    public RaidGameField(RaidCoreDto core, IEventManager eventManager, Random random)
    {
        (m_Core, m_EventManager) = (core, eventManager);
        m_FieldBlocks = [.. core.Rewards.SelectMany(reward => Enumerable.Repeat(reward, reward.Blocks))];
        random.Shuffle(m_FieldBlocks);
    }

    /// <summary>Loot in each safe.</summary>
    public IReadOnlyList<RaidRewardDto> FieldBlocks => m_FieldBlocks;
    public bool IsGameCompleted { get; private set; }
    public bool WasContinued { get; private set; }
    /// <summary>Another kind can still be found often enough.</summary>
    public bool CanContinue => !WasContinued && m_Core.Rewards.Exists(reward => !IsRewardCompleted(reward) && reward.Blocks >= m_Core.RequiredForWin);

    public int GetProgress(RaidRewardDto reward) => m_OpenedBlocks.Count(index => m_FieldBlocks[index] == reward);
    public bool IsRewardCompleted(RaidRewardDto reward) => GetProgress(reward) >= m_Core.RequiredForWin;
    public bool IsOpened(int index) => m_OpenedBlocks.Contains(index);

    /// <summary>False when the safe is open already or the heist is over.</summary>
    public bool OpenBlock(int index)
    {
        if (IsGameCompleted || index < 0 || index >= m_FieldBlocks.Length || IsOpened(index)) return false;
        m_OpenedBlocks.Add(index);
        var reward = m_FieldBlocks[index];
        // A kind that was complete before does not end the heist again.
        IsGameCompleted = GetProgress(reward) == m_Core.RequiredForWin;
        m_EventManager.TriggerEvent<RaidBlockOpenedSignal, RaidBlockOpenedData>(new(index, reward, IsRewardCompleted(reward)));
        m_EventManager.TriggerEvent<RaidProgressUpdatedSignal, RaidProgressUpdatedData>(new(reward, GetProgress(reward), m_Core.RequiredForWin));
        if (IsGameCompleted) m_EventManager.TriggerEvent<RaidGameCompletedSignal, RaidGameCompletedData>(new(reward));
        return true;
    }

    public void Continue() => (IsGameCompleted, WasContinued) = (false, true);
}
