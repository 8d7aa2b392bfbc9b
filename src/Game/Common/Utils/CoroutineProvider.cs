using System.Collections;
using Common.Plugins;

namespace Common.Utils;

/// Runs timed tasks until the scene changes.
public sealed class CoroutineProvider : Component, ICoroutineRunner
{
    public static TaskHandle DoCoroutine(IEnumerator routine)
    {
        var self = Runtime.Current.State<Running>();
        if (!self.Host.Alive())
        {
            self.Host = new CoroutineProvider();
            Runtime.Current.Scenes.AddRoot(self.Host.Node);
        }
        return self.Host.StartTask(routine);
    }

    public static void Stop(IEnumerator routine)
    {
        if (Existing() is { } host) Runtime.Current.Tasks.Stop(host, routine);
    }

    public static void Stop(TaskHandle? handle) => Existing()?.StopTask(handle);

    public static void Destroy()
    {
        var self = Runtime.Current.State<Running>();
        if (!self.Host.Alive()) return;
        self.Host.StopAllTasks();
        self.Host.Node.Destroy();
        self.Host = null;
    }

    TaskHandle ICoroutineRunner.StartCoroutine(IEnumerator routine) => StartTask(routine);
    void ICoroutineRunner.StopCoroutine(TaskHandle? handle) => StopTask(handle);

    private static CoroutineProvider? Existing()
    {
        var host = Runtime.Current.State<Running>().Host;
        if (host.Alive()) return host;
        Log.Error(null, "CoroutineProvider doesnt exist");
        return null;
    }

    private sealed class Running
    {
        public CoroutineProvider? Host;
    }
}
