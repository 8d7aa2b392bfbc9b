using System.Numerics;
using App.Core.Currency;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Market;

namespace App.Core.Investments.Crypto.View;

/// <summary>The window in which coins are bought.</summary>
public sealed class CryptoBuyWindow : TradeWindow
{
    private readonly CryptoCurrencyFormatter m_Coins = new();
    private IEventManager m_EventManager = null!;
    private SoftCurrencyController m_Money = null!;

    public CryptoBuyWindow() : base(ButtonStyle.Buy, "investments/buy") =>
        Facts.Add(Kit.Paragraph(Look.Label).Says("investments", "crypto/brings"));

    public CryptoInfo? CryptoInfo { get; private set; }
    protected override TradedInfo? Traded => CryptoInfo;
    protected override BigInteger MaxCount => CryptoInfo is { } info ? BigInteger.Max(0, BigInteger.Min(m_Money.Value / info.Price, info.Free)) : 0;
    protected override string AvailableText =>
        $"{LocalizeStub.Localize("cryptocurrency/available")}: {m_Coins.Format(new BigInteger(CryptoInfo!.Free) * 100, CryptoInfo.CryptoDto.Abbreviation)}";

    public void Init(IEventManager eventManager, SoftCurrencyController softCurrencyController)
    {
        (m_EventManager, m_Money) = (eventManager, softCurrencyController);
        Init();
    }

    public void UpdateInterface(CryptoInfo cryptoInfo, bool isOpen)
    {
        CryptoInfo = cryptoInfo;
        Show(isOpen);
    }

    public void UpdateSoftCurrencyValue(BigInteger value) => UpdateMaxCount();
    protected override void Trade() => m_EventManager.TriggerEvent<BuyCryptoSignal, TransactionCryptoInfo>(new TransactionCryptoInfo(CryptoInfo!.Name, Count));
}
