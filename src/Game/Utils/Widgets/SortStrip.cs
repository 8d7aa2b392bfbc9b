using Material.Icons;

namespace Utils;

/// <summary>The strip above a list that says in which order its entries stand. Until the player chooses, they stand as they come.</summary>
public sealed class SortStrip<T> : Component
{
    private readonly string m_Table;
    private readonly ScrollView m_Scroll;
    private readonly ToggleGroup m_Group;
    private readonly List<Toggle> m_Toggles = [];
    private Toggle? m_AsTheyCome;
    private Func<IEnumerable<T>, IEnumerable<T>>? m_Order;

    /// <summary>The names of the choices stand in that table. `beside`: so much of the page's width is left to something else.</summary>
    public SortStrip(string table, float beside = 0)
    {
        m_Table = table;
        Kit.Strip(out m_Scroll, Look.SmallestTap).Named("Sorts").Attach(this);
        // Where they all fit, they share the width of the page.
        m_Scroll.Content!.Attach(new LayoutItem { MinWidth = Canvas.Units.X - Look.Margin - beside });
        m_Group = Node.Attach(new ToggleGroup { AllMayBeOff = true });
    }

    public Action OnChanged { get; set; } = () => { };

    /// <summary>A choice that leads back to the first order.</summary>
    public SortStrip<T> AsTheyCome(string key)
    {
        m_AsTheyCome = Add(key, "", all => all);
        return this;
    }

    /// <summary>Two choices: the highest first, and the lowest. Where there is no room for the word, an icon stands for it.</summary>
    public SortStrip<T> By<TValue>(string key, Func<T, TValue> value, MaterialIconKind? icon = null, bool startsAscending = false)
    {
        if (startsAscending) AddAscending();
        Add(key, " ↓", all => all.OrderByDescending(value), Icons(MaterialIconKind.ArrowDown));
        if (!startsAscending) AddAscending();
        return this;

        void AddAscending() => Add(key, " ↑", all => all.OrderBy(value), Icons(MaterialIconKind.ArrowUp));

        Node? Icons(MaterialIconKind arrow) => icon is { } kind ? Kit.Row(0,
            Kit.Icon(kind, 54, Look.Dim),
            Kit.Icon(arrow, 40, Look.Dim)) : null;
    }

    public IEnumerable<T> Sort(IEnumerable<T> entries) => m_Order?.Invoke(entries) ?? entries;

    /// <summary>No choice is lit. The order itself may stay.</summary>
    public void Reset(bool keepsOrder = false)
    {
        if (!keepsOrder) m_Order = null;
        m_Group.AllMayBeOff = true;
        foreach (var toggle in m_Toggles) toggle.IsOn = toggle == m_AsTheyCome;
        m_Scroll.HorizontalPosition = 0;
    }

    private Toggle Add(string key, string arrow, Func<IEnumerable<T>, IEnumerable<T>> order, Node? icons = null)
    {
        var toggle = (icons != null ? new SortToggle(icons, beside: 20) : new SortToggle(Kit.Text(Look.Label.At(46)).Says(m_Table, key, "{0}" + arrow))).Toggle;
        m_Scroll.Content!.Add(toggle.Node.Named(key.Split('/')[^1] + arrow).Grow());
        toggle.Group = m_Group;
        toggle.OnChanged.Add(isOn =>
        {
            if (!isOn) return;
            m_Group.AllMayBeOff = false;
            m_Order = order;
            OnChanged();
        });
        m_Toggles.Add(toggle);
        return toggle;
    }
}
