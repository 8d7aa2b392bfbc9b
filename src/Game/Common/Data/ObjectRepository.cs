using Newtonsoft.Json;

namespace Common.Data;

/// <summary>One record in a saved file: its name and its own JSON text.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class ObjectRepository(string objectType, string data)
{
    public string ObjectType { get; set; } = objectType;
    public string Object { get; set; } = data;
}

/// <summary>What a saved file holds.</summary>
public sealed class ObjectRepositoriesContainer
{
    public List<ObjectRepository>? ObjectRepositories;
}
