namespace Common.Serialization;

/// Writes an object to a file and reads it back. Failures are logged, never thrown.
public interface IFileSerializer
{
    /// Whether the file now holds the object. If not, it holds what it held before.
    bool Save<T>(T data, string path);
    /// An empty file exists and holds no object: test both.
    Result<T> Load<T>(string path);
}
