using App.Core.Investments.Market;
using Newtonsoft.Json;

namespace App.Core.Investments.Crypto;

public sealed class CryptoDtoConfig : MarketDto
{
    [JsonProperty("crypto")] public List<CryptoDto> CryptoDtoList { get; private set; } = [];
}

/// <summary>A coin of the configuration.</summary>
public sealed class CryptoDto : TradedDto
{
    [JsonProperty("name")] private readonly string m_Name = "";

    public override string Name => m_Name;
    /// <summary>The short name behind amounts.</summary>
    [JsonProperty("abbreviation")] public string Abbreviation { get; private set; } = "";
}
