using App.Core.Clicker.Dto;
using Common.Advertisement;
using Common.Analytics;
using SkiaSharp;

namespace App.Core.Clicker.Shortcuts;

/// <summary>A shortcut on the income screen. The clicker finds each one by itself and shows, sells and counts it.</summary>
public abstract class ClickerShortcut : Component
{
    [Inject] protected IEventManager m_EventManager = null!;

    /// <summary>Name among the timed offers.</summary>
    public abstract string Key { get; }
    public abstract string Drawing { get; }
    public abstract SKColor Light { get; }
    /// <summary>Name of the place in the statistics.</summary>
    public virtual string Place => AnalyticsInfo.ClickerPlace;
    public abstract string Reason { get; }

    /// <summary>Words on the card: the effect, and in a second line its length.</summary>
    public abstract string GetOffer(ClickerLevelDto level);
    public Prize GetPrize(ClickerLevelDto level) => new(AssetCatalog.Picture(Drawing), GetOffer(level).Split('\n')[0]) { Light = Light };
    /// <summary>Words on the card of a running shortcut.</summary>
    public virtual string GetRunningText(ClickerLevelDto level) => "";

    /// <summary>True while there is something to give.</summary>
    public virtual bool CanBeShown => true;
    /// <summary>Length of its effect; 0 for what is done at once.</summary>
    public virtual int Seconds => 0;
    public virtual int SecondsLeft { get; private set; }
    public bool IsRunning { get; private set; }
    /// <summary>Pay per tap while it runs, if that changes.</summary>
    public virtual ClickerPaymentsDto? GetPayments(ClickerLevelDto level) => null;

    public void Begin()
    {
        SecondsLeft = Seconds;
        IsRunning = Seconds > 0;
        OnBegun();
        if (!IsRunning) TellEnded();
    }

    protected void End()
    {
        if (!IsRunning) return;
        IsRunning = false;
        TellEnded();
    }

    protected virtual void OnBegun() { }

    /// <summary>Called each second that the game is seen. The second in which it began does not count.</summary>
    public virtual void CountSecond()
    {
        if (IsRunning && SecondsLeft-- <= 0) End();
    }

    // ---- its signals

    /// <summary>Tells that the card was tapped.</summary>
    public abstract void TellClick();
    /// <summary>Tells that the shortcut has been paid for.</summary>
    public abstract void TellWatched();
    protected abstract void TellEnded();
    public abstract void Listen(object listener, Action? onClick = null, Action? onWatched = null, Action? onEnded = null);
}

/// <summary>A shortcut with its three signals: its card was tapped, it has been paid for, its effect is over.</summary>
public abstract class ClickerShortcut<TClick, TWatched, TEnded> : ClickerShortcut
{
    public override void TellClick() => m_EventManager.TriggerEvent<TClick>();
    public override void TellWatched() => m_EventManager.TriggerEvent<TWatched>();
    protected override void TellEnded() => m_EventManager.TriggerEvent<TEnded>();

    public override void Listen(object listener, Action? onClick = null, Action? onWatched = null, Action? onEnded = null)
    {
        if (onClick != null) m_EventManager.Subscribe<TClick>(listener, onClick);
        if (onWatched != null) m_EventManager.Subscribe<TWatched>(listener, onWatched);
        if (onEnded != null) m_EventManager.Subscribe<TEnded>(listener, onEnded);
    }
}
