using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Market;

namespace App.Core.Investments.Crypto.View;

/// <summary>A coin. Opened from the wallet, it tells what the player's coins are worth, and sells them.</summary>
public sealed class CryptoInfoWindow : TradedInfoWindow
{
    private readonly CryptoCurrencyFormatter m_Coins = new();
    private readonly Text m_Capitalization, m_Available, m_Held, m_Value, m_Profit;
    private readonly Node m_MarketPanel, m_WalletPanel;
    private bool m_IsInWallet;

    public CryptoInfoWindow() => Facts.Holding(
        Pair(Fact("investments/free", out m_Available), Fact("investments/capitalization", out m_Capitalization)).As(out m_MarketPanel),
        Kit.Column(20,
            Pair(Fact("investments/held", out m_Held), Fact("investments/value", out m_Value)),
            Fact("investments/gain", out m_Profit)).As(out m_WalletPanel));

    public CryptoInfo? CryptoInfo { get; private set; }

    public void Init(IEventManager eventManager) => Init(
        () => eventManager.TriggerEvent<StartBuyCryptoSignal, string>(CryptoInfo!.Name),
        () => eventManager.TriggerEvent<StartSellCryptoSignal, string>(CryptoInfo!.Name));

    public void SetMarketState(CryptoInfo info) => SetState(info, isInWallet: false);
    public void SetInfoState(CryptoInfo info) => SetState(info, isInWallet: true);

    private void SetState(CryptoInfo info, bool isInWallet)
    {
        m_IsInWallet = isInWallet;
        UpdateInterface(info);
    }

    public void UpdateInterface(CryptoInfo info)
    {
        CryptoInfo = info;
        var move = m_IsInWallet ? info.Gain : info.LastMove;
        Show(info, info.CryptoDto.Abbreviation, m_IsInWallet, move, move.Plain(m_IsInWallet ? 2 : 1));
        m_MarketPanel.SetActive(!m_IsInWallet);
        m_WalletPanel.SetActive(m_IsInWallet);

        m_Available.Content = Coins(info.Free);
        m_Capitalization.Content = Money.Format(info.Capitalization);
        m_Held.Content = Coins(info.Held);
        m_Value.Content = Money.Format(info.Portfolio);
        (m_Profit.Content, m_Profit.Color) = (info.Gain.Plain(2), info.Gain.Color);

        string Coins(long count) => m_Coins.Format(new System.Numerics.BigInteger(count) * 100, info.CryptoDto.Abbreviation);
    }
}
