namespace Utils;

/// <summary>The views of a short list, one for each entry. Views that are not needed now are hidden, and used again.</summary>
public sealed class ShortList<TView>(Node parent, Func<TView> make) where TView : Component
{
    private readonly List<TView> m_Views = [];
    private object?[] m_Places = [];

    /// <summary>Views in the order of the entries.</summary>
    public IEnumerable<TView> Shown => m_Views.Where(view => view.Node.ActiveSelf);
    /// <summary>The number of entries, and of places that are empty now.</summary>
    public int PlaceCount => m_Places.Length;

    /// <summary>With `keepsPlaces`, what the player has bought or sold leaves its place empty: the others stay where he has read them.</summary>
    public void Show<TEntry>(IEnumerable<TEntry> entries, Action<TView, TEntry> fill, bool keepsPlaces = false) where TEntry : class
    {
        m_Places = keepsPlaces ? Places.Keep(m_Places, entries) : [.. entries];
        while (m_Views.Count < m_Places.Length) m_Views.Add(parent.Add(make()));
        for (var i = 0; i < m_Views.Count; i++)
        {
            var entry = i < m_Places.Length ? (TEntry?)m_Places[i] : null;
            m_Views[i].Node.KeepsPlace(i < m_Places.Length).SetActive(entry != null);
            if (entry != null) fill(m_Views[i], entry);
        }
    }
}
