namespace Utils;

/// <summary>
/// The views of a short list, one for each entry. Views that are not needed now are hidden, and used again. An entry that is `null` leaves its place empty.
/// </summary>
public sealed class ShortList<TView>(Node parent, Func<TView> make) where TView : Component
{
    private readonly List<TView> m_Views = [];

    /// <summary>Views in the order of the entries.</summary>
    public IEnumerable<TView> Shown => m_Views.Where(view => view.Node.ActiveSelf);

    public void Show<TEntry>(IReadOnlyList<TEntry?> entries, Action<TView, TEntry> fill) where TEntry : class
    {
        while (m_Views.Count < entries.Count) m_Views.Add(parent.Add(make()));
        for (var i = 0; i < m_Views.Count; i++)
        {
            var entry = i < entries.Count ? entries[i] : default;
            m_Views[i].Node.KeepsPlace(i < entries.Count).SetActive(entry != null);
            if (entry != null) fill(m_Views[i], entry);
        }
    }
}
