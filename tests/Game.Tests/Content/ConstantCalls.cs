using System.Reflection;
using Mono.Cecil;
using Mono.Cecil.Cil;
using Mono.Cecil.Rocks;

namespace Game.Tests;

/// <summary>One call in the code, with the constant strings that arrive at the parameters that were asked for.</summary>
internal sealed record ConstantCall(MethodBase Target, MethodBase Caller, string[] Texts);

/// <summary>Follows constant strings through an assembly's code to the methods that use them, also when methods hand them on.</summary>
internal sealed class ConstantCalls
{
    /// <summary>What may lie in one place of the stack: texts, and numbers of the method's own parameters. Empty: not known.</summary>
    private sealed record Call(MethodBase Target, MethodBase Caller, object[][] Arguments);

    private static readonly object[] s_unknown = [];

    private readonly ILookup<(Module, int), Call> m_calls;
    private readonly Dictionary<(Module, int), HashSet<object>> m_fields = [];
    private readonly Module m_module;
    private readonly Func<MethodBase, bool> m_passesItsTextOn;

    /// <summary>`passesItsTextOn`: calls whose result stands for their only argument, such as a key made of a text.</summary>
    public ConstantCalls(Assembly assembly, Func<MethodBase, bool> passesItsTextOn)
    {
        (m_module, m_passesItsTextOn) = (assembly.ManifestModule, passesItsTextOn);
        using var code = ModuleDefinition.ReadModule(assembly.Location);
        var methods = code.GetTypes().SelectMany(type => type.Methods).Where(method => method.HasBody).ToArray();
        foreach (var method in methods) method.Body.SimplifyMacros();
        // The first round finds what is kept in fields.
        foreach (var method in methods) Read(method);
        m_calls = methods.SelectMany(Read).ToLookup(call => Id(call.Target));
    }

    /// <summary>Calls of the methods that `isWanted` says and that have parameters of these names, with the texts for them.</summary>
    public IEnumerable<ConstantCall> To(Func<MethodBase, bool> isWanted, params string[] parameters)
    {
        var known = new HashSet<string>();
        var open = new Queue<(MethodBase Target, MethodBase Through, object[] Wanted)>();
        foreach (var target in m_calls.SelectMany(calls => calls)
            .Select(call => call.Target)
            .Where(isWanted)
            .DistinctBy(target => target.ToString() + target.DeclaringType))
        {
            var places = parameters.Select(name => (object)Place(target, name)).ToArray();
            if (!places.Contains(-1)) open.Enqueue((target, target, places));
        }
        while (open.TryDequeue(out var next))
            foreach (var call in m_calls[Id(next.Through)])
            {
                if (next.Through == next.Target && call.Target.ToString() != next.Target.ToString()) continue;
                foreach (var texts in Choices([.. next.Wanted.Select(wanted => wanted is int place ? call.Arguments[place] : [wanted])]))
                {
                    if (!known.Add($"{next.Target} {call.Caller.DeclaringType} {call.Caller} {string.Join("|", texts)}")) continue;
                    if (texts.All(text => text is string)) yield return new(next.Target, call.Caller, [.. texts.Cast<string>()]);
                    else open.Enqueue((next.Target, call.Caller, texts));
                }
            }
    }

    private static IEnumerable<object[]> Choices(object[][] places) =>
        places.Aggregate<object[], IEnumerable<object[]>>([[]], (begun, place) => from first in begun from value in place select (object[])[.. first, value]);

    /// <summary>Among a call's arguments, where the object itself comes first; -1 when there is no such parameter.</summary>
    private static int Place(MethodBase method, string parameter) =>
        Array.FindIndex(method.GetParameters(), one => one.Name == parameter) is >= 0 and var index ? index + (method.IsStatic ? 0 : 1) : -1;

    private static (Module, int) Id(MemberInfo member) => (member.Module, member.MetadataToken);

    private List<Call> Read(MethodDefinition method)
    {
        var caller = m_module.ResolveMethod(method.MetadataToken.ToInt32())!;
        var (typeArguments, methodArguments) = (caller.DeclaringType?.GetGenericArguments(), caller.IsGenericMethod ? caller.GetGenericArguments() : null);
        var calls = new List<Call>();
        var stack = new List<object[]>();
        var locals = new Dictionary<object, object[]>();
        var at = new Dictionary<Instruction, List<object[]>>();
        foreach (var handler in method.Body.ExceptionHandlers)
            at[handler.HandlerStart] = handler.HandlerType is ExceptionHandlerType.Catch or ExceptionHandlerType.Filter ? [s_unknown] : [];

        foreach (var instruction in method.Body.Instructions)
        {
            if (at.TryGetValue(instruction, out var waiting)) stack = stack.Count == waiting.Count ? [.. stack.Zip(waiting, Join)] : [.. waiting];
            var (op, operand) = (instruction.OpCode, instruction.Operand);
            switch (op.Code)
            {
                case Code.Ldarg: stack.Add([((ParameterDefinition)operand).Sequence]); break;
                case Code.Ldloc: stack.Add(locals.GetValueOrDefault(operand, s_unknown)); break;
                case Code.Stloc: locals[operand] = Join(locals.GetValueOrDefault(operand, s_unknown), Pop(1)[0]); break;
                case Code.Ldstr: stack.Add([operand]); break;
                case Code.Dup: stack.Add(stack[^1]); break;
                case Code.Ret or Code.Leave: Pop(stack.Count); break;
                case Code.Stfld or Code.Stsfld:
                    TextsIn((FieldReference)operand).UnionWith(Pop(op.Code == Code.Stfld ? 2 : 1)[^1].OfType<string>());
                    break;
                case Code.Ldfld or Code.Ldsfld:
                    if (op.Code == Code.Ldfld) Pop(1);
                    stack.Add([.. TextsIn((FieldReference)operand)]);
                    break;
                case Code.Call or Code.Callvirt or Code.Newobj:
                    var target = m_module.ResolveMethod(((MethodReference)operand).MetadataToken.ToInt32(), typeArguments, methodArguments)!;
                    var isNew = op.Code == Code.Newobj;
                    var arguments = Pop(target.GetParameters().Length + (target.IsStatic || isNew ? 0 : 1));
                    // A made object stands at place 0, as it does in its constructor.
                    if (isNew) arguments = [s_unknown, .. arguments];
                    calls.Add(new(target, caller, arguments));
                    if (isNew || target is MethodInfo { ReturnType: var type } && type != typeof(void))
                        stack.Add(m_passesItsTextOn(target) ? arguments[^1] : s_unknown);
                    break;
                default:
                    Pop(Count(op.StackBehaviourPop));
                    for (var n = Count(op.StackBehaviourPush); n > 0; n--) stack.Add(s_unknown);
                    break;
            }

            if (operand is Instruction goal)
                at[goal] = at.TryGetValue(goal, out var other) && other.Count == stack.Count ? [.. other.Zip(stack, Join)] : [.. stack];
            if (op.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw) stack = [];
        }
        return calls;

        HashSet<object> TextsIn(FieldReference field)
        {
            var id = Id(m_module.ResolveField(field.MetadataToken.ToInt32(), typeArguments, methodArguments)!);
            return m_fields.TryGetValue(id, out var texts) ? texts : m_fields[id] = [];
        }

        object[][] Pop(int count)
        {
            // After a jump that is not followed the stack may be too short.
            while (stack.Count < count) stack.Insert(0, s_unknown);
            var popped = stack.GetRange(stack.Count - count, count).ToArray();
            stack.RemoveRange(stack.Count - count, count);
            return popped;
        }
    }

    private static object[] Join(object[] one, object[] other) => [.. one.Union(other)];

    /// <summary>How many values an instruction takes or gives: "Popref_popi_popi" are three.</summary>
    private static int Count(StackBehaviour values) => values is StackBehaviour.Pop0 or StackBehaviour.Push0 ? 0 : $"{values}".Split('_').Length;
}
