namespace Core.Scene;

/// Puts a component that takes no part in the staged start-up into a scene.
/// Controllers need none: they are in the scenes whose stages their classes name.
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class InSceneAttribute(string scene) : Attribute
{
    public string Scene { get; } = scene;
}

/// A developer's sample: no scene holds it.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SampleAttribute : Attribute;
