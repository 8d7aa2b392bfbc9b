using App.Core.Investments.Market;

namespace App.Core.Investments.Crypto.View;

/// <summary>A coin in the list.</summary>
public sealed class CryptoPanel() : TradedPanel("cryptocurrency/available", "cryptocurrency/all_coins_purchased", 166)
{
    public CryptoInfo CryptoInfo { get; private set; } = null!;

    public void Configure(Action<CryptoInfo> onPanelClickedCallback, CryptoInfo info, bool isInWallet)
    {
        CryptoInfo = info;
        Button.OnClick.ReplaceAll(() => onPanelClickedCallback(info));
        var move = isInWallet ? info.Gain : info.LastMove;
        Show(info, isInWallet, move, move.Signed(isInWallet ? 2 : 1));
    }
}
