using App.Core.Investments.Market;

namespace App.Core.Investments.Crypto.View;

/// The coin exchange's screen.
public sealed class CryptoView : MarketView<CryptoPanel>
{
    private static readonly Fill s_glow = new(new(0xF0, 0x7A, 0x3A), new(0x8E, 0x3C, 0xC4), -60);

    private readonly Image[] m_Coins;

    public CryptoView() : base(s_glow, "crypto/yours", "crypto/none", "coins", 610, ["crypto/exchange", "crypto/wallet"], besideTotal: 450)
    {
        Sorts.By("sort/price", panel => panel.CryptoInfo.Price).By("sort/capitalization", panel => panel.CryptoInfo.Capitalization);
        m_Coins = [Coin(190, 800, -72), Coin(190, 1120, -72), Coin(270, 920, 40)];
    }

    public Node PanelParent => Panels;
    public bool IsWallet => FilterToggles[1].IsOn;
    public IEnumerable<CryptoPanel> Sort(IEnumerable<CryptoPanel> panels) => Sorts.Sort(panels);

    public void Init(Action onListChosen, Action onSortChosen) => Init(_ => onListChosen(), onSortChosen);
    public void ConfigureOnOpen() => Reset();
    public void ShowEmpty(bool isEmpty) => ShowNothing(isEmpty);

    public void UpdateInterface(IReadOnlyCollection<CryptoInfo> infos)
    {
        ShowTotal(infos);
        // The player's best coins in front.
        var shown = infos.OrderByDescending(info => info.Value).Take(m_Coins.Length).ToArray();
        for (var i = 0; i < shown.Length; i++) m_Coins[^(i + 1)].Sprite = shown[i].Icon;
    }

    private Image Coin(float side, float x, float y)
    {
        Card.Add(Kit.Picture(out var image, null, side).Named("Coin").At(0, 0.5f, x, y));
        return image;
    }
}
