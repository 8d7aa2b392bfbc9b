namespace Common.Serialization;

/// Turns an object into text and back. Failures are logged, never thrown: a failed save is the empty text.
public interface ISerializer
{
    string Save<T>(T data);
    /// `type` is the class to create, `T` what the caller takes it as.
    Result<T> Load<T>(string stringData, Type type);
    /// From a text that `Load` refuses: all of it that can be read.
    Result<T> LoadDamaged<T>(string stringData, Type type) => Load<T>(stringData, type);
}
