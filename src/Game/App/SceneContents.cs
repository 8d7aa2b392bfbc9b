using System.Collections.Concurrent;
using System.Reflection;
using App.Core.SceneManagers;
using App.Core.SceneManagers.CoreScene;
using App.Core.SceneManagers.StartScene;

namespace App;

/// <summary>
/// What a scene holds: its manager, the controllers whose classes name one of its stages, and the components that ask to be in it.
/// Each has an object of its own; what stands on it is told by the class.
/// </summary>
public static class SceneContents
{
    private static readonly Lazy<Type[]> s_components = new(() => typeof(SceneContents).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsDefined(typeof(UnplacedAttribute), false)
            && (type.IsDefined(typeof(StageAttribute), false) || type.IsDefined(typeof(InSceneAttribute), false)))
        .ToArray());
    private static readonly ConcurrentDictionary<string, Type[]> s_known = [];

    /// <summary>Looking through all classes takes a while; another thread may do it before.</summary>
    public static void Prepare()
    {
        Of(SceneNames.Start);
        Of(SceneNames.Core);
    }

    /// <summary>Components of a scene, in the order they start.</summary>
    public static IReadOnlyList<Type> Of(string scene) => s_known.GetOrAdd(scene, Find);

    private static Type[] Find(string scene)
    {
        var stages = ManagerOf(scene).CreateStages().Select(stage => stage.GetName()).ToList();
        return [.. s_components.Value
            .Select(type => (Type: type, Place: PlaceIn(scene, stages, type)))
            .Where(found => found.Place != null)
            .OrderBy(found => found.Place).ThenBy(found => found.Type.FullName, StringComparer.Ordinal)
            .Select(found => found.Type)];
    }

    public static IEnumerable<Node> Build(string scene)
    {
        // The manager's hooks run first: it fills all others before theirs do.
        yield return ManagerOf(scene).Node;
        foreach (var type in Of(scene)) yield return ((Component)Activator.CreateInstance(type)!).Node;
    }

    private static SceneStartManager ManagerOf(string scene) => scene == SceneNames.Start ? new StartSceneManager() : new CoreSceneManager();

    private static (int Stage, int Order)? PlaceIn(string scene, List<string> stages, Type type)
    {
        foreach (var declared in type.GetCustomAttributes<StageAttribute>(false))
            if (stages.IndexOf(declared.GetName()) is var stage and >= 0) return (stage, declared.GetOrder());
        return type.GetCustomAttributes<InSceneAttribute>(false).Any(declared => declared.Scene == scene) ? (stages.Count, 0) : null;
    }
}
