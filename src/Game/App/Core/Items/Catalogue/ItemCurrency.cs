using System.Numerics;
using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;

namespace App.Core.Items;

/// <summary>Money or coins that pay for the things of a group. All amounts are whole.</summary>
public interface IItemCurrency : IPriceCurrency
{
    Sprite? Icon { get; }
    bool Spend(BigInteger price);
    void Add(BigInteger amount);
}

public sealed class ItemMoney(SoftCurrencyController money) : IItemCurrency
{
    public Sprite? Icon { get; } = Kit.Sprite(Material.Icons.MaterialIconKind.Dollar, Look.GreenFill);
    public string Format(BigInteger amount) => Money.Format(amount * 100);
    public BigInteger Value => money.Value / 100;
    public bool Spend(BigInteger price) => money.Spend(price * 100);
    public void Add(BigInteger amount) => money.Add(amount * 100);
    // He has cents, too.
    public string TellMissing(BigInteger price) => TranslationManager.Format("business/missing", "business", Money.Format(price * 100 - money.Value));
}

public sealed class ItemCoins(CryptoInfo coin, ICryptoCurrencyController coins) : IItemCurrency
{
    private static readonly CryptoCurrencyFormatter s_formatter = new();

    public Sprite? Icon => coin.Icon;
    public string Format(BigInteger amount) => s_formatter.Format(amount * 100, coin.CryptoDto.Abbreviation);
    public BigInteger Value => coin.Crypto.Count;
    public bool Spend(BigInteger price) => coins.Spend(new TransactionCryptoInfo(coin.CryptoDto.Name, price), spendInUse: false);
    public void Add(BigInteger amount) => coins.Add(new TransactionCryptoInfo(coin.CryptoDto.Name, amount), addInUse: false);
    public string TellMissing(BigInteger price) =>
        TranslationManager.Format("items/missing_coins", ItemsConstants.LocalizationKey, $"{price - Value} {coin.CryptoDto.Name}");
}
