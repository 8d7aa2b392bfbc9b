using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Common.Serialization.Json;

/// <summary>
/// The usual rules, without code that is made for each member while the game runs. Most members are read once, at the start:
/// the compiler would take longer than all the reading.
/// </summary>
internal class UncompiledRules : DefaultContractResolver
{
    /// <summary>Rules for texts that are none of the game's. They keep what they found out about each class.</summary>
    public static UncompiledRules Usual { get; } = new();

    protected override JsonObjectContract CreateObjectContract(Type type) => Uncompiled(base.CreateObjectContract(type));
    protected override JsonArrayContract CreateArrayContract(Type type) => Uncompiled(base.CreateArrayContract(type));
    protected override JsonDictionaryContract CreateDictionaryContract(Type type) => Uncompiled(base.CreateDictionaryContract(type));

    private static T Uncompiled<T>(T contract) where T : JsonContract
    {
        if (contract.DefaultCreator != null) contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType, nonPublic: true)!;
        return contract;
    }

    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) =>
        FieldOf(member) is { } field ? new FieldAccess(field) : base.CreateMemberValueProvider(member);

    /// <summary>The field behind a plain property is set without a call.</summary>
    private static FieldInfo? FieldOf(MemberInfo member) =>
        member as FieldInfo ?? member.DeclaringType!.GetField($"<{member.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic);

    private sealed class FieldAccess(FieldInfo field) : IValueProvider
    {
        public object? GetValue(object target) => field.GetValue(target);
        public void SetValue(object target, object? value) => field.SetValue(target, value);
    }
}
