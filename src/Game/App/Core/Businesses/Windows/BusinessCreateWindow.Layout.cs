using App.Core.Currency;

namespace App.Core.Businesses;

public sealed partial class BusinessCreateWindow
{
    private readonly Button m_Close, m_RandomName;
    private readonly Panel m_Head;
    private readonly Text m_Type, m_Description;
    private readonly TextField m_NameField;
    private readonly PriceButton m_Buy;

    public BusinessCreateWindow()
    {
        Kit.Window(Node.Named("BusinessCreateWindow"), out m_Head, 1010, out m_Close,
            Kit.Column(0,
                Kit.Text(out m_Type, Look.Figure),
                Kit.Paragraph(out m_Description, Look.Answer, align: TextAlign.Left)),
            Kit.Foot,
            NameRow.Of(out m_NameField, out _, out m_RandomName),
            (m_Buy = new PriceButton(ButtonStyle.Buy with { Height = 230 }, "business", "business/buy")).Node);
        m_NameField.MainButton = m_Buy.Button;
        m_Buy.Button.Node.Named("Buy");
    }
}
