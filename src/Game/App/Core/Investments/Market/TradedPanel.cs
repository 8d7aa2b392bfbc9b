using App.Core.Currency;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Market;

/// A company or a coin in the list of its market.
public abstract class TradedPanel : Component
{
    private static readonly BigNumberFormatter s_counts = new(" ");

    private readonly Image m_Icon;
    private readonly Text m_Name, m_Available, m_Price, m_Move;
    private readonly Node m_Check, m_Arrow;

    protected TradedPanel()
    {
        Kit.ButtonFrame(out var button, Look.CardFill, 194, Look.CardRadius).Attach(this);
        Button = button;
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(28, 0, 16, 0), Spacing = 34, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Icon, null, 142),
            Kit.Column(0, Kit.Text(out m_Name, Look.Value).Named("Name"), Kit.Text(out m_Available, Look.Label.At(42)).Named("Available")).Wide(0).Grow(),
            Kit.Column(0, Kit.Text(out m_Price, Look.Value, align: TextAlign.Right).Named("Price"), Kit.Text(out m_Move, Look.Label.At(42), align: TextAlign.Right).Named("Move")),
            new Node("End").Square(72).Holding(
                Kit.Icon(MaterialIconKind.ChevronRight, 72, Look.Dim).Fills().As(out m_Arrow),
                Kit.Icon(MaterialIconKind.CheckCircle, 72, Look.Green).Fills().As(out m_Check)));
    }

    public Button Button { get; }

    protected void Show(TradedInfo traded, bool isSoldOut, string price, string move, SKColor moveColor)
    {
        Node.Name = traded.Name;
        (m_Icon.Sprite, m_Name.Content, m_Price.Content) = (traded.Icon, traded.Name, price);
        (m_Move.Content, m_Move.Color) = (move, moveColor);
        m_Check.SetActive(isSoldOut);
        m_Arrow.SetActive(!isSoldOut);
    }

    protected void ShowAvailable(bool isSoldOut, long held, string soldOutKey, string availableKey)
    {
        (m_Available.Content, m_Available.Color) = isSoldOut ? (LocalizeStub.Localize(soldOutKey), Look.Green)
            : held > 0 ? (string.Format(TranslationManager.TranslateRaw("investments/owned", "investments"), s_counts.Format(held)), Look.Text)
            : (LocalizeStub.Localize(availableKey), Look.Dim);
    }
}
