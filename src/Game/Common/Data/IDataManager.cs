namespace Common.Data;

/// <summary>Where features find their saved records.</summary>
public interface IDataManager
{
    Result<IData> GetData(string key);
    /// <summary>Saves everything at once.</summary>
    void SaveByExit();
    /// <summary>Memory no longer holds the player's progress: the files stay as they are.</summary>
    void StopSaving() { }
    /// <summary>Whether the last save reached the disk.</summary>
    bool IsSaved => true;
    /// <summary>The progress was reset, and the scene that still runs belongs to the old one: what happens in it no longer counts.</summary>
    bool IsStartingOver => false;
}

/// <summary>Raised after every save; tells whether it reached the disk.</summary>
public sealed class SavedSignal : ISignal<bool>;

public static class DataManagerExtensions
{
    /// <summary>The live record of that class. A feature takes it in its `Initing` step and keeps it.</summary>
    public static T GetData<T>(this IDataManager manager) where T : class, IData =>
        manager.GetData(typeof(T).Name).Object as T ?? throw new InvalidOperationException($"there is no saved record {typeof(T).Name}");
}
