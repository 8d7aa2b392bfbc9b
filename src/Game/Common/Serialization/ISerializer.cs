namespace Common.Serialization;

/// <summary>Turns an object into text and back. Failures are logged, never thrown: a failed save is the empty text.</summary>
public interface ISerializer
{
    string Save<T>(T data);
    /// <summary>`type` is the class to create, `T` what the caller takes it as.</summary>
    Result<T> Load<T>(string stringData, Type type);
    /// <summary>Leaves out the values that cannot be read. The text itself must be whole.</summary>
    Result<T> LoadLeniently<T>(string stringData, Type type) => Load<T>(stringData, type);
}
