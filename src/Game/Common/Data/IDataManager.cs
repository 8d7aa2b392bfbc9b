namespace Common.Data;

/// Where features find their saved records.
public interface IDataManager
{
    Result<IData> GetData(string key);
    /// Saves everything at once.
    void SaveByExit();
    /// What is in memory is no longer the player's progress; the files stay as they are.
    void StopSaving() { }
    /// Whether the last save reached the disk.
    bool IsSaved => true;
    /// The progress was reset, and the scene that still runs belongs to the old one: what happens in it no longer counts.
    bool IsStartingOver => false;
}

/// After every save: whether it reached the disk.
public sealed class SavedSignal : ISignal<bool>;

public static class DataManagerExtensions
{
    /// The live record of that class. A feature takes it in its `Initing` step and keeps it.
    public static T GetData<T>(this IDataManager manager) where T : class, IData =>
        manager.GetData(typeof(T).Name).Object as T ?? throw new InvalidOperationException($"there is no saved record {typeof(T).Name}");
}
