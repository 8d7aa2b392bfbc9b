using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.Businesses;

public sealed partial class BusinessInfoWindow
{
    private readonly Button m_Close, m_Rename, m_Sell;
    private readonly Text m_Name, m_IncomeTitle, m_Income, m_TotalIncome, m_Capitalization, m_SaleText, m_SellText;
    private readonly SkipItButton m_SellForAds;

    public BusinessInfoWindow()
    {
        Kit.Window(Node.Named("BusinessInfoWindow"), Kit.Text(out m_Name, Look.Title), out m_Close,
            Kit.Fact(Kit.Text(out m_IncomeTitle, Look.Label), out m_Income),
            Kit.Fact(Kit.Text(Look.Label).Says("business", "business/earned"), out m_TotalIncome),
            Kit.Fact(Kit.Text(Look.Label).Says("business", "business/value"), out m_Capitalization),
            Kit.Button(out m_Rename, ButtonStyle.Plain, icon: MaterialIconKind.Pencil).Named("Rename").Says("business", "business/rename"),
            Kit.Paragraph(out m_SaleText, Look.Label),
            Kit.Foot,
            Kit.Row(Look.Gap,
                Kit.Button(out m_Sell, out m_SellText, ButtonStyle.Danger, icon: MaterialIconKind.TagOutline).Named("Sell").Wide(0).Grow(),
                (m_SellForAds = new SkipItButton(ButtonStyle.Danger)).Node.Named("Sell for more").Wide(0).Grow()));
        m_Name.ReadsMarks = false;
    }
}
