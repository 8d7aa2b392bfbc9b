using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

public sealed partial class BusinessCreateWindow
{
    public const int LongestName = 24;

    private readonly Button m_Close, m_RandomName;
    private readonly Panel m_Head;
    private readonly Text m_Type, m_Description, m_Income;
    private readonly Node m_IncomeFact;
    private readonly TextField m_NameField;
    private readonly PriceButton m_Buy;

    public BusinessCreateWindow()
    {
        Kit.Window(Node.Named("BusinessCreateWindow"), out m_Head, 1010, out m_Close,
            Kit.Text(out m_Type, Look.Figure),
            Kit.Paragraph(out m_Description, Look.Body, align: TextAlign.Left),
            Kit.Fact(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_Income, Look.Value.In(Look.Green)).As(out m_IncomeFact),
            Kit.Row(24,
                Kit.Field(out m_NameField, out var hint).Grow(),
                Kit.RoundButton(out m_RandomName, MaterialIconKind.DiceMultiple, Look.PlainFill, Look.Text, Look.SecondButton).Named("Random name")),
            (m_Buy = new PriceButton(ButtonStyle.Buy with { Height = 230 }, "business", "business/buy")).Node);
        hint.Node.Says("business", "business/name");
        m_NameField.Limit = LongestName;
        m_NameField.MainButton = m_Buy.Button;
        m_Buy.Button.Node.Named("Buy");
    }
}
