using System.Collections;
using Common.Plugins;

namespace Common.Utils;

/// Runs the timed tasks of objects that are no components. Survives every scene, but `StopAll` ends its tasks before the core scene is loaded.
public sealed class GlobalCoroutineProvider : Component, ICoroutineRunner
{
    public static TaskHandle DoCoroutine(IEnumerator routine)
    {
        var self = Runtime.Current.State<Running>();
        if (!self.Host.Alive())
        {
            self.Host = new GlobalCoroutineProvider();
            Runtime.Current.Scenes.AddRoot(self.Host.Node).SurviveSceneLoads();
        }
        return self.Host.StartTask(routine);
    }

    public static void Stop(IEnumerator routine)
    {
        if (Existing() is { } host) Runtime.Current.Tasks.Stop(host, routine);
    }

    public static void Stop(TaskHandle? handle) => Existing()?.StopTask(handle);

    public static void StopAll() => Get()?.StopAllTasks();

    /// None before the first task.
    public static GlobalCoroutineProvider? Get() => Runtime.Current.State<Running>().Host is { } host && host.Alive() ? host : null;

    TaskHandle ICoroutineRunner.StartCoroutine(IEnumerator routine) => StartTask(routine);
    void ICoroutineRunner.StopCoroutine(TaskHandle? handle) => StopTask(handle);

    private static GlobalCoroutineProvider? Existing()
    {
        var host = Get();
        if (host == null) Log.Error(null, "GlobalCoroutineProvider doesnt exist");
        return host;
    }

    private sealed class Running
    {
        public GlobalCoroutineProvider? Host;
    }
}
