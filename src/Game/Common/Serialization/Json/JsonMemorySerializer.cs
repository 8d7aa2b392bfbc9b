using Common.Serialization.Encoder;

namespace Common.Serialization.Json;

/// <summary>Keeps objects as JSON text.</summary>
public sealed class JsonMemorySerializer(ISaveDataEncoder encoder, IJsonForm? form = null) : ISerializer
{
    private readonly ISaveDataEncoder m_SaveDataEncoder = encoder;
    private readonly IJsonForm m_Form = form ?? new RuledJson();

    public string Save<T>(T data)
    {
        try
        {
            return m_SaveDataEncoder.Encode(m_Form.Write(data)) ?? "";
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {data?.GetType().FullName} has incorrect format");
            return "";
        }
    }

    public Result<T> Load<T>(string stringData, Type type) => Read<T>(stringData, type, m_Form.Read);
    public Result<T> LoadLeniently<T>(string stringData, Type type) => Read<T>(stringData, type, m_Form.ReadLeniently);

    private Result<T> Read<T>(string stringData, Type type, Func<string, Type, object?> form)
    {
        try
        {
            var read = form(m_SaveDataEncoder.Decode(stringData) ?? "", type);
            return read == null ? default : new Result<T>((T)read, true);
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {type.FullName}");
            return default;
        }
    }
}
