using Common.Utils;
using Engine;
using Newtonsoft.Json;

namespace Common.Serialization.Json;

/// Keeps objects in JSON files. A write that fails leaves the old file.
public sealed class JsonFileSerializer : IFileSerializer
{
    private readonly JsonSettings m_JsonSettings = new();

    public bool Save<T>(T data, string path)
    {
        try
        {
            SafeFile.WriteAllText(path, JsonConvert.SerializeObject(data, m_JsonSettings.GetStandardSettings()));
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {data?.GetType().FullName} not written to {path}");
            return false;
        }
    }

    public Result<T> Load<T>(string path)
    {
        if (!File.Exists(path))
        {
            Log.Info(null, $"Serialization >>> File {path} not Existing in Load");
            return default;
        }
        try
        {
            return new Result<T>(JsonConvert.DeserializeObject<T>(File.ReadAllText(path), m_JsonSettings.GetStandardSettings()), true);
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {path}");
            return default;
        }
    }
}
