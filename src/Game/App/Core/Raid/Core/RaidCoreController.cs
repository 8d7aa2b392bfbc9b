using System.Collections;
using System.Numerics;
using App.Core.Currency;
using App.Core.Income;
using App.Core.SkipIt;
using Common.Analytics;

namespace App.Core.Raid;

/// <summary>Offer beside taking the reward: double it, or go on.</summary>
public enum RaidContinueStatus { None, X2, LastChance }

/// <summary>Runs a heist: the player opens safes until three are alike, may go on for more, and takes it all.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 1000, typeof(ProxyWindowFeaturesController))]
public sealed class RaidCoreController : Component, IControlEntity
{
    private const double SecondsToTheResult = 1;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IncomeController m_IncomeController = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private PaidShortcut m_Shortcut = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IAnalyticsEventsRaid m_AnalyticsEventsRaid = null!;
    [FastWindow("RaidCoreView", closesOnBack: false)] private RaidCoreView m_View = null!;
    [FastPopup("RaidCompleteView", closeOnFadeClick: false)] private RaidCompleteView m_CompleteView = null!;

    private readonly Random m_Random = Runtime.NewRandom();
    private readonly SoftCurrencyFormatter m_AnalyticsFormatter = new("");
    private RaidCoreDto? m_Core;
    private EnemyPlayerInfo m_Enemy = new();
    private BigInteger m_Reward;
    private RaidResult? m_Result;
    private int m_EnemyInsuranceChance;

    /// <summary>Raised with what the player took.</summary>
    public event Action<BigInteger>? OnGetReward;
    /// <summary>Raised when the game is closed before the first find: the heist did not take place.</summary>
    public event Action<EnemyPlayerInfo>? OnBrokenOff;

    /// <summary>Prizes follow the income once it is large enough.</summary>
    public bool HasSmallPrizes => m_Core != null && m_IncomeController.GetIncomePerHour() < PrizesGrowFrom;
    /// <summary>The income an hour that is large enough.</summary>
    public BigInteger PrizesGrowFrom => m_Core?.MinIncomeThreshold ?? 0;
    public bool CanStart => m_Core is { Rewards.Count: > 0 } && !IsPlaying;
    /// <summary>Field of the running heist, until its reward is taken. As long only one finger counts: two would open two safes at once.</summary>
    public RaidGameField? GameField
    {
        get;
        private set
        {
            field = value;
            Runtime.Pointer.IsMultiTouch = value == null;
        }
    }

    public bool IsPlaying => GameField != null;

    public OperationStatus Initing()
    {
        m_ConfigLoader.LoadConfig("RaidConfigJson", out m_Core);
        m_EventManager.Subscribe<RaidGameCompletedSignal, RaidGameCompletedData>(this, OnGameCompleted);
        m_EventManager.Subscribe<RaidCoreRewardButtonClickSignal>(this, OnRewardButtonClick);
        m_EventManager.Subscribe<RaidGetCompleteRewardSignal>(this, GetCompleteReward);
        return OperationStatus.Done;
    }

    /// <summary>Percent: so likely an insured enemy is insured again when the player goes on.</summary>
    public void SetEnemyInsuranceChance(int chance) => m_EnemyInsuranceChance = chance;

    public void StartRaid(EnemyPlayerInfo enemy)
    {
        if (!CanStart) return;
        (m_Enemy, m_Reward, GameField) = (enemy, 0, new RaidGameField(m_Core!, m_EventManager, m_Random));
        m_View.ResetView(m_Core!, GameField);
        m_View.SetEnemyName(enemy.Name);
        m_View.Open();
    }

    private void OnGameCompleted(RaidGameCompletedData completed)
    {
        m_Reward += CalculateReward(completed.CompletedReward);
        var status = GameField switch
        {
            { WasContinued: true } => RaidContinueStatus.X2,
            { CanContinue: true } => RaidContinueStatus.LastChance,
            _ => RaidContinueStatus.None,
        };
        ShowResult(new RaidResult(m_Enemy, completed.CompletedReward, m_Reward, status, IsSecond: GameField!.WasContinued));
        m_View.PlayComplete(completed.CompletedReward, () => StartTask(OpenResult()));
    }

    private BigInteger CalculateReward(RaidRewardDto reward)
    {
        var income = HasSmallPrizes ? m_Core!.DefaultIncome : m_IncomeController.GetIncomePerHour();
        return income * (100 + m_Random.Next(reward.MinPercent, Math.Max(reward.MinPercent, reward.MaxPercent) + 1)) / 100;
    }

    private void ShowResult(RaidResult result) => m_CompleteView.UpdateInterface(m_Result = result);

    private IEnumerator OpenResult()
    {
        yield return Wait.RealSeconds(SecondsToTheResult);
        m_CompleteView.OpenUnasked();
    }

    // ---- for a ticket or a break

    private void OnRewardButtonClick()
    {
        if (m_Result is { ContinueStatus: not RaidContinueStatus.None })
            m_Shortcut.Take(AnalyticsInfo.RaidPlace, "reason", m_CompleteView.PrizeForGoingOn, RewardAdSuccessHandler);
    }

    private void RewardAdSuccessHandler()
    {
        if (m_Result is not { } result || GameField is not { } field) return;
        if (result.ContinueStatus == RaidContinueStatus.X2)
        {
            m_Reward *= 2;
            ShowResult(result with { Reward = m_Reward, ContinueStatus = RaidContinueStatus.None });
        }
        else if (result.ContinueStatus == RaidContinueStatus.LastChance)
        {
            m_Result = null;
            m_CompleteView.Close();
            m_Enemy.HasInsurance &= m_Random.NextDouble() * 100 < m_EnemyInsuranceChance;
            field.Continue();
            m_View.AskFor("raid/open_again");
        }
    }

    // ---- the end

    private void GetCompleteReward()
    {
        if (GameField is not { IsGameCompleted: true }) return;
        // The safes go first, behind the prize: they would be seen once more.
        m_View.Close();
        m_CompleteView.Close();
        Pay();
        m_EventManager.TriggerEvent<RaidShowInterSignal>();
    }

    private void Pay()
    {
        (GameField, m_Result) = (null, null);
        m_SoftCurrencyController.Add(m_Reward);
        OnGetReward?.Invoke(m_Reward);
        m_AnalyticsEventsRaid.SendPlayerAttack(m_Enemy.HasInsurance, m_AnalyticsFormatter.FormatForAnalytic(m_Reward));
    }

    protected override void OnCreated() => Runtime.Closing.Add(PayOnClosing);
    protected override void OnDestroyed() => Runtime.Closing.Remove(PayOnClosing);

    /// <summary>Pays what was found when the game is closed in a heist.</summary>
    private void PayOnClosing()
    {
        if (!IsPlaying) return;
        if (!m_Reward.IsZero) Pay();
        else
        {
            GameField = null;
            OnBrokenOff?.Invoke(m_Enemy);
        }
        m_DataManager.SaveByExit();
    }
}
