namespace Common.Spawner;

/// <summary>Destroys objects; those of a pool go back to it.</summary>
public static class ObjectDestroyer
{
    public static void Destroy(Node node)
    {
        if (node.Get<IPoolReturner>() is { } pooled) pooled.ReturnInPool?.Invoke();
        else node.Destroy();
    }
}
