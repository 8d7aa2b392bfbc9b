using App.Core.Shop;

namespace App.Core.SkipIt;

/// <summary>Offers packs of tickets.</summary>
public sealed class SkipItOfferView : WindowView
{
    private readonly Text m_Title, m_About;
    private readonly Button m_Close;

    public SkipItOfferView()
    {
        Kit.Popup(Node,
            (Packs = new ShopModuleView("SkipIt",
                Kit.Message(AssetCatalog.Picture("ticket"), Look.Gold,
                    Kit.Paragraph(out m_Title, Look.Question),
                    Kit.Paragraph(out m_About, Look.Answer)),
                new ShopLotView(Look.Blue, 320), new ShopLotView(Look.Violet, 320), new ShopLotView(Look.Orange, 320))).Node,
            Kit.Button(out m_Close, ButtonStyle.Plain).Named("Close").Says("skipit", "skipit/use_no"));
        m_Close.OnClick.Set(Close);
    }

    public ShopModuleView Packs { get; }

    /// <summary>What is given away is no offer, but a present.</summary>
    public void ShowOccasion()
    {
        var presents = Packs.Lots.Where(lot => lot.Button.IsFree).Sum(lot => lot.Button.Amount);
        m_Title.Content = presents > 0
            ? TranslationManager.Format("skipit/prize", "skipit", presents)
            : TranslationManager.TranslateRaw("skipit/offer", "skipit");
        m_About.Content = TranslationManager.TranslateRaw(presents > 0 ? "skipit/use_text" : "skipit/offer_about", "skipit");
    }

    public override Button BackButton => m_Close;
}
