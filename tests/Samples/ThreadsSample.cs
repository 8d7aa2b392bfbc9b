using System.Collections;
using Common.Plugins;
using Core.ApplicationQuit;
using Engine;
using OrvelDispatcher;
using Timer = Common.Plugins.Timer;

namespace Samples;

/// <summary>Work of another thread, while a countdown runs.</summary>
public sealed class ThreadsSample()
    : Sample("Other threads hand their results to the main loop. A timer tells each second of real time. One may hear when the game is left."), ICoroutineRunner
{
    private const int Seconds = 5;

    protected override void OnCreated()
    {
        var dispatcher = Node.Add(new DispatcherSceneController());
        Task.Run(() =>
        {
            var sum = Enumerable.Range(1, 1_000_000).Sum(number => (long)number);
            dispatcher.BeginInvoke(() => Say($"another thread has counted to {sum}"));
        });

        var timer = new Timer(new TimerArgs(TimeSpan.FromSeconds(1), this));
        timer.Attach(new GenericTimerTickListener(left => Say($"{left.TotalSeconds:0} s left")));
        timer.Run(TimeSpan.FromSeconds(Seconds));

        var observer = Node.Add(new ApplicationQuitObserver());
        observer.HivornInit();
        observer.Attach(new GenericApplicationQuitListener(() => Say("the game is left")));
    }

    TaskHandle ICoroutineRunner.StartCoroutine(IEnumerator routine) => StartTask(routine);
    void ICoroutineRunner.StopCoroutine(TaskHandle? handle) => StopTask(handle);
}
