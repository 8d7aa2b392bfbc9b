using System.Numerics;
using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;

namespace App.Core.Items;

/// <summary>What pays for the things of a group. All amounts are whole dollars or coins.</summary>
public interface IItemCurrency : IPriceCurrency
{
    Sprite? Icon { get; }
    bool Spend(BigInteger price);
    void Add(BigInteger amount);
    /// <summary>What it is worth in money.</summary>
    BigInteger InCents(BigInteger amount);
    /// <summary>Buys what is missing for a price, if that can be bought.</summary>
    void Complete(BigInteger price) { }
    bool CanPay(BigInteger price) => price <= Value;
    /// <summary>What the player pays for it: who lacks coins buys them with dollars.</summary>
    string Tell(BigInteger price) => Format(price);
}

public sealed class ItemMoney(SoftCurrencyController money) : IItemCurrency
{
    public Sprite? Icon { get; } = Kit.Sprite(Material.Icons.MaterialIconKind.Dollar, Look.GreenFill);
    public string Format(BigInteger amount) => Money.FormatWithStrip(amount * 100);
    public BigInteger Value => money.Value / 100;
    public bool Spend(BigInteger price) => money.Spend(price * 100);
    public void Add(BigInteger amount) => money.Add(amount * 100);
    public BigInteger InCents(BigInteger amount) => amount * 100;
}

public sealed class ItemCoins(CryptoInfo coin, ICryptoCurrencyController coins, SoftCurrencyController money) : IItemCurrency
{
    private static readonly CryptoCurrencyFormatter s_formatter = new();

    public string Name => coin.Name;
    public Sprite? Icon => coin.Icon;
    /// <summary>By its whole name: who came for a raccoon does not know a coin's short one.</summary>
    public string Format(BigInteger amount) => s_formatter.Format(amount * 100, Name);
    public BigInteger Value => coin.Crypto.Count;
    public bool Spend(BigInteger price) => coins.Spend(new TransactionCryptoInfo(coin.CryptoDto.Name, price), spendInUse: false);
    public void Add(BigInteger amount) => coins.Add(new TransactionCryptoInfo(coin.CryptoDto.Name, amount), addInUse: false);
    public bool CanPay(BigInteger price) => price <= Value || money.IsEnough(InCents(price - Value));
    public string Tell(BigInteger price) => price <= Value ? Format(price) : Money.FormatWithStrip(InCents(price - Value));
    public void Complete(BigInteger price)
    {
        if (price > Value) EventManagerWithContextClean.Trigger<BuyCryptoSignal, TransactionCryptoInfo>(new(coin.Name, price - Value));
    }
    /// <summary>In whole dollars, as all prices of things are; a started one counts.</summary>
    public BigInteger InCents(BigInteger amount) => (amount * coin.Price + 99) / 100 * 100;
}
