using System.Runtime.Serialization;
using System.Xml;

namespace Common.Serialization.Binary;

/// <summary>
/// An object and all that it holds as bytes: shared and circular references stay what they are.
/// Kept are public members, or those that a `DataContract` names. Only the class that is asked for is made, never one that the bytes name.
/// </summary>
internal static class ObjectGraph
{
    private static readonly DataContractSerializerSettings s_settings = new() { PreserveObjectReferences = true };

    public static byte[] Write(object data)
    {
        using var bytes = new MemoryStream();
        using (var writer = XmlDictionaryWriter.CreateBinaryWriter(bytes)) new DataContractSerializer(data.GetType(), s_settings).WriteObject(writer, data);
        return bytes.ToArray();
    }

    public static object? Read(byte[] bytes, Type type)
    {
        using var reader = XmlDictionaryReader.CreateBinaryReader(bytes, XmlDictionaryReaderQuotas.Max);
        return new DataContractSerializer(type, s_settings).ReadObject(reader);
    }
}

/// <summary>Keeps objects in binary files.</summary>
public sealed class BinaryFileSerializer : IFileSerializer
{
    public bool Save<T>(T data, string path)
    {
        try
        {
            SafeFile.WriteAllBytes(path, ObjectGraph.Write(data!));
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {data?.GetType().FullName} has incorrect format");
            return false;
        }
    }

    public Result<T> Load<T>(string path)
    {
        if (!File.Exists(path)) return default;
        try { return new Result<T>((T?)ObjectGraph.Read(File.ReadAllBytes(path), typeof(T)), true); }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {path}");
            return default;
        }
    }
}

/// <summary>Keeps objects as Base64 of their binary form.</summary>
public sealed class BinaryMemorySerializer : ISerializer
{
    public string Save<T>(T data)
    {
        try { return Convert.ToBase64String(ObjectGraph.Write(data!)); }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {data?.GetType().FullName} has incorrect format");
            return "";
        }
    }

    public Result<T> Load<T>(string stringData, Type type)
    {
        try { return new Result<T>((T?)ObjectGraph.Read(Convert.FromBase64String(stringData), type), true); }
        catch (Exception e)
        {
            Log.Exception(null, e, $"Serialization >>> {type.FullName}");
            return default;
        }
    }
}
