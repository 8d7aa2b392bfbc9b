using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Common.Serialization.Json;

/// <summary>
/// Rules for the members of a class that are written, and for making its objects on reading. A class marked `JsonObject(MemberSerialization.Fields)` is
/// written with all its fields and read without running a constructor.
/// </summary>
internal sealed class MemberRules : UncompiledRules
{
    private const BindingFlags AnyField = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Keeps what it found out about each class.</summary>
    public static MemberRules Shared { get; } = new();

    protected override JsonObjectContract CreateObjectContract(Type type)
    {
        var contract = base.CreateObjectContract(type);
        if (contract.MemberSerialization == MemberSerialization.Fields && contract.OverrideCreator == null && !type.IsAbstract)
        {
            contract.DefaultCreator = () => RuntimeHelpers.GetUninitializedObject(type);
            contract.DefaultCreatorNonPublic = false;
        }
        // Before the class's own step after reading, which may count on it.
        if (contract.MemberSerialization == MemberSerialization.Fields && MembersThatMustBeThere(contract) is { Length: > 0 } members)
            contract.OnDeserializedCallbacks.Insert(0, (record, _) => { foreach (var member in members) member.Complete(record, this); });
        if (type.IsAssignableTo(typeof(IUsable)))
            contract.OnDeserializedCallbacks.Add((entry, _) =>
            {
                if (entry is IUsable { IsUsable: false }) throw new JsonSerializationException($"{type.Name} is of no use");
            });
        return contract;
    }

    private static SavedMember[] MembersThatMustBeThere(JsonObjectContract contract) =>
    [
        .. from property in contract.Properties
           where !property.Ignored && !property.PropertyType!.IsValueType
           select new SavedMember(property.DeclaringType!.GetField(property.UnderlyingName!, AnyField)!, property.ValueProvider!)
    ];

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        // A field that only the constructor sets is as much part of the record as any other.
        if (member is FieldInfo { IsInitOnly: true } && memberSerialization == MemberSerialization.Fields && !property.Ignored)
        {
            property.Writable = true;
            property.ValueProvider = new ReflectionValueProvider(member);
        }
        // A property `Level` is saved as "m_Level".
        if (member.Name.StartsWith('<') && !member.IsDefined(typeof(JsonPropertyAttribute)))
            property.PropertyName = "m_" + member.Name[1..member.Name.IndexOf('>')];
        // Which kind of list it is does not matter; only its elements carry names.
        if (property.PropertyType is { IsInterface: true } type && type.IsAssignableTo(typeof(IEnumerable)))
            property.TypeNameHandling = TypeNameHandling.None;
        return property;
    }
}
