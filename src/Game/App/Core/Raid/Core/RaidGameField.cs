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
        m_FieldBlocks = GenerateField(core.Rewards);
        random.Shuffle(m_FieldBlocks);
    }

    private static RaidRewardDto[] GenerateField(IEnumerable<RaidRewardDto> rewards) =>
        [.. rewards.SelectMany(reward => Enumerable.Repeat(reward, reward.Blocks))];

    /// <summary>Loot in each safe.</summary>
    public IReadOnlyList<RaidRewardDto> FieldBlocks => m_FieldBlocks;
    /// <summary>Safes by their place on the field, in the order in which they were opened.</summary>
    public IReadOnlyList<int> OpenedBlocks => m_OpenedBlocks;
    public bool IsGameCompleted { get; private set; }
    public bool WasContinued { get; private set; }
    /// <summary>Another kind can still be found often enough.</summary>
    public bool CanContinue => !WasContinued && m_Core.Rewards.Exists(reward => !IsRewardCompleted(reward) && reward.Blocks >= m_Core.RequiredForWin);

    public int GetProgress(RaidRewardDto reward) => m_OpenedBlocks.Count(index => m_FieldBlocks[index] == reward);
    public bool IsRewardCompleted(RaidRewardDto reward) => GetProgress(reward) >= m_Core.RequiredForWin;

    /// <summary>False when the safe is open already or the heist is over.</summary>
    public bool OpenBlock(int index)
    {
        if (IsGameCompleted || index < 0 || index >= m_FieldBlocks.Length || m_OpenedBlocks.Contains(index)) return false;
        m_OpenedBlocks.Add(index);
        var reward = m_FieldBlocks[index];
        CheckCompleteGame(reward);
        m_EventManager.TriggerEvent<RaidBlockOpenedSignal, RaidBlockOpenedData>(new(index, reward, IsRewardCompleted(reward)));
        m_EventManager.TriggerEvent<RaidProgressUpdatedSignal, RaidProgressUpdatedData>(new(reward, GetProgress(reward), m_Core.RequiredForWin));
        if (IsGameCompleted) m_EventManager.TriggerEvent<RaidGameCompletedSignal, RaidGameCompletedData>(new(reward));
        return true;
    }

    /// <summary>A kind that was complete before does not end the heist again.</summary>
    private void CheckCompleteGame(RaidRewardDto reward) => IsGameCompleted = GetProgress(reward) == m_Core.RequiredForWin;

    public void Continue() => (IsGameCompleted, WasContinued) = (false, true);
}
