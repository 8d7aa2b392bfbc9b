using System.Numerics;

namespace Engine;

/// <summary>Shows one of its options, and all of them in front of everything while the player chooses.</summary>
public sealed class Dropdown : Control, IPointerClick
{
    private readonly Text m_label;
    private int m_value;
    private Node? m_list;

    public Dropdown(Text label, IReadOnlyList<string> options)
    {
        m_label = label;
        Options = options;
        Show();
    }

    public IReadOnlyList<string> Options { get; }
    public string Chosen => Options.Count == 0 ? "" : Options[m_value];
    public Listeners<int> OnChanged { get; } = new();

    public int Value
    {
        get => m_value;
        set
        {
            var before = m_value;
            SetSilently(value);
            if (m_value != before) OnChanged.Raise(m_value);
        }
    }

    public void SetSilently(int value)
    {
        m_value = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
        Show();
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (!CanBeUsed) return;
        TellUse();
        Open();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    private void Show() => m_label.Content = Chosen;

    private void Open()
    {
        if (m_list.Alive() || Node.GetInParents<Canvas>() is not { } canvas) return;
        m_list = canvas.Node.Add(new Node("Options").Fills());
        m_list.Attach(new Image { Alpha = 0, CatchesTaps = true });
        m_list.Attach(new Button()).OnClick.Add(Close);

        var rows = m_list.Add(Kit.Column(0).Named("Rows"));
        rows.Attach(new Panel { Fill = Look.CardFill, Radius = 30, Shadow = Shadow.Soft(24), Rim = Look.CardRim });
        for (var i = 0; i < Options.Count; i++) rows.Add(Row(i));

        // Below the field, or above it where the screen ends.
        var corners = Node.WorldCorners().Select(canvas.Node.FromWorld).ToArray();
        var height = Look.SmallestTap * Options.Count;
        var isBelow = corners[0].Y - height > canvas.Node.Rect.YMin;
        rows.Pivot = new Vector2(0, isBelow ? 1 : 0);
        rows.SizeDelta = new Vector2(corners[3].X - corners[0].X, height);
        rows.LocalPosition = corners[isBelow ? 0 : 1];
    }

    private Node Row(int index)
    {
        var row = new Node("Option")
            .High(Look.SmallestTap)
            .Holding(Kit.Text(Look.Value.In(index == m_value ? Look.Green : Look.Text), Options[index]).Fills(36, 0, 36));
        row.Attach(new Image { Alpha = 0, CatchesTaps = true });
        row.Attach(new Button()).OnClick.Add(() => { Close(); Value = index; });
        return row;
    }

    private void Close()
    {
        if (m_list.Alive()) m_list.Destroy();
        m_list = null;
    }
}
