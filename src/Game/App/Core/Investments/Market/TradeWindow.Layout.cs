/*
 * Builds the window in which a count is typed and traded, and keeps the nodes that the other half
 * of the class fills. The constructor sets no click handlers and no values: Init connects the
 * buttons, and Show writes the contents.
 */
using App.Core.UI;

namespace App.Core.Investments.Market;

public abstract partial class TradeWindow
{
    private readonly Image m_Icon;
    private readonly Text m_Name, m_Price, m_Move, m_Available, m_Total;
    private readonly CountField m_Field;
    private readonly Button m_Close, m_Max, m_Trade;
    /// <summary>
    /// Holds the count field, the facts and the trade button, so SetControlsActive can switch them
    /// together.
    /// </summary>
    private readonly Node m_Controls;
    /// <summary>The total, with room for what else the player should know before the trade.</summary>
    protected readonly Node Facts;

    protected TradeWindow(ButtonStyle style, string action)
    {
        // The node is named after the concrete subclass. MaxCount goes to the field as a lambda,
        // because it is abstract and changes with price and balance; it is read when asked for,
        // not during construction.
        Kit.Window(Node.Named(GetType().Name),
            Kit.Row(36,
                Kit.Picture(out m_Icon, null, 190),
                Kit.Column(0, Kit.Text(out m_Name, Look.Title), Kit.Text(out m_Available, Look.Body)).Wide(0).Grow()),
            out m_Close,
            Kit.Well(
                Kit.Text(out m_Price, Look.Title).Grow(),
                Kit.Text(out m_Move, Look.Label, align: TextAlign.Right)).High(190),
            Kit.Foot,
            Kit.Column(Look.Gap,
                Kit.Row(24,
                    (m_Field = new CountField(() => MaxCount, hintsZero: true)).Node.High(200).Wide(0).Grow(),
                    Kit.Button(out m_Max, ButtonStyle.Brand with { Height = 200 }).Named("Max").Says("investments", "investments/max").Wide(330)),
                Kit.Column(24, Kit.Fact(Kit.Text(Look.Label).Says("investments", "investments/total"), out m_Total)).As(out Facts),
                Kit.Button(out m_Trade, style with { Height = 230 }).Named("Trade").Says("investments", action)).As(out m_Controls));
        // The hint and the typed count share one size. This follows the tree because m_Field and
        // m_Trade are assigned while it is built.
        m_Field.Hint.Size = m_Field.Field.Label!.Size = Look.Title.Size;
        m_Field.Field.MainButton = m_Trade;
    }
}
