using System.Diagnostics.CodeAnalysis;

namespace Utils;

public static class ArrayExtentions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IReadOnlyCollection<T>? collection) => collection == null || collection.Count == 0;
    public static bool ValidateIndex<T>(this IReadOnlyCollection<T> collection, int index) => index >= 0 && index < collection.Count;
}
