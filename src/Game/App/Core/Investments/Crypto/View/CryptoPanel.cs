using App.Core.Currency;
using App.Core.Investments.Market;

namespace App.Core.Investments.Crypto.View;

/// A coin in the list. In the wallet it shows what the player holds, instead of the price of one coin.
public sealed class CryptoPanel : TradedPanel
{
    private static readonly SoftCurrencyFormatter s_money = new(" ");

    public CryptoInfo CryptoInfo { get; private set; } = null!;

    public void Configure(Action<CryptoInfo> onPanelClickedCallback, CryptoInfo info, bool isInWallet)
    {
        CryptoInfo = info;
        Button.OnClick.Set(() => onPanelClickedCallback(info));
        var (move, digits) = isInWallet ? (info.Gain, 2) : (info.LastMove, 1);
        Show(info, info.IsSoldOut, s_money.Format(isInWallet ? info.Value : info.Price),
            move?.Signed(digits, isPercentSigned: false) ?? PriceMove.None(digits), move?.Color ?? Look.Green);
        ShowAvailable(info.IsSoldOut, info.Held, "cryptocurrency/all_coins_purchased", "cryptocurrency/available");
    }
}
