namespace ResourceManager;

/// <summary>How the loader destroys a copy it lets go.</summary>
public interface IDestroyStrategy
{
    void Destroy(Node instance);
}

public sealed class CommonDestroyStrategy : IDestroyStrategy
{
    public void Destroy(Node instance) => instance.Destroy();
}
