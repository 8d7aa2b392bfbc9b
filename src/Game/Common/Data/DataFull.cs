namespace Common.Data;

/// The latest good text of every record.
public sealed class DataFull
{
    private readonly Dictionary<string, ObjectRepository> m_Data = [];

    public void AddData(ObjectRepository entry) => m_Data[entry.ObjectType] = entry;
    public List<ObjectRepository> GetRepositories() => [.. m_Data.Values];
    public ObjectRepositoriesContainer GetContainer() => new() { ObjectRepositories = GetRepositories() };
}
