using App.Core.Clicker.Dto;
using Common.Advertisement;
using Common.Analytics;
using SkiaSharp;

namespace App.Core.Clicker.Shortcuts;

/// <summary>What a break sets going on the income screen. The clicker finds each one by itself and shows, sells and counts it.</summary>
public abstract class ClickerShortcut : Component
{
    [Inject] protected IEventManager m_EventManager = null!;

    /// <summary>Under this name it takes its turn among the offers.</summary>
    public abstract string Key { get; }
    public abstract string Drawing { get; }
    public abstract SKColor Light { get; }
    /// <summary>For the statistics.</summary>
    public virtual string Place => AnalyticsInfo.ClickerPlace;
    public abstract string Reason { get; }

    /// <summary>What it gives, and in a second line for how long.</summary>
    public abstract string GetOffer(ClickerLevelDto level);
    public Prize GetPrize(ClickerLevelDto level) => new(AssetCatalog.Picture(Drawing), GetOffer(level).Split('\n')[0]) { Light = Light };
    /// <summary>What it is called while it runs.</summary>
    public virtual string RunningName => "";

    /// <summary>Whether the shortcut would bring something now.</summary>
    public virtual bool CanBeShown => true;
    /// <summary>Whether it is worth a turn among the offers. Once offered it stays, as long as it can be shown.</summary>
    public virtual bool IsWorthOffering => CanBeShown;
    /// <summary>None for what is done at once.</summary>
    public virtual int Seconds => 0;
    public virtual int SecondsLeft { get; private set; }
    public bool IsRunning { get; private set; }
    /// <summary>What taps pay while it runs, if that changes.</summary>
    public virtual ClickerPaymentsDto? GetPayments(ClickerLevelDto level) => null;

    /// <summary>Called when the shortcut has been paid for.</summary>
    public void Begin() => Begin(Seconds);

    /// <summary>Also goes on with what is left when the game opens again.</summary>
    public void Begin(int seconds)
    {
        SecondsLeft = seconds;
        IsRunning = seconds > 0;
        OnBegun(seconds);
        TellWatched();
        if (!IsRunning) TellEnded();
    }

    protected void End()
    {
        if (!IsRunning) return;
        IsRunning = false;
        TellEnded();
    }

    protected virtual void OnBegun(int seconds) { }

    /// <summary>Called each second that the game is seen. The second in which the boost began does not count.</summary>
    public virtual void CountSecond()
    {
        if (IsRunning && SecondsLeft-- <= 0) End();
    }

    // ---- its signals

    /// <summary>Called when the shortcut's card was tapped.</summary>
    public abstract void TellClick();
    protected abstract void TellWatched();
    protected abstract void TellEnded();
    public abstract void ListenToClick(object listener, Action onClick);
    public abstract void ListenToEffect(object listener, Action onWatched, Action onEnded);
}

/// <summary>The signals are told when its card is tapped, when it has been paid for, and when its effect is over.</summary>
public abstract class ClickerShortcut<TClick, TWatched, TEnded> : ClickerShortcut
{
    public override void TellClick() => m_EventManager.TriggerEvent<TClick>();
    protected override void TellWatched() => m_EventManager.TriggerEvent<TWatched>();
    protected override void TellEnded() => m_EventManager.TriggerEvent<TEnded>();

    public override void ListenToClick(object listener, Action onClick) => m_EventManager.Subscribe<TClick>(listener, onClick);

    public override void ListenToEffect(object listener, Action onWatched, Action onEnded)
    {
        m_EventManager.Subscribe<TWatched>(listener, onWatched);
        m_EventManager.Subscribe<TEnded>(listener, onEnded);
    }
}
