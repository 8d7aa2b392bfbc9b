using App.Core.Items;

namespace App.Core.Offers;

/// <summary>All that an offer has brought, side by side.</summary>
public sealed class OfferTakenView : WindowView
{
    private const float Width = 534, PictureHeight = 330;

    private readonly Node m_Things;

    public OfferTakenView()
    {
        var things = new Node("Things");
        things.Attach(new Grid { Columns = 2, CellSize = new(Width, PictureHeight + 90), Spacing = new(40), AlignHorizontal = Align.Center });
        Kit.Popup(Node.Named("OfferTakenView"),
            Kit.Text(Look.Question, align: TextAlign.Center).Says("shop", "product/yours"),
            things.As(out m_Things),
            Kit.Button(out var accept, ButtonStyle.Reward).Named("Accept").Says("skipit", "skipit/accept"));
        accept.OnClick.Set(Close);
    }

    public void Show(OfferGoods goods)
    {
        foreach (var old in m_Things.Children.ToArray()) old.Destroy();
        foreach (var item in goods.Items) Add(item.OnStage(), item.LocalizedItemName);
        if (goods.Card is { } card) Add(card.GetSprite(), card.GetCardType());
        foreach (var extra in goods.Extras) Add(new StageSprite(AssetCatalog.Picture(extra.Picture), extra.Light), extra.Text);
    }

    private void Add(Sprite? picture, string name)
    {
        var cell = m_Things.Add(new Node(name));
        cell.Add(new Node("Picture").AtTop(PictureHeight)).Attach(new Image { Sprite = picture });
        cell.Add(Kit.Text(Look.Value, name, TextAlign.Center).AtBottom(80));
    }
}
