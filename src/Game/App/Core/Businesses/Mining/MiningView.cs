using System.Numerics;

namespace App.Core.Businesses;

/// <summary>The window of all mines: a cut through the ground, with the stock under the house, and the next customer.</summary>
public sealed partial class MiningView : BusinessWindow
{
    public void Show(Mining mine)
    {
        m_Scene.Picture = Cut(mine.Picture);
        ShowStock(m_Diamonds, mine.Data.Diamonds);
        ShowStock(m_Gold, mine.Data.Gold);
        m_Level.UpdateProgress(mine.CustomersWon, mine.CustomersToWin);
        m_Upgrade.Show(mine);
    }

    /// <summary>A stock of billions has to fit under the ground, too.</summary>
    private static void ShowStock(Text text, BigInteger amount)
    {
        text.Content = MiningResourcesFormatter.Format(amount);
        text.Size = text.Content.Length > LongStock ? LongStockSize : StockSize;
    }

    public static string Diamonds(BigInteger amount) => Amount(amount, "mining/carat_short");
    public static string Gold(BigInteger amount) => Amount(amount, "mining/gram_short");
    private static string Amount(BigInteger amount, string unit) =>
        $"{MiningResourcesFormatter.Format(amount)}\u00A0{TranslationManager.TranslateRaw(unit, Mining.Texts)}";

    /// <summary>A house of three floors is as high as the sky.</summary>
    private static SceneSprite Cut(Sprite? house) => new SceneSprite()
        .With(AssetCatalog.Picture("mine-underground"))
        .Standing(house, 667, Ground, 620 + 0.8f * ((house as DrawingSprite)?.Recipe.Sunk ?? 0))
        .With(AssetCatalog.Picture("icon_mine_diamonds"), 94, 704, 262)
        .With(AssetCatalog.Picture("icon_mine_gold"), 750, 704, 262);
}
