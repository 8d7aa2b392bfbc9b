namespace Common.Serialization;

/// <summary>Writes an object to a file and reads it back. Failures are logged, never thrown.</summary>
public interface IFileSerializer
{
    /// <summary>Whether the file now holds the object. If not, it holds what it held before.</summary>
    bool Save<T>(T data, string path);
    /// <summary>An empty file exists and holds no object: test both.</summary>
    Result<T> Load<T>(string path);
}
