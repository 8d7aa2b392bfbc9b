using Material.Icons;

namespace App.Core.Businesses;

public sealed partial class BusinessCreateWindow
{
    public const int LongestName = 24;

    private readonly Button m_Close, m_Buy, m_RandomName;
    private readonly Panel m_Head;
    private readonly Text m_Type, m_Description, m_Price, m_NotEnoughText;
    private readonly Node m_NotEnough;
    private readonly TextField m_NameField;

    public BusinessCreateWindow()
    {
        Kit.Window(Node.Named("BusinessCreateWindow"), out m_Head, 1010, out m_Close,
            Kit.Text(out m_Type, Look.Figure),
            Kit.Paragraph(out m_Description, Look.Body, align: TextAlign.Left),
            Kit.Row(24,
                Kit.Field(out m_NameField, out var hint).Grow(),
                Kit.RoundButton(out m_RandomName, MaterialIconKind.DiceMultiple, Look.PlainFill, Look.Text, Look.SecondButton).Named("Random name")),
            Kit.Fact(Kit.Text(Look.Label).Says("business", "business/price"), out m_Price),
            Kit.Paragraph(out m_NotEnoughText, Look.Label.In(Look.Red)).As(out m_NotEnough),
            Kit.Button(out m_Buy, ButtonStyle.Buy with { Height = 230 }).Named("Buy").Says("business", "business/buy"));
        hint.Node.Says("business", "business/name");
        m_NameField.Limit = LongestName;
        m_NameField.MainButton = m_Buy;
    }
}
