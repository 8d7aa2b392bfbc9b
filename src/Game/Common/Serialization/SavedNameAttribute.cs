namespace Common.Serialization;

/// <summary>
/// The name under which a class stands in saved files where a member may hold one of several classes.
/// Never change it; the class may be renamed and moved freely. A class without one cannot be saved there.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SavedNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
