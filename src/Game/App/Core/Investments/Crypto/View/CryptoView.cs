using System.Numerics;
using App.Core.Investments.Market;
using SkiaSharp;

namespace App.Core.Investments.Crypto.View;

/// <summary>The coin exchange's screen.</summary>
public sealed class CryptoView : MarketView<CryptoInfo>
{
    private static readonly Fill s_glow = new(new(0xFF, 0x8C, 0x36), new(0x86, 0x3C, 0xE6), -97);
    private static readonly SKColor s_sun = new(0xFF, 0xC8, 0x70);
    private static readonly (float X, float Y, float Side)[] s_places = [(1055, 112, 340), (1208, 254, 230), (902, 254, 230)];

    public CryptoView() : base(s_glow, "crypto/yours", "crypto/none", "coins", 590, ["crypto/exchange", "crypto/wallet"], besideTotal: 560)
    {
        Sorts
            .By("sort/price", info => info.Price, startsAscending: true)
            .By("sort/capitalization", info => info.Capitalization, startsAscending: true);
        var (x, y, _) = s_places[0];
        Card.Get<Panel>()!.Picture = new SceneSprite().Glow(s_sun.WithAlpha(150), x, y, 620).Rays(SKColors.White.WithAlpha(44), x, y, 1000);
    }

    public Node PanelParent => Panels;
    public bool IsWallet => FilterToggles[1].IsOn;
    public IEnumerable<CryptoInfo> Sort(IEnumerable<CryptoInfo> infos) => Sorts.Sort(infos);

    /// <summary>`onChosen` hears of another list or another order.</summary>
    public void Init(Action onChosen) => Init(_ => onChosen(), onChosen);
    public void ConfigureOnOpen() => Reset();
    public void ShowEmpty(bool isEmpty) => ShowNothing(isEmpty);

    public void UpdateInterface(IReadOnlyCollection<CryptoInfo> infos)
    {
        ShowTotal(infos);
        ShowBest(infos, s_places);
    }

    /// <summary>Gain of the player's coins; without any there is nothing to compare with.</summary>
    protected override PriceMove GainOf(BigInteger before, BigInteger now) => before.IsZero ? default : base.GainOf(before, now);
}
