namespace Core.Awaiters;

public sealed class AwaitResource(string name)
{
    public string Name { get; } = name;
    public bool IsLoaded { get; set; }
}

/// <summary>Several resources that are awaited together.</summary>
public sealed class ResourcesAwaiter(IReadOnlyDictionary<string, AwaitResource> resources)
{
    public bool IsResourcesLoaded() => resources.Values.All(resource => resource.IsLoaded);
}
