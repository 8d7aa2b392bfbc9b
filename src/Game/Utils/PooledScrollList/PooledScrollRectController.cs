using System.Numerics;

namespace Utils;

/// A list, or a grid, of any length: there are views only for the rows that can be seen.
public sealed class PooledScrollRectController : Component, IRectListener
{
    private readonly Dictionary<Type, SmartPool<PooledView>> m_ElementPools = [];
    private readonly SortedDictionary<int, PooledView> m_ActiveElements = [];
    private readonly ScrollView m_ScrollRect;
    private readonly Node m_Content;
    private readonly int m_ConstraintCount;
    private readonly float m_Spacing;
    private readonly Edges m_Padding;
    private IReadOnlyList<PooledData> m_Data = [];
    private Action<PooledView>? m_InitElementCallback;
    private Action? m_OnReorientElement;
    private float m_ElementHeight;

    /// All rows are as high as the first template. A row's views share its width.
    public PooledScrollRectController(int constraintCount = 1, float spacing = Look.Gap, Edges padding = default)
    {
        (m_ConstraintCount, m_Spacing, m_Padding) = (constraintCount, spacing, padding);
        Node.Attach(new Mask());
        m_Content = Node.Add(new Node("Content").AtTop(0));
        m_ScrollRect = Node.Attach(new ScrollView { Content = m_Content, Viewport = Node });
        m_ScrollRect.OnChanged.Add(_ => UpdateContent());
    }

    public int TotalElementsCount => m_Data.Count;
    /// From top to bottom.
    public IReadOnlyCollection<PooledView> GetActiveElements() => m_ActiveElements.Values;

    /// `initElementCallback` is called whenever a view is taken into use, so it must not bind anything twice.
    public void PreInitialize(IReadOnlyDictionary<Type, Func<PooledView>> templates, Action<PooledView>? initElementCallback = null, int poolStartSize = 0)
    {
        m_InitElementCallback = initElementCallback;
        foreach (var (type, template) in templates) m_ElementPools[type] = new SmartPool<PooledView>(template, m_Content, poolStartSize);
        m_ElementHeight = templates.Values.First()().Node.Height;
    }

    /// Called when scrolling brought other entries into view.
    public void SetReorientCallback(Action callback) => m_OnReorientElement = callback;

    /// Shows these entries from the top.
    public void Initialize(IReadOnlyList<PooledData> data)
    {
        m_Data = data;
        ResetPosition();
        Refresh();
    }

    /// Shows the entries anew, where the player is: something about them changed.
    public void Refresh()
    {
        foreach (var index in m_ActiveElements.Keys.ToArray()) Release(index);
        var rows = (m_Data.Count + m_ConstraintCount - 1) / m_ConstraintCount;
        m_Content.SetSize(Axis.Vertical, Math.Max(0, rows * Pitch - m_Spacing) + m_Padding.Vertical);
        UpdateContent();
    }

    public void ResetPosition()
    {
        m_ScrollRect.Stop();
        m_ScrollRect.NormalizedPosition = new Vector2(0, 1);
    }

    void IRectListener.OnRectChanged() => UpdateContent();

    private float Pitch => m_ElementHeight + m_Spacing;

    private void UpdateContent()
    {
        if (m_ElementPools.Count == 0) return;
        // Pulled beyond its top, the list still begins with its first row.
        var top = Math.Max(0, m_Content.AnchoredPosition.Y) - m_Padding.Top;
        var first = Math.Max(0, (int)MathF.Floor(top / Pitch)) * m_ConstraintCount;
        var end = Math.Min(m_Data.Count, Math.Max(0, (int)MathF.Ceiling((top + Node.Height) / Pitch)) * m_ConstraintCount);

        foreach (var index in m_ActiveElements.Keys.Where(index => index < first || index >= end).ToArray()) Release(index);
        var changed = false;
        for (var index = first; index < end; index++)
            if (!m_ActiveElements.ContainsKey(index)) changed |= Show(index);
        if (changed) m_OnReorientElement?.Invoke();
    }

    private bool Show(int index)
    {
        var data = m_Data[index];
        if (!m_ElementPools.TryGetValue(data.ElementType, out var pool))
        {
            Log.Error(this, $"No pool for element type {data.ElementType}");
            return false;
        }
        var view = pool.Pop();
        m_ActiveElements[index] = view;
        Place(view.Node, index);
        m_InitElementCallback?.Invoke(view);
        view.SetData(data);
        return true;
    }

    private void Place(Node node, int index)
    {
        var (row, column) = Math.DivRem(index, m_ConstraintCount);
        var width = (m_Content.Width - m_Padding.Horizontal - m_Spacing * (m_ConstraintCount - 1)) / m_ConstraintCount;
        node.AnchorMin = node.AnchorMax = node.Pivot = new Vector2(0, 1);
        node.SizeDelta = new Vector2(width, m_ElementHeight);
        node.AnchoredPosition = new Vector2(m_Padding.Left + column * (width + m_Spacing), -m_Padding.Top - row * Pitch);
    }

    private void Release(int index)
    {
        m_ActiveElements.Remove(index, out var view);
        m_ElementPools[view!.Data!.ElementType].ReturnItemInPull(view!);
    }

}
