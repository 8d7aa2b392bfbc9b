using System.Numerics;

namespace Utils;

/// <summary>
/// A list, or a grid, of any length: there are views only for the lines that can be seen, and for one more.
/// </summary>
public sealed class PooledScrollRectController : Component, IRectListener
{
    private readonly Dictionary<Type, SmartPool<PooledView>> m_ElementPools = [];
    private readonly SortedDictionary<int, PooledView> m_ActiveElements = [];
    private readonly ScrollView m_ScrollRect;
    private readonly Node m_Content;
    private readonly Axis m_Axis;
    private readonly int m_ConstraintCount;
    private readonly float m_LayoutSpacing;
    private readonly Edges m_Padding;
    private List<PooledData?> m_Data = [];
    private Action<PooledView>? m_InitElementCallback;
    private Action? m_OnReorientElement;
    /// <summary>The first entry that has a view, and how many have one.</summary>
    private (int First, int Count)? m_Viewed;

    /// <summary>All lines are as long along the axis as the first template. The views of a line share the room across.</summary>
    public PooledScrollRectController(int constraintCount = 1, float spacing = Look.Gap, Edges padding = default, Axis axis = Axis.Vertical)
    {
        (m_ConstraintCount, m_LayoutSpacing, m_Padding, m_Axis) = (constraintCount, spacing, padding, axis);
        // The shadows of its entries reach beyond it.
        Node.Attach(new Mask { Padding = axis == Axis.Vertical ? new Edges(-Look.Margin, 0) : default });
        // In a window the list is as high as its lines, or as the room there is.
        if (axis == Axis.Vertical) Node.Attach(new Pane());
        m_Content = Node.Add(new Node("Content"));
        (m_Content.Pivot, m_Content.AnchorMin, m_Content.AnchorMax) = (new(0, 1), new(0, axis == Axis.Vertical ? 1 : 0), new(axis == Axis.Vertical ? 1 : 0, 1));
        m_Content.SizeDelta = Vector2.Zero;
        m_ScrollRect =
            Node.Attach(new ScrollView { Content = m_Content, Viewport = Node, Horizontal = axis == Axis.Horizontal, Vertical = axis == Axis.Vertical });
        m_ScrollRect.OnChanged.Add(_ => UpdateContent());
    }

    /// <summary>The length of a line along the axis; a change shows with the next entries.</summary>
    public float ElementSize { get; set; }
    /// <summary>Rectangle that is seen of the list, when it is not the list's own.</summary>
    public Node? ExternalViewPort { get; set; }
    public PooledDataProvider? DataProvider { get; set; }
    public int TotalElementsCount => m_Data.Count;
    /// <summary>Views from the first to the last.</summary>
    public IReadOnlyCollection<PooledView> GetActiveElements() => m_ActiveElements.Values;

    /// <summary>`initElementCallback` is called whenever a view is taken into use, so it must not bind anything twice.</summary>
    public void PreInitialize(IReadOnlyDictionary<Type, Func<PooledView>> templates, Action<PooledView>? initElementCallback = null, int poolStartSize = 0)
    {
        m_InitElementCallback = initElementCallback;
        foreach (var (type, template) in templates) m_ElementPools[type] = new SmartPool<PooledView>(template, m_Content, poolStartSize);
        ElementSize = templates.Values.First()().Node.Size[(int)m_Axis];
    }

    /// <summary>Called when the views have moved on along the list, or are more or fewer.</summary>
    public void SetReorientCallback(Action callback) => m_OnReorientElement = callback;

    /// <summary>Shows what its provider has, or else the same entries, from the first.</summary>
    public void Initialize() => Initialize(DataProvider?.GetData() ?? m_Data.OfType<PooledData>());

    /// <summary>Shows these entries from the first.</summary>
    public void Initialize(IEnumerable<PooledData> data)
    {
        ResetPosition();
        m_Viewed = null;
        Replace(data, keepsPlaces: false);
    }

    /// <summary>Shows these entries where the player is. What he has bought or sold leaves its place empty: the others stay where he has read them.</summary>
    public void Replace(IEnumerable<PooledData> data, bool keepsPlaces = true)
    {
        m_Data = keepsPlaces ? [.. Places.Keep(m_Data, data)] : [.. data];
        Refresh();
        // Nothing is left where he looks: the others come up.
        if (m_Data.Contains(null) && !m_ActiveElements.Values.Any(IsInSight)) Initialize(m_Data.OfType<PooledData>().ToArray());
    }

    private bool IsInSight(PooledView view) => Node.Rect.Contains(Node.FromWorld(view.Node.ToWorld(view.Node.Rect.Center)));

    public void Add(PooledData entry) => Insert(m_Data.Count, entry);
    public void Remove(PooledData entry) { if (m_Data.Remove(entry)) Refresh(); }
    public void RemoveAt(int index) { m_Data.RemoveAt(index); Refresh(); }
    public void Clear() => Initialize([]);

    public void Insert(int index, PooledData entry)
    {
        m_Data.Insert(index, entry);
        Refresh();
    }

    /// <summary>Shows the entries anew, where the player is: something about them changed. Each keeps its view, so that a tap on it is not lost.</summary>
    public void Refresh()
    {
        var views = m_ActiveElements.Values.ToArray();
        m_ActiveElements.Clear();
        foreach (var view in views)
            if (m_Data.IndexOf(view.Data!) is var index && (index < 0 || !m_ActiveElements.TryAdd(index, view))) Return(view);

        AdjustContentSize();
        UpdateActiveElements();
        UpdateContent();
    }

    private void AdjustContentSize() => m_Content.SetSize(m_Axis, Math.Max(0, Lines * Pitch - m_LayoutSpacing + PaddingAlong(m_Axis)));

    private void UpdateActiveElements()
    {
        foreach (var (index, view) in m_ActiveElements)
        {
            Place(view.Node, index);
            view.SetData(m_Data[index]!);
        }
    }

    public void ResetPosition()
    {
        m_ScrollRect.Stop();
        m_ScrollRect.NormalizedPosition = new Vector2(0, 1);
    }

    void IRectListener.OnRectChanged()
    {
        foreach (var (index, view) in m_ActiveElements) Place(view.Node, index);
        UpdateContent();
    }

    private Axis Across => m_Axis == Axis.Vertical ? Axis.Horizontal : Axis.Vertical;
    private int Lines => (m_Data.Count + m_ConstraintCount - 1) / m_ConstraintCount;
    private float Pitch => ElementSize + m_LayoutSpacing;
    private float Scrolled => m_Axis == Axis.Vertical ? m_Content.AnchoredPosition.Y : -m_Content.AnchoredPosition.X;
    private float PaddingAlong(Axis axis) => axis == Axis.Vertical ? m_Padding.Vertical : m_Padding.Horizontal;
    private float PaddingBefore(Axis axis) => axis == Axis.Vertical ? m_Padding.Top : m_Padding.Left;

    private void UpdateContent()
    {
        if (m_ElementPools.Count == 0) return;
        // Pulled beyond its ends, the list still begins with its first line and ends with its last.
        var lines = (int)MathF.Ceiling(Math.Max(0, (ExternalViewPort ?? Node).Size[(int)m_Axis]) / Pitch) + 1;
        var above = (int)MathF.Floor((Scrolled - PaddingBefore(m_Axis)) / Pitch);
        var first = Math.Clamp(above, 0, Math.Max(0, Lines - lines)) * m_ConstraintCount;
        var end = Math.Min(m_Data.Count, first + lines * m_ConstraintCount);

        InitializeElements(first, end);
        if (m_Viewed == (first, end - first)) return;
        m_Viewed = (first, end - first);
        m_OnReorientElement?.Invoke();
    }

    /// <summary>Gives these entries a view, and only them.</summary>
    private void InitializeElements(int first, int end)
    {
        foreach (var index in m_ActiveElements.Keys.Where(index => index < first || index >= end).ToArray()) Release(index);
        for (var index = first; index < end; index++)
            if (!m_ActiveElements.ContainsKey(index)) CreateElement(index);
    }

    private void CreateElement(int index)
    {
        if (m_Data[index] is not { } data) return;
        if (!m_ElementPools.TryGetValue(data.ElementType, out var pool))
        {
            Log.Error(this, $"No pool for element type {data.ElementType}");
            return;
        }
        var view = pool.Pop();
        m_ActiveElements[index] = view;
        Place(view.Node, index);
        m_InitElementCallback?.Invoke(view);
        view.SetData(data);
    }

    private void Place(Node node, int index)
    {
        var (line, place) = Math.DivRem(index, m_ConstraintCount);
        var (along, across) = ((int)m_Axis, (int)Across);
        var (size, distance) = (Vector2.Zero, Vector2.Zero);
        size[along] = ElementSize;
        size[across] = (m_Content.Size[across] - PaddingAlong(Across) - m_LayoutSpacing * (m_ConstraintCount - 1)) / m_ConstraintCount;
        distance[along] = PaddingBefore(m_Axis) + line * Pitch;
        distance[across] = PaddingBefore(Across) + place * (size[across] + m_LayoutSpacing);
        node.AnchorMin = node.AnchorMax = node.Pivot = new Vector2(0, 1);
        node.SizeDelta = size;
        node.AnchoredPosition = distance * new Vector2(1, -1);
    }

    private void Release(int index)
    {
        if (m_ActiveElements.Remove(index, out var view)) Return(view);
    }

    /// <summary>Hands a view back to the pool it came from.</summary>
    private void Return(PooledView view)
    {
        foreach (var pool in m_ElementPools.Values) pool.ReturnItemInPull(view);
    }
}
