using Newtonsoft.Json;

namespace Common.Data;

/// One record in a saved file: its name and its own JSON text.
[JsonObject(MemberSerialization.Fields)]
public sealed class ObjectRepository(string objectType, string data)
{
    public string ObjectType { get; set; } = objectType;
    public string Object { get; set; } = data;
}

/// What a saved file holds.
public sealed class ObjectRepositoriesContainer
{
    public List<ObjectRepository>? ObjectRepositories;
}
