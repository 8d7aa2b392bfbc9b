namespace Utils;

/// <summary>
/// The places of a list's entries while the player looks at it. What he buys or sells leaves an empty one: the others stay where he has read them.
/// </summary>
public sealed class Places<T> where T : class
{
    private T?[] m_Places = [];

    /// <summary>The next entries are arranged anew: the list was opened, sorted or filtered.</summary>
    public void Forget() => m_Places = [];

    /// <summary>The entries, each in its place. One that was not there before arranges all anew.</summary>
    public T?[] Of(IEnumerable<T> entries)
    {
        T?[] left = [.. entries];
        return m_Places = left.Length == 0 || left.Except(m_Places).Any() ? left : [.. m_Places.Select(entry => left.Contains(entry) ? entry : null)];
    }
}
