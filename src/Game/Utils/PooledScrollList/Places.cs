namespace Utils;

internal static class Places
{
    /// <summary>The entries where they were before; what has gone leaves its place empty. One that was not there before arranges all anew.</summary>
    public static T?[] Keep<T>(IReadOnlyCollection<T?> before, IEnumerable<T> entries) where T : class
    {
        T[] arranged = [.. entries];
        if (arranged.Length == 0 || arranged.Except(before).Any()) return arranged;
        var left = arranged.ToHashSet();
        return [.. before.Select(entry => entry != null && left.Contains(entry) ? entry : null)];
    }
}
