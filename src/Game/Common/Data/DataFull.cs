namespace Common.Data;

/// <summary>The latest good text of every record.</summary>
public sealed class DataFull
{
    private readonly Dictionary<string, ObjectRepository> m_Data = [];

    public void AddData(ObjectRepository entry) => m_Data[entry.ObjectType] = entry;

    /// <summary>Replaces all that was there.</summary>
    public void AddAllData(IEnumerable<ObjectRepository> entries)
    {
        m_Data.Clear();
        foreach (var entry in entries) AddData(entry);
    }

    public void ChangeData(string name, string text)
    {
        if (name == "") Log.Error(null, "Why do you want save null controller");
        else AddData(new ObjectRepository(name, text));
    }

    public string? GetData(string name) => m_Data.GetValueOrDefault(name)?.Object;
    public List<ObjectRepository> GetRepositories() => [.. m_Data.Values];
    public ObjectRepositoriesContainer GetContainer() => new() { ObjectRepositories = GetRepositories() };
}
