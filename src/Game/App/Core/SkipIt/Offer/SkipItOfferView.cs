using App.Core.Shop;

namespace App.Core.SkipIt;

/// <summary>Offers packs of tickets.</summary>
public sealed class SkipItOfferView : WindowView
{
    private readonly Button m_Close;

    public SkipItOfferView()
    {
        Kit.Popup(Node,
            (Packs = new ShopModuleView(ShopController.SkipItModuleKey,
                Kit.Message(AssetCatalog.Picture("ticket"), Look.Gold,
                    Kit.Paragraph(Look.Question).Says("skipit", "skipit/offer"),
                    Kit.Paragraph(Look.Answer).Says("skipit", "skipit/offer_about")),
                stageHeight: 320)).Node,
            Kit.Foot,
            Kit.Button(out m_Close, ButtonStyle.Plain).Named("Close").Says("skipit", "skipit/use_no"));
        m_Close.OnClick.ReplaceAll(Close);
    }

    public ShopModuleView Packs { get; }

    public override Button BackButton => m_Close;
}
