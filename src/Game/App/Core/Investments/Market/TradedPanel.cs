using App.Core.Alerts;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.Investments.Market;

/// <summary>A company or a coin in the list of its market.</summary>
public abstract class TradedPanel : Component
{
    private static readonly BigNumberFormatter s_counts = new(" ");

    private readonly string m_SoldOutKey;
    private readonly Image m_Icon;
    private readonly Text m_Name, m_Available, m_Price, m_Move;
    private readonly Node m_Check, m_Arrow;
    private readonly AlertBadge m_AlertBadge = new(showsAvailable: false);

    protected TradedPanel(string soldOutKey, float iconSide)
    {
        m_SoldOutKey = soldOutKey;
        Kit.ButtonFrame(out var button, Look.CardFill, 194, Look.CardRadius).Attach(this);
        Button = button;
        Node.Attach(new Line(Axis.Horizontal)
        {
            Padding = new Edges(28 - (iconSide - 142) / 2, 0, 16, 0),
            Spacing = 34 - (iconSide - 142) / 2,
            AlignAcross = Align.Center
        });
        Node.Holding(
            Kit.Picture(out m_Icon, null, iconSide),
            Kit.Column(0,
                Kit.Text(out m_Name, Look.Value).Named("Name"),
                Kit.Text(out m_Available, Look.Label.At(42)).Named("Available")).Wide(0).Grow(),
            Kit.Column(0,
                Kit.Text(out m_Price, Look.Value, align: TextAlign.Right).Named("Price"),
                Kit.Text(out m_Move, Look.Label.At(42), align: TextAlign.Right).Named("Move")),
            new Node("End").Square(72).Holding(
                Kit.Icon(MaterialIconKind.ChevronRight, 72, Look.Dim).Fills().As(out m_Arrow),
                Kit.Icon(MaterialIconKind.CheckCircle, 72, Look.Green).Fills().As(out m_Check)),
            m_AlertBadge.Node.Free().At(1, 1, 10, 14));
    }

    public Button Button { get; }

    /// <summary>Among the player's own it shows the worth of the holding, instead of the price of one. `offer`: what is said of those that are not.</summary>
    protected void Show(TradedInfo traded, bool isAmongOwn, string? sorted, string offer)
    {
        var move = isAmongOwn ? traded.Gain : traded.LastMove;
        Node.Name = traded.Name;
        (m_Icon.Sprite, m_Name.Content) = (traded.Icon, traded.Name);
        Node.Get<Panel>()!.Picture = new SceneSprite().Glow(((traded.Icon as DrawingSprite)?.Light ?? Look.Violet).WithAlpha(90), 100, 97, 300);
        m_Price.Content = Money.Format(isAmongOwn ? traded.Portfolio : traded.Price);
        (m_Move.Content, m_Move.Color) = (move.Signed, move.Color);
        m_AlertBadge.SetNewAlertStatus(traded.IsMarked);
        m_Check.SetActive(traded.IsSoldOut);
        m_Arrow.SetActive(!traded.IsSoldOut);
        m_Available.Content = sorted ?? (traded.IsSoldOut && !isAmongOwn ? LocalizeStub.Localize(m_SoldOutKey)
            : traded.Held > 0 ? string.Format(TranslationManager.TranslateRaw("investments/owned", "investments"), s_counts.Format(traded.Held))
            : offer);
        m_Available.Color = sorted != null ? Look.Gold : traded.IsSoldOut ? Look.Green : traded.Held > 0 ? Look.Text : Look.Dim;
    }
}
