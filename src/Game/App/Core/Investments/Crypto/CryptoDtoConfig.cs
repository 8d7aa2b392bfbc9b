using App.Core.Investments.Market;
using Newtonsoft.Json;

namespace App.Core.Investments.Crypto;

public sealed class CryptoDtoConfig : MarketDto
{
    [JsonProperty("crypto")] public List<CryptoDto> CryptoDtoList { get; private set; } = [];
}

/// A coin.
public sealed class CryptoDto : TradedDto
{
    [JsonProperty("name")] private readonly string m_Name = "";

    public override string Name => m_Name;
    /// Stands behind amounts.
    [JsonProperty("abbreviation")] public string Abbreviation { get; private set; } = "";
}
