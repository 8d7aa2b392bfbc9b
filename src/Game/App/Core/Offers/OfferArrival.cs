using App.Core.Items;
using App.Core.TopPush;

namespace App.Core.Offers;

/// <summary>Shows for a moment what an offer has brought, each thing by its name. A tap puts it away.</summary>
internal static class OfferArrival
{
    private const float Side = 380, NameHeight = 76, Gap = 28;
    private const double ShortestTime = 3, SecondsForEach = 0.7, SecondsToFade = 0.3;

    public static void Show(OfferGoods goods)
    {
        if (Runtime.Current.Scenes.FindAll<TopPushCanvas>().FirstOrDefault() is not { } canvas) return;
        List<Node> things = [.. goods.Items.Select(item => Thing(item.OnStage(), item.LocalizedItemName))];
        if (goods.RewardCard is { } card) things.Add(Thing(new StageSprite(card.GetSprite(), Look.Violet), card.GetCardType()));
        things.AddRange(goods.Extras.Select(extra => Thing(new StageSprite(AssetCatalog.Picture(extra.Picture), extra.Light), extra.Text)));
        if (things.Count == 0) return;

        var columns = things.Count is 2 or 4 ? 2 : Math.Min(things.Count, 3);
        var grid = new Node("Things").Holding([.. things]);
        grid.Attach(new Grid { Columns = columns, CellSize = new(Side, Side + NameHeight), Spacing = new(Gap), AlignHorizontal = Align.Center });
        // The next one takes the place of the last.
        canvas.GetTransform().Find("What came")?.Destroy();
        var sheet = canvas.GetTransform().Add(Kit.Sheet(grid).Named("What came").At(0.5f, 0.5f));
        sheet.Attach(new FitContent { Horizontally = true });
        // Banners lie over it.
        sheet.SetFirst();
        sheet.Appear();
        var button = sheet.Attach(new Button { GoesPale = false });
        button.OnClick.Add(Leave);
        button.CallLater(Leave, Math.Max(ShortestTime, things.Count * SecondsForEach));

        void Leave() => Tween.Fade(sheet.Get<AlphaGroup>()!, 0, SecondsToFade).OnComplete(() =>
        {
            // Who taps it at that moment does not mean what lies behind it.
            Runtime.Current.Pointer.ComeUnasked();
            sheet.Destroy();
        });
    }

    private static Node Thing(Sprite? picture, string name) =>
        Kit.Column(0, Kit.Picture(picture, Side), Kit.Text(Look.Label.In(Look.Text), name, TextAlign.Center).High(NameHeight));
}
