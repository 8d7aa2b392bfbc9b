namespace Core.HivornControllers;

internal static class SceneComponents
{
    /// <summary>Everything in the scene, hidden objects included, depth first. What survived earlier scenes belongs to none.</summary>
    public static Component[] All() => Runtime.Current.Scenes.Roots.SelectMany(root => root.GetAllInChildren<Component>()).ToArray();
}
