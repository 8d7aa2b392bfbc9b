using System.Numerics;

namespace App.Core.Businesses;

/// <summary>Players as cards, in the order that the player of the game chooses.</summary>
public sealed class BasketballPlayerList : Component
{
    private readonly SortStrip<BasketballPlayer> m_Sorts = new SortStrip<BasketballPlayer>(BasketballClub.Texts)
        .By("basketball/rating", player => player.Rating).By("basketball/price", player => player.Price);
    private readonly PooledScrollRectController m_List = new(constraintCount: 3, spacing: 28, padding: new Edges(0, 0, 0, 60));
    private IReadOnlyCollection<BasketballPlayer> m_Players = [];
    private BasketballPlayer[] m_Shown = [];
    private BigInteger? m_Balance;

    public BasketballPlayerList(Action<BasketballPlayer> onClick)
    {
        Node.Named("Players").Attach(new Line(Axis.Vertical) { Spacing = 34, FillsAcross = true });
        Node.Holding(m_Sorts.Node, m_List.Node.Named("List").Grow());
        m_Sorts.OnChanged = () => Show(m_Players);
        m_List.PreInitialize(
            new Dictionary<Type, Func<PooledView>> { [typeof(BasketballPlayerPanel)] = () => new BasketballPlayerPanel(onClick) },
            ShowBalance);
    }

    /// <summary>Shows the players as they come, from the first.</summary>
    public void Reset()
    {
        m_Sorts.Reset();
        m_Shown = [];
    }

    public void Show(IReadOnlyCollection<BasketballPlayer> players)
    {
        m_Players = players;
        BasketballPlayer[] shown = [.. m_Sorts.Sort(players)];
        // Nothing is rebuilt while the players are the same: the list stays where it was scrolled to.
        if (shown.SequenceEqual(m_Shown)) return;
        m_Shown = shown;
        m_List.Initialize(shown.Select(player => new BasketballPlayerEntry(player)));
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
