using App.Core.Clicker.Signal;
using App.Core.InstantIncome.Runtime.Signals;

namespace App.Core.FomoReward;

/// <summary>Follows one reward: when it was taken, and when its effect has ended.</summary>
public interface IFomoRewardStrategy
{
    string Key { get; }
    void Enable(Action onWatched, Action onDepleted);
    void Disable();
}

/// <summary>The effect begins with one signal and ends with another.</summary>
public abstract class FomoRewardStrategy<TWatched, TDepleted> : IFomoRewardStrategy
{
    private Action? m_OnWatched, m_OnDepleted;

    protected FomoRewardStrategy(string key, IEventManager eventManager)
    {
        Key = key;
        eventManager.Subscribe<TWatched>(this, OnWatched);
        eventManager.Subscribe<TDepleted>(this, OnDepleted);
    }

    public string Key { get; }
    public bool Enabled { get; private set; }
    public bool RewardActive { get; private set; }

    public void Enable(Action onWatched, Action onDepleted)
    {
        (m_OnWatched, m_OnDepleted) = (onWatched, onDepleted);
        Enabled = true;
    }

    public void Disable() => Enabled = false;

    private void OnWatched()
    {
        if (!Enabled || RewardActive) return;
        RewardActive = true;
        m_OnWatched!();
    }

    private void OnDepleted()
    {
        if (!Enabled || !RewardActive) return;
        RewardActive = false;
        m_OnDepleted!();
    }
}

public sealed class IncomeFomoStrategy(IEventManager eventManager)
    : FomoRewardStrategy<ClickerBoostWatchSignal, ClickerBoostEndedSignal>("income", eventManager);

public sealed class AutoClickerFomoStrategy(IEventManager eventManager)
    : FomoRewardStrategy<AutoClickRewardWatchSignal, AutoClickEndedSignal>("autoclicker", eventManager);

public sealed class InstantIncomeFomoStrategy(IEventManager eventManager)
    : FomoRewardStrategy<InstantIncomeWatchedSignal, InstantIncomeActivatedSignal>("instant_income", eventManager);
