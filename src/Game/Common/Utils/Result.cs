using System.Diagnostics.CodeAnalysis;

namespace Common.Utils;

/// <summary>The answer of a lookup that may find nothing.</summary>
public readonly struct Result<T>(T? result, bool isExist)
{
    public readonly T? Object = result;

    [MemberNotNullWhen(true, nameof(Object))]
    public bool IsExist { get; } = isExist;
}
