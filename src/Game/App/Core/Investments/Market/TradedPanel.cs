/*
 * Lays out one row of a market's list: icon, name with the count held, price with its change, and
 * a mark at the end. The constructor builds the nodes and exposes the Button for others to
 * connect; Show fills them and can be repeated for the same or another entry. Whether the entry is
 * sold out decides the end mark, the status text and its colour.
 */
using Material.Icons;

namespace App.Core.Investments.Market;

/// <summary>A company or a coin in the list of its market.</summary>
public abstract class TradedPanel : Component
{
    /// <summary>
    /// Translation keys, not texts: Show looks one up each time, as buying or selling can change
    /// the state.
    /// </summary>
    private readonly string m_AvailableKey, m_SoldKey;
    private readonly Image m_Icon;
    private readonly Text m_Name, m_Available, m_Held, m_Price, m_Move;
    private readonly Node m_Check, m_Arrow;

    protected TradedPanel(string availableKey, string soldKey, float iconSide)
    {
        (m_AvailableKey, m_SoldKey) = (availableKey, soldKey);
        // A property cannot be passed as `out`, so the button goes through a local.
        Kit.ButtonFrame(out var button, Look.CardFill, 194, Look.CardRadius).Attach(this);
        Button = button;
        // Padding and spacing shrink by half of what the icon has over 142, so its centre and the
        // start of the text stay put. A side of 142 gives 28 + 142 + 34 = 204, and a side of 162
        // gives 18 + 162 + 24 = 204.
        Node.Attach(new Line(Axis.Horizontal)
        {
            Padding = new Edges(28 - (iconSide - 142) / 2, 0, 16, 0),
            Spacing = 34 - (iconSide - 142) / 2,
            AlignAcross = Align.Center
        });
        // The arrow and the check fill the same square at the end, and Show leaves just one of
        // them active.
        Node.Holding(
            Kit.Picture(out m_Icon, null, iconSide),
            Kit.Column(0,
                Kit.Text(out m_Name, Look.Value).Named("Name"),
                Kit.Row(12,
                    Kit.Text(Look.Label.At(42)).Says("investments", "investments/held"),
                    Kit.Text(out m_Held, Look.Label.At(42)).Named("Held"),
                    Kit.Text(Look.Label.At(42), "·"),
                    Kit.Text(out m_Available, Look.Label.At(42)).Named("Available"))).Wide(0).Grow(),
            Kit.Column(0,
                Kit.Text(out m_Price, Look.Value, align: TextAlign.Right).Named("Price"),
                Kit.Text(out m_Move, Look.Label.At(42), align: TextAlign.Right).Named("Move")),
            new Node("End").Square(72).Holding(
                Kit.Icon(MaterialIconKind.ChevronRight, 72, Look.Dim).Fills().As(out m_Arrow),
                Kit.Icon(MaterialIconKind.CheckCircle, 72, Look.Green).Fills().As(out m_Check)));
    }

    public Button Button { get; }

    /// <summary>Among the player's own it shows the worth of the holding, instead of the price of one. `moveText` tells the change.</summary>
    protected void Show(TradedInfo traded, bool isAmongOwn, PriceMove move, string moveText)
    {
        Node.Name = traded.Name;
        (m_Icon.Sprite, m_Name.Content) = (traded.Icon, traded.Name);
        // The glow takes the icon's own light if it is a DrawingSprite, and violet for another
        // sprite or none. Its centre lies behind the icon: 97 is half of the 194 given to the
        // frame.
        Node.Get<Panel>()!.Picture = new SceneSprite().Glow(((traded.Icon as DrawingSprite)?.Light ?? Look.Violet).WithAlpha(90), 100, 97, 300);
        // Four held at 250 cents show as 1000 cents among the player's own, and as 250 elsewhere.
        m_Price.Content = Money.Format(isAmongOwn ? traded.Portfolio : traded.Price);
        (m_Move.Content, m_Move.Color) = (moveText, move.Color);
        m_Check.SetActive(traded.IsSoldOut);
        m_Arrow.SetActive(!traded.IsSoldOut);
        m_Held.Content = traded.Held.ToString(System.Globalization.CultureInfo.InvariantCulture);
        m_Available.Content = LocalizeStub.Localize(traded.IsSoldOut ? m_SoldKey : m_AvailableKey);
        m_Available.Color = traded.IsSoldOut ? Look.Green : Look.Text;
    }
}
