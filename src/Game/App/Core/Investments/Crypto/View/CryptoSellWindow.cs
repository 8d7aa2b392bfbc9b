using System.Numerics;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Market;

namespace App.Core.Investments.Crypto.View;

/// <summary>The player wants to choose how many of a coin to sell.</summary>
public sealed class StartSellCryptoSignal : ISignal<string>;
/// <summary>The player has chosen.</summary>
public sealed class SellCryptoSignal : ISignal<TransactionCryptoInfo>;

/// <summary>The window in which coins are sold.</summary>
public sealed class CryptoSellWindow : TradeWindow
{
    private readonly CryptoCurrencyFormatter m_Coins = new();
    private readonly Text m_Balance;
    private IEventManager m_EventManager = null!;

    public CryptoSellWindow() : base(ButtonStyle.Sell, "investments/sell") =>
        Facts.Add(Kit.Fact(Kit.Text(Look.Label).Says("investments", "investments/balance"), out m_Balance));

    public CryptoInfo? CryptoInfo { get; private set; }
    protected override TradedInfo? Traded => CryptoInfo;
    protected override BigInteger MaxCount => CryptoInfo?.Held ?? 0;
    protected override string NoTotal => "$0,00";
    protected override string AvailableText =>
        $"{LocalizeStub.Localize("cryptocurrency/available")}: {m_Coins.Format(MaxCount * 100, CryptoInfo!.CryptoDto.Abbreviation)}";

    public void Init(IEventManager eventManager)
    {
        m_EventManager = eventManager;
        Init();
    }

    public void UpdateInterface(CryptoInfo cryptoInfo, bool isOpen)
    {
        CryptoInfo = cryptoInfo;
        Show(isOpen);
    }

    public void UpdateSoftCurrencyValue(BigInteger value) => m_Balance.Content = Money.Format(value);
    protected override void Trade() => m_EventManager.TriggerEvent<SellCryptoSignal, TransactionCryptoInfo>(new TransactionCryptoInfo(CryptoInfo!.Name, Count));
}
