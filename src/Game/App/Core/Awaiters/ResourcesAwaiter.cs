namespace Core.Awaiters;

public sealed class AwaitResource(string name)
{
    public string Name { get; } = name;
    public bool IsLoaded { get; set; }
}

/// Several resources that are awaited together.
public sealed class ResourcesAwaiter(IReadOnlyDictionary<string, AwaitResource> resources)
{
    public bool IsResourcesLoaded() => resources.Values.All(resource => resource.IsLoaded);
}
