using System.Numerics;

namespace App.Core.Businesses;

/// <summary>Players as cards, in the order that the player of the game chooses.</summary>
public sealed class BasketballPlayerList : Component
{
    private readonly SortStrip<BasketballPlayer> m_Sorts = new SortStrip<BasketballPlayer>(BasketballClub.Texts)
        .By("basketball/rating", player => player.Rating).By("basketball/price", player => player.Price);
    private readonly PooledScrollRectController m_List = new(constraintCount: 3, spacing: 28, padding: new Edges(0, 0, 0, 60));
    private IReadOnlyCollection<BasketballPlayer> m_Players = [];
    private readonly Places<BasketballPlayer> m_Places = new();
    private BasketballPlayer?[] m_Shown = [];
    private BigInteger? m_Balance;

    public BasketballPlayerList(Action<BasketballPlayer> onClick)
    {
        Node.Named("Players").Attach(new Line(Axis.Vertical) { Spacing = 34, FillsAcross = true });
        Node.Holding(m_Sorts.Node, m_List.Node.Named("List").Grow());
        m_Sorts.OnChanged = () =>
        {
            ShowFromTheFirst();
            Show(m_Players);
        };
        m_List.PreInitialize(
            new Dictionary<Type, Func<PooledView>> { [typeof(BasketballPlayerPanel)] = () => new BasketballPlayerPanel(onClick) },
            ShowBalance);
    }

    /// <summary>Shows the players as they come, from the first.</summary>
    public void Reset()
    {
        m_Sorts.Reset();
        ShowFromTheFirst();
    }

    private void ShowFromTheFirst()
    {
        m_Places.Forget();
        m_Shown = [];
    }

    public void Show(IReadOnlyCollection<BasketballPlayer> players)
    {
        m_Players = players;
        var shown = m_Places.Of(m_Sorts.Sort(players));
        if (shown.SequenceEqual(m_Shown)) return;
        var entries = shown.Select(player => player == null ? null : new BasketballPlayerEntry(player));
        if (m_Shown.Length == 0) m_List.Initialize(entries);
        // The list stays where it was scrolled to.
        else m_List.Replace(entries);
        m_Shown = shown;
    }

    /// <summary>The buyer's balance; a player who is too dear for him is marked.</summary>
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
