using System.Collections;
using Common.ApplicationQuit.Signals;

namespace App.Core.Currency;

/// Looks every second whether an infinite time has ended, while the game is seen.
internal sealed class ExpiryCheck(Component owner, IEventManager eventManager, Func<bool> isInfinity, Action check)
{
    private TaskHandle? m_Task;

    public void Init()
    {
        eventManager.Subscribe<GetFocusSignal>(owner, StartWhenInfinite);
        eventManager.Subscribe<LostFocusSignal>(owner, Stop);
        StartWhenInfinite();
    }

    public void Dispose()
    {
        eventManager.UnSubscribe<GetFocusSignal>(owner);
        eventManager.UnSubscribe<LostFocusSignal>(owner);
    }

    public void StartWhenInfinite()
    {
        if (isInfinity() && m_Task is not { IsFinished: false }) m_Task = owner.StartTask(EverySecond());
    }

    private void Stop() => m_Task?.Stop();

    private IEnumerator EverySecond()
    {
        while (isInfinity())
        {
            yield return Wait.RealSeconds(1);
            check();
        }
    }
}
