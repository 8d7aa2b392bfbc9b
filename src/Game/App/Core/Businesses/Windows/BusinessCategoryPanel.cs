using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// A kind of business to choose, with the price of its cheapest company.
public sealed class BusinessCategoryPanel : Component
{
    private readonly Button m_Button;

    public BusinessCategoryPanel(BusinessCategoryDto category, BigInteger lowestPrice)
    {
        Category = category;
        Node.Named(category.Name).High(230);
        Node.Holding(Kit.ButtonFrame(out m_Button, Look.CardFill, 230, Look.CardRadius).Fills());
        m_Button.Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(40, 0), Spacing = 40, AlignAcross = Align.Center });
        m_Button.Node.Holding(
            Kit.Picture(out _, category.IconSprite.OnStage(), 160),
            Kit.Column(4,
                Kit.Text(Look.Heading, LocalizeStub.Localize(category.DisplayName)),
                Kit.Text(Look.Label, $"{TranslationManager.TranslateRaw("open_business/from", "general")} {new SoftCurrencyFormatter().FormatWithStrip(lowestPrice)}")).Wide(0).Grow(),
            Kit.Icon(MaterialIconKind.ChevronRight, 80, Look.Dim));
        Node.Add((AlertBadge = new AlertBadge(showsAvailable: false)).Node.At(1, 1, 10, 14));
    }

    public BusinessCategoryDto Category { get; }
    public AlertBadge AlertBadge { get; }
    public Button Button => m_Button;
}
