using System.Numerics;

namespace App.Core.Businesses;

/// <summary>Players as cards, in the order that the player of the game chooses.</summary>
public sealed class BasketballPlayerList : Component
{
    private readonly SortStrip<BasketballPlayer> m_Sorts = new SortStrip<BasketballPlayer>(BasketballClub.Texts)
        .By("basketball/rating", player => player.Rating).By("basketball/price", player => player.Price);
    private readonly PooledScrollRectController m_List = new(constraintCount: 3, spacing: 28, padding: new Edges(0, 0, 0, 60));
    private IReadOnlyCollection<BasketballPlayer> m_Players = [];
    /// <summary>None before the list is shown from the first.</summary>
    private BasketballPlayer[]? m_Shown;
    private BigInteger? m_Balance;

    public BasketballPlayerList(Action<BasketballPlayer> onClick)
    {
        Node.Named("Players").Attach(new Line(Axis.Vertical) { Spacing = 34, FillsAcross = true });
        Node.Holding(m_Sorts.Node, m_List.Node.Named("List").Grow());
        m_Sorts.OnChanged = () =>
        {
            m_Shown = null;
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
        m_Shown = null;
    }

    public void Show(IReadOnlyCollection<BasketballPlayer> players)
    {
        m_Players = players;
        BasketballPlayer[] shown = [.. m_Sorts.Sort(players)];
        if (m_Shown?.SequenceEqual(shown) == true) return;
        if (m_Shown == null) m_List.Clear();
        m_List.Replace(shown.Select(player => new BasketballPlayerEntry(player)));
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
