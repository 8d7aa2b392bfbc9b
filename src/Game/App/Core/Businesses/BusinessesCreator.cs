namespace App.Core.Businesses;

/// <summary>Marks the class of a kind with its category. One that serves several categories takes the category in its constructor.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class BusinessKindAttribute(string category) : Attribute
{
    public string Category { get; } = category;
}

/// <summary>Makes a business of a category. None for a category whose kind does not exist.</summary>
public sealed class BusinessesCreator
{
    private static readonly Lazy<Dictionary<string, Type>> s_kinds = new(() => (
        from type in typeof(IBusiness).Assembly.GetTypes()
        where type is { IsAbstract: false, IsClass: true } && type.IsAssignableTo(typeof(IBusiness))
        from BusinessKindAttribute kind in type.GetCustomAttributes(typeof(BusinessKindAttribute), false)
        select (kind.Category, type)).ToDictionary());

    public bool Knows(string category) => s_kinds.Value.ContainsKey(category);

    public IBusiness? Create(string category) => s_kinds.Value.GetValueOrDefault(category) is { } kind
        ? (IBusiness)Activator.CreateInstance(kind, kind.GetConstructor([typeof(string)]) == null ? [] : [category])!
        : null;
}
