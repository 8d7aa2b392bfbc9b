using System.Diagnostics.CodeAnalysis;

namespace Utils;

public static class ArrayExtentions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IReadOnlyCollection<T>? collection) => collection == null || collection.Count == 0;
    public static bool ValidateIndex<T>(this IReadOnlyCollection<T> collection, int index) => index >= 0 && index < collection.Count;

    public static T[] GetColumn<T>(this T[,] matrix, int column) => [.. Enumerable.Range(0, matrix.GetLength(0)).Select(row => matrix[row, column])];
    public static T[] GetRow<T>(this T[,] matrix, int row) => [.. Enumerable.Range(0, matrix.GetLength(1)).Select(column => matrix[row, column])];
}
