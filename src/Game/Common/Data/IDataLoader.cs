using Common.Serialization;

namespace Common.Data;

/// <summary>Moves records between memory and a file. Each call answers whether it worked, and tells the callback too.</summary>
public interface IDataLoader
{
    /// <summary>Adds the file's records to those that are there.</summary>
    bool Load(DataFull? data, string path, Action<bool>? callback = null);
    bool Save(ObjectRepositoriesContainer container, string path, Action<bool>? callback = null);
    bool SaveHistory(FileHistoryData container, string path, Action<bool>? callback = null);
}

public sealed class FileDataLoader(IFileSerializer fileSerializer) : IDataLoader
{
    public bool Load(DataFull? data, string path, Action<bool>? callback = null)
    {
        var read = fileSerializer.Load<ObjectRepositoriesContainer>(path);
        var entries = read.Object?.ObjectRepositories is { } all && all.TrueForAll(entry => entry?.ObjectType != null) ? all : null;
        if (!read.IsExist) Log.Error(null, $"error in json deserializing. file: {path}");
        else if (entries == null) Log.Error(null, "error in deserialization result is null");
        else
        {
            if (data == null) Log.Error(null, "Data in load from file null what");
            foreach (var entry in entries) data?.AddData(entry);
            Log.Info(null, "load big file: done");
        }
        return Tell(entries != null, callback);
    }

    public bool Save(ObjectRepositoriesContainer container, string path, Action<bool>? callback = null)
    {
        var isSaved = false;
        if (container.ObjectRepositories is not { Count: > 0 }) Log.Error(null, "Saving >> Save cannot be done cause data not loaded");
        else isSaved = fileSerializer.Save(container, path);
        if (isSaved) Log.Info(null, $"Saving >> {path} save successful");
        return Tell(isSaved, callback);
    }

    public bool SaveHistory(FileHistoryData container, string path, Action<bool>? callback = null) =>
        Tell(fileSerializer.Save(container, path), callback);

    private static bool Tell(bool result, Action<bool>? callback)
    {
        callback?.Invoke(result);
        return result;
    }
}
