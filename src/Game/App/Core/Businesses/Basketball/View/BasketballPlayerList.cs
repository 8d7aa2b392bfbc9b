using System.Numerics;

namespace App.Core.Businesses;

/// Players as cards, in the order that the player of the game chooses.
public sealed class BasketballPlayerList : Component
{
    private readonly ToggleGroup m_ToggleGroup;
    private readonly Toggle[] m_Toggles;
    private readonly PooledScrollRectController m_List = new(constraintCount: 3, spacing: 28, padding: new Edges(0, 0, 0, 60));
    private IReadOnlyCollection<BasketballPlayer> m_Players = [];
    private BasketballPlayer[] m_Shown = [];
    private Func<IEnumerable<BasketballPlayer>, IEnumerable<BasketballPlayer>>? m_Sort;
    private BigInteger? m_Balance;

    public BasketballPlayerList(Action<BasketballPlayer> onClick)
    {
        m_ToggleGroup = Node.Attach(new ToggleGroup { AllMayBeOff = true });
        Node.Named("Players").Attach(new Line(Axis.Vertical) { Spacing = 34, FillsAcross = true });
        Node.Holding(
            Kit.Row(22,
                Sort("rating", "↓", all => all.OrderByDescending(player => player.Rating)), Sort("rating", "↑", all => all.OrderBy(player => player.Rating)),
                Sort("price", "↓", all => all.OrderByDescending(player => player.Price)), Sort("price", "↑", all => all.OrderBy(player => player.Price))).Named("Sorts").As(out var sorts),
            m_List.Node.Named("List").Grow());
        m_Toggles = [.. sorts.Children.Select(sort => sort.Get<Toggle>()!)];
        m_List.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(BasketballPlayerPanel)] = () => new BasketballPlayerPanel(onClick) }, ShowBalance);
    }

    private Node Sort(string key, string arrow, Func<IEnumerable<BasketballPlayer>, IEnumerable<BasketballPlayer>> order)
    {
        var sort = new SortToggle(Kit.Text(Look.Label.At(46)).Says(BasketballClub.Texts, "basketball/" + key, "{0} " + arrow));
        sort.Toggle.Group = m_ToggleGroup;
        sort.Toggle.OnChanged.Add(isOn =>
        {
            if (!isOn) return;
            m_ToggleGroup.AllMayBeOff = false;
            m_Sort = order;
            Show(m_Players);
        });
        return sort.Node.Named($"{key} {arrow}").Wide(0).Grow();
    }

    /// As they come, from the first.
    public void Reset()
    {
        m_ToggleGroup.AllMayBeOff = true;
        foreach (var toggle in m_Toggles) toggle.IsOn = false;
        (m_Sort, m_Shown) = (null, []);
    }

    public void Show(IReadOnlyCollection<BasketballPlayer> players)
    {
        m_Players = players;
        BasketballPlayer[] shown = [.. m_Sort?.Invoke(players) ?? players];
        // Whoever looks at the end of the list stays there.
        if (shown.SequenceEqual(m_Shown)) return;
        m_Shown = shown;
        m_List.Initialize(shown.Select(player => new BasketballPlayerEntry(player)));
    }

    /// What the buyer has; who is too dear for him is marked.
    public BigInteger? Balance
    {
        set
        {
            m_Balance = value;
            foreach (var view in m_List.GetActiveElements()) ShowBalance(view);
        }
    }

    private void ShowBalance(PooledView view) => ((BasketballPlayerPanel)view).Balance = m_Balance;
}
