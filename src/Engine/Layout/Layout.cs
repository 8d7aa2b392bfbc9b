namespace Engine;

/// <summary>Arranges the children of groups before they are drawn, or as soon as somebody reads a rectangle. What did not change is not walked.</summary>
public sealed class Layout
{
    /// <summary>Listeners may change sizes again; this often they are heard in one frame.</summary>
    private const int MostRounds = 8;

    private readonly HashSet<Node> m_pending = [];
    private readonly Dictionary<IRectListener, System.Numerics.Vector2?> m_resized = new(ReferenceEqualityComparer.Instance);
    private bool m_isSettling;

    /// <summary>What the object holds, or what it needs, is different now.</summary>
    internal static void Changed(Node? node)
    {
        while (node?.Arrangement is { HasContent: true } arrangement)
        {
            arrangement.Forget();
            if (!node.IsArranged) return;
            node = node.Parent;
        }
    }

    /// <summary>Brings the rectangle up to date, and with it all above that it depends on.</summary>
    internal static void Settle(Node node)
    {
        if (node.Runtime?.Layout is not { } layout) { SettleFromTop(node); return; }
        if (layout.m_pending.Count == 0 || layout.m_isSettling) return;
        layout.m_isSettling = true;
        try { SettleFromTop(node); }
        finally { layout.m_isSettling = false; }
    }

    private static void SettleFromTop(Node node)
    {
        if (node.Parent != null) SettleFromTop(node.Parent);
        if (node.Arrangement is { IsPending: true } arrangement) arrangement.Settle();
    }

    internal void Await(Node node) => m_pending.Add(node);
    internal void Drop(Node node) => m_pending.Remove(node);
    internal void RectChanged(IRectListener listener, System.Numerics.Vector2? before) => m_resized.TryAdd(listener, before);

    internal void Frame()
    {
        for (var round = 0; round < MostRounds && (m_pending.Count > 0 || m_resized.Count > 0); round++)
        {
            foreach (var node in m_pending.ToArray()) Settle(node);
            var resized = m_resized.ToArray();
            m_resized.Clear();
            foreach (var (listener, before) in resized)
                if (listener is Component { IsAwake: true } component && component.Node.Size != before)
                    component.Node.Runtime!.Hooks.Call(component, "rectangle changed", listener.OnRectChanged);
        }
    }
}
