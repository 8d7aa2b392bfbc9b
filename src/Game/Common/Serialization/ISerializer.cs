namespace Common.Serialization;

/// <summary>Turns an object into text and back. Failures are logged, never thrown: a failed save is the empty text.</summary>
public interface ISerializer
{
    string Save<T>(T data);
    /// <summary>`type` is the class to create, `T` what the caller takes it as.</summary>
    Result<T> Load<T>(string stringData, Type type);
    /// <summary>From a text that `Load` refuses: all of it that can be read.</summary>
    Result<T> LoadDamaged<T>(string stringData, Type type) => Load<T>(stringData, type);
}
