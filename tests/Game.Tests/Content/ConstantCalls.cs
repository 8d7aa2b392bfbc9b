using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Game.Tests;

/// <summary>One call in the code, with the constant strings that arrive at the parameters that were asked for.</summary>
internal sealed record ConstantCall(MethodBase Target, MethodBase Caller, string[] Texts);

/// <summary>Follows constant strings through an assembly's code to the methods that use them, also when methods hand them on.</summary>
internal sealed class ConstantCalls
{
    /// <summary>What may lie in one place of the stack: texts, and numbers of the method's own parameters. Empty: not known.</summary>
    private sealed record Call(MethodBase Target, MethodBase Caller, object[][] Arguments);

    private static readonly OpCode[] s_short = new OpCode[256], s_long = new OpCode[256];
    private static readonly object[] s_unknown = [];

    private readonly ILookup<(Module, int), Call> m_calls;
    private readonly Dictionary<(Module, int), HashSet<object>> m_fields = [];
    private readonly Func<MethodBase, bool> m_passesItsTextOn;

    static ConstantCalls()
    {
        foreach (var field in typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            var code = (OpCode)field.GetValue(null)!;
            (code.Size == 1 ? s_short : s_long)[code.Value & 0xFF] = code;
        }
    }

    /// <summary>`passesItsTextOn`: calls whose result stands for their only argument, such as a key made of a text.</summary>
    public ConstantCalls(Assembly assembly, Func<MethodBase, bool> passesItsTextOn)
    {
        m_passesItsTextOn = passesItsTextOn;
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var methods = assembly.GetTypes().SelectMany(type => type.GetMethods(all).Concat<MethodBase>(type.GetConstructors(all))).ToArray();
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

    private List<Call> Read(MethodBase method)
    {
        var calls = new List<Call>();
        if (method.GetMethodBody() is not { } body || body.GetILAsByteArray() is not { } code) return calls;
        var (typeArguments, methodArguments) = (method.DeclaringType?.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null);
        var stack = new List<object[]>();
        var locals = new Dictionary<int, object[]>();
        var at = new Dictionary<int, List<object[]>>();
        foreach (var clause in body.ExceptionHandlingClauses)
            at[clause.HandlerOffset] = clause.Flags is ExceptionHandlingClauseOptions.Clause or ExceptionHandlingClauseOptions.Filter ? [s_unknown] : [];

        for (var i = 0; i < code.Length;)
        {
            if (at.TryGetValue(i, out var waiting)) stack = stack.Count == waiting.Count ? [.. stack.Zip(waiting, Join)] : [.. waiting];
            var op = code[i] == 0xFE ? s_long[code[i + 1]] : s_short[code[i]];
            i += op.Size;
            var operand = op.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget => (sbyte)code[i],
                OperandType.ShortInlineI or OperandType.ShortInlineVar => code[i],
                OperandType.InlineVar => BinaryPrimitives.ReadUInt16LittleEndian(code.AsSpan(i)),
                _ => BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(i)),
            };
            i += op.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * operand,
                _ => 4,
            };

            if (op.Name!.StartsWith("ldarg", StringComparison.Ordinal) && !op.Name.StartsWith("ldarga", StringComparison.Ordinal))
                stack.Add([Number(op, operand)]);
            else if (op.Name.StartsWith("ldloc", StringComparison.Ordinal)) stack.Add(locals.GetValueOrDefault(Number(op, operand), s_unknown));
            else if (op.Name.StartsWith("stloc", StringComparison.Ordinal))
                locals[Number(op, operand)] = Join(locals.GetValueOrDefault(Number(op, operand), s_unknown), Pop(1)[0]);
            else if (op == OpCodes.Ldstr) stack.Add([method.Module.ResolveString(operand)]);
            else if (op == OpCodes.Dup) stack.Add(stack[^1]);
            else if (op == OpCodes.Ret) Pop(stack.Count);
            else if (op == OpCodes.Stfld || op == OpCodes.Stsfld)
            {
                var kept = Pop(op == OpCodes.Stfld ? 2 : 1)[^1].OfType<string>();
                var field = Id(method.Module.ResolveField(operand, typeArguments, methodArguments)!);
                if (!m_fields.TryGetValue(field, out var texts)) m_fields[field] = texts = [];
                texts.UnionWith(kept);
            }
            else if (op == OpCodes.Ldfld || op == OpCodes.Ldsfld)
            {
                if (op == OpCodes.Ldfld) Pop(1);
                stack.Add(m_fields.TryGetValue(Id(method.Module.ResolveField(operand, typeArguments, methodArguments)!), out var texts)
                    ? [.. texts]
                    : s_unknown);
            }
            else if (op.OperandType == OperandType.InlineMethod && op.FlowControl == FlowControl.Call)
            {
                var target = method.Module.ResolveMethod(operand, typeArguments, methodArguments)!;
                var arguments = Pop(target.GetParameters().Length + (target.IsStatic || op == OpCodes.Newobj ? 0 : 1));
                // A made object stands at place 0, as it does in its constructor.
                if (op == OpCodes.Newobj) arguments = [s_unknown, .. arguments];
                calls.Add(new(target, method, arguments));
                if (op == OpCodes.Newobj || target is MethodInfo { ReturnType: var type } && type != typeof(void))
                    stack.Add(m_passesItsTextOn(target) ? arguments[^1] : s_unknown);
            }
            else
            {
                Pop(Taken(op));
                for (var n = Given(op); n > 0; n--) stack.Add(s_unknown);
            }

            if (op.OperandType is OperandType.InlineBrTarget or OperandType.ShortInlineBrTarget)
                at[i + operand] = at.TryGetValue(i + operand, out var other) && other.Count == stack.Count ? [.. other.Zip(stack, Join)] : [.. stack];
            if (op.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw) stack = [];
        }
        return calls;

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

    /// <summary>Number of a variable or a parameter: behind the instruction, or in its name.</summary>
    private static int Number(OpCode op, int operand) => op.OperandType == OperandType.InlineNone ? op.Name![^1] - '0' : operand;

    private static int Taken(OpCode op) => op.StackBehaviourPop switch
    {
        StackBehaviour.Pop0 => 0,
        StackBehaviour.Pop1 or StackBehaviour.Popi or StackBehaviour.Popref => 1,
        StackBehaviour.Popi_popi_popi or StackBehaviour.Popref_popi_popi or StackBehaviour.Popref_popi_popi8 or StackBehaviour.Popref_popi_popr4
            or StackBehaviour.Popref_popi_popr8 or StackBehaviour.Popref_popi_popref or StackBehaviour.Popref_popi_pop1 => 3,
        _ => 2,
    };

    private static int Given(OpCode op) => op.StackBehaviourPush switch
    {
        StackBehaviour.Push0 => 0,
        StackBehaviour.Push1_push1 => 2,
        _ => 1,
    };
}
