namespace Common.Serialization.Json;

public interface IJsonSerializer
{
    /// <summary>The whole text of a file, or none.</summary>
    string? GetJson(string path);
}

/// <summary>Keeps objects in JSON files. A write that fails leaves the old file.</summary>
public sealed class JsonFileSerializer(IJsonForm? form = null) : IFileSerializer, IJsonSerializer
{
    private readonly IJsonForm m_Form = form ?? new RuledJson();

    public bool Save<T>(T data, string path)
    {
        try
        {
            SafeFile.WriteAllText(path, m_Form.Write(data));
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {data?.GetType().FullName} has incorrect format");
            return false;
        }
    }

    public Result<T> Load<T>(string path) => Read(path, nameof(Load), text => (T?)m_Form.Read(text, typeof(T)));
    public string? GetJson(string path) => Read(path, nameof(GetJson), text => text).Object;

    private static Result<T> Read<T>(string path, string operation, Func<string, T?> use)
    {
        if (!File.Exists(path))
        {
            Log.Info(null, $"Serialization >>> File {path} not Existing in {operation}");
            return default;
        }
        try
        {
            return new Result<T>(use(File.ReadAllText(path)), true);
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {path}");
            return default;
        }
    }
}
