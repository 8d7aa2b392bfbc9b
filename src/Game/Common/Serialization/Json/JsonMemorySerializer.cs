using Common.Serialization.Encoder;
using Common.Utils;
using Engine;
using Newtonsoft.Json;

namespace Common.Serialization.Json;

/// Keeps objects as JSON text.
public sealed class JsonMemorySerializer(ISaveDataEncoder encoder) : ISerializer
{
    private readonly ISaveDataEncoder m_SaveDataEncoder = encoder;
    private readonly JsonSettings m_JsonSettings = new();

    public string Save<T>(T data)
    {
        try
        {
            return m_SaveDataEncoder.Encode(JsonConvert.SerializeObject(data, m_JsonSettings.GetStandardSettings())) ?? "";
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {data?.GetType().FullName} has incorrect format");
            return "";
        }
    }

    public Result<T> Load<T>(string stringData, Type type)
    {
        try
        {
            var read = JsonConvert.DeserializeObject(m_SaveDataEncoder.Decode(stringData) ?? "", type, m_JsonSettings.GetStandardSettings());
            return read == null ? default : new Result<T>((T)read, true);
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {type.FullName}");
            return default;
        }
    }
}
