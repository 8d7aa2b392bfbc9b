using Newtonsoft.Json;

namespace Common.Data;

/// One record in a saved file: its name and its own JSON text.
[JsonObject(MemberSerialization.Fields)]
public sealed class ObjectRepository(string objectType, string data)
{
    private string m_ObjectType = objectType;
    private string m_Object = data;

    public string ObjectType { get => m_ObjectType; set => m_ObjectType = value; }
    public string Object { get => m_Object; set => m_Object = value; }
}

/// What a saved file holds.
public sealed class ObjectRepositoriesContainer
{
    public List<ObjectRepository>? ObjectRepositories;
}
