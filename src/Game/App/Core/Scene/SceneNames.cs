namespace Core.Scene;

public static class SceneNames
{
    public const string Start = "StartScene";
    public const string Core = "CoreScene";
}
