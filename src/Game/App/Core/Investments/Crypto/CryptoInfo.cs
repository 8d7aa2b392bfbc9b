using System.Numerics;
using App.Core.Investments.Market;

namespace App.Core.Investments.Crypto;

/// <summary>A coin on the exchange.</summary>
public sealed class CryptoInfo(Crypto crypto, CryptoDto cryptoDto, Sprite? icon) : TradedInfo(crypto, cryptoDto)
{
    public Crypto Crypto => crypto;
    public CryptoDto CryptoDto => cryptoDto;
    public override Sprite? Icon => icon;

    // As of the last step of the market.
    public BigInteger Capitalization { get; private set; }
    public BigInteger LastPortfolio { get; private set; }

    public override bool IsSoldOut => Free == 0;
    /// <summary>The coins that the exchange still has, as far as the player can hold them: those from the sale of things did not come from there.</summary>
    public long Free => Math.Max(0, cryptoDto.Count - Math.Max(crypto.CountInUse, crypto.Count));

    /// <summary>The gain of a holding; a new coin has none before the market moves.</summary>
    public override PriceMove Gain => LastPortfolio.Sign <= 0 ? default : base.Gain;

    public void CalculateCryptoInfo() => (Capitalization, LastPortfolio) = (TotalValue, LastValue);
}
