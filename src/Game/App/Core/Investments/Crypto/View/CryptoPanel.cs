using App.Core.Investments.Market;

namespace App.Core.Investments.Crypto.View;

/// <summary>A coin in the list.</summary>
public sealed class CryptoPanel() : TradedPanel("cryptocurrency/all_coins_purchased", "cryptocurrency/available", 166)
{
    public CryptoInfo CryptoInfo { get; private set; } = null!;

    public void Configure(Action<CryptoInfo> onPanelClickedCallback, CryptoInfo info, bool isInWallet, string? sorted)
    {
        CryptoInfo = info;
        Button.OnClick.Set(() => onPanelClickedCallback(info));
        var (move, digits) = isInWallet ? (info.Gain, 2) : (info.LastMove, 1);
        Show(info, isInWallet, move.Signed(digits, isPercentSigned: false), move.Color, sorted);
    }
}
