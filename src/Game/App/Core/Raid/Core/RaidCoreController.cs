using System.Collections;
using System.Numerics;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Raid.View;
using App.Core.SkipIt;
using App.Core.UI;
using Common.Analytics;

namespace App.Core.Raid;

/// <summary>What the player can do besides taking the reward.</summary>
public enum RaidContinueStatus { None, X2, LastChance }

/// <summary>Runs a heist: the player opens safes until three are alike, may go on for more, and takes it all.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 1000)]
public sealed class RaidCoreController : Component, IControlEntity
{
    private const double SecondsToTheResult = 1, SecondsOfSuspense = 4;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IncomeController m_IncomeController = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private LawsuitCurrencyController m_LawsuitCurrencyController = null!;
    [Inject] private PaidShortcut m_Shortcut = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IAnalyticsEventsRaid m_AnalyticsEventsRaid = null!;
    [FastWindow("RaidCoreView", closesOnBack: false)] private RaidCoreView m_View = null!;
    [FastPopup("RaidCompleteView", closeOnFadeClick: false)] private RaidCompleteView m_CompleteView = null!;

    private readonly Random m_Random = Runtime.NewRandom();
    private readonly SoftCurrencyFormatter m_AnalyticsFormatter = new("");
    private RaidCoreDto? m_Core;
    private EnemyPlayerInfo m_Enemy = new();
    private BigInteger m_Reward, m_Stolen, m_Income;
    private RaidContinueStatus m_ContinueStatus;

    /// <summary>In percent: an insured enemy is insured again when the player goes on.</summary>
    public int EnemyInsuranceChance { get; set; }
    /// <summary>Carries what the player took.</summary>
    public event Action<BigInteger>? OnGetReward;

    public bool CanStart => m_Core is { Rewards.Count: > 0 } && !IsPlaying;
    /// <summary>There while a heist runs, until its reward is taken.</summary>
    public RaidGameField? GameField { get; private set; }
    public bool IsPlaying => GameField != null;

    public OperationStatus Initing()
    {
        m_ConfigLoader.LoadConfig("RaidConfigJson", out m_Core);
        m_EventManager.Subscribe<RaidGameCompletedSignal, RaidGameCompletedData>(this, OnGameCompleted);
        m_EventManager.Subscribe<RaidCoreRewardButtonClickSignal>(this, GoOn);
        m_EventManager.Subscribe<RaidGetCompleteRewardSignal, bool>(this, GetCompleteReward);
        return OperationStatus.Done;
    }

    /// <summary>`stolen`: what the enemy took from the player lies there still, and comes back with the first find.</summary>
    public void StartRaid(EnemyPlayerInfo enemy, BigInteger stolen = default)
    {
        if (!CanStart) return;
        m_Income = m_Core!.RivalIncome(m_IncomeController.GetIncomePerHour());
        (m_Enemy, m_Stolen, m_Reward, GameField) = (enemy, stolen, 0, new RaidGameField(m_Core!, m_EventManager, m_Random, new RivalSafes(enemy.Name)));
        m_View.Open();
        m_View.ResetView(enemy.Name, m_Core!, GameField, WorthOf, IsPractised);
    }

    private void OnGameCompleted(RaidGameCompletedData completed)
    {
        // Nothing comes up between the last safe and the loot.
        Attention.Take(SecondsOfSuspense);
        m_Reward += CalculateReward(completed.CompletedReward);
        if (!GameField!.WasContinued) m_Reward += m_Stolen;
        if (IsDoubled) Double();
        m_ContinueStatus = GameField switch
        {
            { WasContinued: true } => IsDoubled ? RaidContinueStatus.None : RaidContinueStatus.X2,
            { CanContinue: true } => RaidContinueStatus.LastChance,
            _ => RaidContinueStatus.None,
        };
        m_View.PlayComplete(completed.CompletedReward, () => StartTask(ShowResult(completed.CompletedReward)));
    }

    /// <summary>Only the first heist asks whether to double. Later ones do it by themselves: one break is enough.</summary>
    private bool IsPractised => !m_DataManager.GetData<RaidData>().Received.IsZero;
    private bool IsDoubled => IsPractised && GameField is { WasContinued: true };

    /// <summary>What the player has got back was never more.</summary>
    private void Double() => m_Reward += m_Reward - m_Stolen;

    private BigInteger CalculateReward(RaidRewardDto reward) => Reward(m_Random.Next(reward.MinPercent, Math.Max(reward.MinPercent, reward.MaxPercent) + 1));

    private BigInteger Reward(int percent) => Worth(m_Income, percent, new RivalSafes(m_Enemy.Name).Wealth);
    private static BigInteger Worth(BigInteger income, int percent, int wealth) => income * (100 + percent) * wealth / (100 * RivalSafes.Whole);

    /// <summary>"$ 12 000", or "$ 12 000+" when it may be more.</summary>
    private string WorthOf(RaidRewardDto reward) => Money.Brief(Reward(reward.MinPercent)) + (reward.MaxPercent > reward.MinPercent ? "+" : "");

    /// <summary>What the next ticket or break can bring.</summary>
    private string Chance => m_ContinueStatus switch
    {
        RaidContinueStatus.X2 => "+ " + Money.Brief(m_Reward - m_Stolen),
        RaidContinueStatus.LastChance => TranslationManager.Format("raid/at_least", "raid", Money.Brief(LeastOfGoingOn)),
        _ => "",
    };

    private BigInteger LeastOfGoingOn
    {
        get
        {
            var find = m_Core!.Rewards.Where(reward => GameField!.GetProgress(reward) < m_Core.RequiredForWin).Min(reward => Reward(reward.MinPercent));
            return IsPractised ? m_Reward - m_Stolen + 2 * find : find;
        }
    }

    private IEnumerator ShowResult(RaidRewardDto reward)
    {
        yield return Wait.RealSeconds(SecondsToTheResult);
        var isNew = true;
        m_CompleteView.Open(() =>
        {
            m_CompleteView.UpdateInterface(new RaidResult(m_Enemy, reward, m_Reward)
            {
                Stolen = m_Stolen,
                IsSecond = GameField is { WasContinued: true },
                IsDoubled = IsDoubled,
                Status = m_ContinueStatus,
                Chance = Chance,
                RaidsLeft = m_LawsuitCurrencyController.Info.Value,
            });
            if (isNew) m_CompleteView.Celebrate(m_Reward);
            isNew = false;
        });
    }

    // ---- for a ticket or a break

    private void GoOn()
    {
        if (m_ContinueStatus != RaidContinueStatus.None) m_Shortcut.Take(AnalyticsInfo.RaidPlace, "reason", m_CompleteView.PrizeForGoingOn, GoOnAtOnce);
    }

    private void GoOnAtOnce()
    {
        var status = m_ContinueStatus;
        m_ContinueStatus = RaidContinueStatus.None;
        if (status == RaidContinueStatus.X2)
        {
            Double();
            m_CompleteView.Double(m_Reward);
        }
        else if (GameField is { } field)
        {
            m_CompleteView.Close();
            m_Enemy.HasInsurance &= m_Random.NextDouble() * 100 < EnemyInsuranceChance;
            m_View.GoOn(field.Continue());
        }
    }

    // ---- the end

    private void GetCompleteReward(bool goesOn)
    {
        if (GameField is not { IsGameCompleted: true }) return;
        m_CompleteView.Close();
        Pay();
        if (goesOn) m_EventManager.TriggerEvent<StartRaidSignal>();
        // The next rival's safes stand where these have stood.
        if (!IsPlaying) m_View.Close();
        m_EventManager.TriggerEvent<RaidShowInterSignal>();
    }

    private void Pay()
    {
        GameField = null;
        m_SoftCurrencyController.Add(m_Reward);
        m_AnalyticsEventsRaid.SendPlayerAttack(m_Enemy.HasInsurance, m_AnalyticsFormatter.FormatForAnalytic(m_Reward));
        OnGetReward?.Invoke(m_Reward);
    }

    protected override void OnCreated() => Runtime.Closing.Add(PayOnClosing);
    protected override void OnDestroyed() => Runtime.Closing.Remove(PayOnClosing);

    /// <summary>
    /// What was found is paid also when the game is closed instead. Before the first find revenge brings back what was stolen, and any other raid is left.
    /// </summary>
    private void PayOnClosing()
    {
        if (!IsPlaying) return;
        if (m_Reward.IsZero) m_Reward = m_Stolen;
        if (!m_Reward.IsZero) Pay();
        else
        {
            GameField = null;
            m_LawsuitCurrencyController.Add(1, skipMaxValue: true);
        }
        m_DataManager.SaveByExit();
    }
}
