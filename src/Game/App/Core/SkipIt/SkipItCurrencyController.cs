using System.Numerics;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Signal;
using App.Core.Currency.External;
using App.Core.Quests;
using Common.Advertisement.Signals;

namespace App.Core.SkipIt;

/// <summary>Owns the tickets. One ticket stands for one video; free ones are spent first.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 110, typeof(ProxyWindowFeaturesController))]
public sealed class SkipItCurrencyController : Component, IControlEntity
{
    public const string CurrencyKey = "SkipIt";
    public const string FreeConfigKey = "SkipItFreeConfig";
    public const string FreeWindowKey = "SkipItFreeWindow";
    public const int FreeTickets = 3;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private QuestsController m_QuestsController = null!;
    [FastPopup(FreeWindowKey, closeOnFadeClick: false)] private SkipItFreeWindow m_FreeWindow = null!;

    private SkipItCurrencyData? m_Data;
    private SkipItFreeDto m_FreeDto = new();
    private bool m_DelayingFreeSkipIts;

    public string GetCurrencyKey() => CurrencyKey;
    public BigInteger Value => m_Data == null ? 0 : m_Data.FreeCount + m_Data.PaidCount;
    public bool IsEnough(BigInteger value) => Value >= value;

    public void Add(BigInteger value, SkipItType type)
    {
        if (m_Data == null) return;
        if (type == SkipItType.Paid) m_Data.PaidCount += value;
        else m_Data.FreeCount += value;
        TellChange();
    }

    /// <summary>The answer comes inside the call; `Free` when free tickets covered it all.</summary>
    public void Spend(BigInteger value, Action<SkipItType, bool> callback)
    {
        if (m_Data == null || value > Value)
        {
            callback(SkipItType.Paid, false);
            return;
        }
        var free = BigInteger.Min(value, m_Data.FreeCount);
        m_Data.FreeCount -= free;
        m_Data.PaidCount -= value - free;
        callback(free.Sign > 0 && free == value ? SkipItType.Free : SkipItType.Paid, true);
        TellChange();
    }

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadConfig<SkipItFreeDto>(FreeConfigKey, out var config)) m_FreeDto = config;
        m_EventManager.Subscribe<GetSkipItCurrencySignal, ISkipItCurrencyView>(this, view => view.SetSkipItValue(Value));
        m_EventManager.Subscribe<ClickerBoostEndedSignal>(this, OnBoostEnded);
        m_Data = m_DataManager.GetData<SkipItCurrencyData>();
        if (!m_QuestsController.IsActive) m_FreeWindow.Init();
        if (m_Data.WasCreatedJustNow) m_Data.IsNewPlayer = !HasReachedLevel;
        if (!m_Data.FreeRewardWasReceived && !m_QuestsController.IsActive) AwaitFreeTickets(m_Data);
        TellChange();
        return OperationStatus.Done;
    }

    private void TellChange() => m_EventManager.TriggerEvent<ChangeSkipItCurrencySignal, BigInteger>(Value);

    // ---- the free tickets, once

    private bool HasReachedLevel => m_ClickerController.Level + 1 >= m_FreeDto.ClickerLevel;

    private void AwaitFreeTickets(SkipItCurrencyData data)
    {
        if (data.IsNewPlayer) m_EventManager.Subscribe<CompleteUpgradeClickerSignal, int>(this, _ => OnLevel());
        else m_EventManager.Subscribe<RewardVideoShownSignal, string>(this, _ =>
        {
            if (++data.RewardAdCount >= m_FreeDto.RewardAdCount) GiveFreeTickets();
        });
    }

    private void OnLevel()
    {
        if (!HasReachedLevel) return;
        // Nothing covers the screen while the player taps for more.
        if (m_ClickerController.IsClickerBoostActive) m_DelayingFreeSkipIts = true;
        else GiveFreeTickets();
    }

    private void OnBoostEnded()
    {
        if (!m_DelayingFreeSkipIts || !HasReachedLevel) return;
        m_DelayingFreeSkipIts = false;
        GiveFreeTickets();
    }

    private void GiveFreeTickets()
    {
        if (m_Data is not { FreeRewardWasReceived: false }) return;
        m_Data.FreeRewardWasReceived = true;
        Add(FreeTickets, SkipItType.Free);
        m_FreeWindow.OpenUnasked();
        m_FreeWindow.AfterOpen();
    }
}
