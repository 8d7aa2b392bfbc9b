using System.Collections;
using Common.Plugins;

namespace Common.Utils;

/// <summary>Runs the timed tasks of objects that are no components, on a component that exists from the first of them on.</summary>
public abstract class TaskHost<TSelf> : Component, ICoroutineRunner where TSelf : TaskHost<TSelf>, new()
{
    /// <summary>The host, which comes with the first task.</summary>
    public static TSelf? Get() => Runtime.Current.State<Running>().Host is { } host && host.Alive() ? host : null;

    public static TaskHandle DoCoroutine(IEnumerator routine) => (Get() ?? Make()).StartTask(routine);

    public static void Stop(IEnumerator routine)
    {
        if (Existing() is { } host) Runtime.Current.Tasks.Stop(host, routine);
    }

    public static void Stop(TaskHandle? handle) => Existing()?.StopTask(handle);

    TaskHandle ICoroutineRunner.StartCoroutine(IEnumerator routine) => StartTask(routine);
    void ICoroutineRunner.StopCoroutine(TaskHandle? handle) => StopTask(handle);

    /// <summary>The next task gets a new component.</summary>
    protected static void Forget() => Runtime.Current.State<Running>().Host = null;

    private static TSelf Make()
    {
        var host = Runtime.Current.State<Running>().Host = new TSelf();
        Runtime.Current.Scenes.AddRoot(host.Node);
        return host;
    }

    private static TSelf? Existing()
    {
        var host = Get();
        if (host == null) Log.Error(null, $"{typeof(TSelf).Name} doesnt exist");
        return host;
    }

    private sealed class Running
    {
        public TSelf? Host;
    }
}

/// <summary>Survives every scene, but its tasks end before the core scene is loaded.</summary>
public sealed class GlobalCoroutineProvider : TaskHost<GlobalCoroutineProvider>
{
    public static void StopAll() => Get()?.StopAllTasks();

    protected override void OnCreated() => Node.SurviveSceneLoads();
}

/// <summary>A host that ends with its scene.</summary>
public sealed class CoroutineProvider : TaskHost<CoroutineProvider>
{
    public static void Destroy()
    {
        if (Get() is not { } host) return;
        host.StopAllTasks();
        host.Node.Destroy();
        Forget();
    }
}
