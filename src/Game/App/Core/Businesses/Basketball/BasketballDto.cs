using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The players and the rating of a new club.</summary>
public sealed class BasketballClubDto
{
    /// <summary>The rating until its players are counted.</summary>
    [JsonProperty("start_rating")] public int StartRating { get; private set; }
    [JsonProperty("start_players")] public BasketballPlayerDto[] StartPlayers { get; private set; } = [];
}

/// <summary>The players whom the clubs can buy.</summary>
public sealed class BasketballClubPlayersDto { [JsonProperty("players")] public BasketballPlayerDto[] Players { get; private set; } = []; }

public sealed class BasketballPlayerDto
{
    [JsonProperty("id")] public int Id { get; private set; }
    [JsonProperty("name")] public string Name { get; private set; } = "";
    [JsonProperty("country")] public string Country { get; private set; } = "";
    [JsonProperty("rating")] public int Rating { get; private set; }
    [JsonProperty("can_sold")] public bool CanSold { get; private set; }
    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
}

public sealed class BasketballClubContractsDto
{
    /// <summary>The most contracts that a club can have at once.</summary>
    [JsonProperty("max_contracts_count")] public int MaxCountContracts { get; private set; }
    [JsonProperty("contracts")] public BasketballClubContractDto[] Contracts { get; private set; } = [];
}

/// <summary>An offer of a sponsor. A signed contract is saved with the terms it was signed on.</summary>
public sealed class BasketballClubContractDto
{
    [JsonProperty("id")] public int Id { get; private set; }
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
    [JsonProperty("name")] public string Name { get; private set; } = "";
    /// <summary>The club's least rating.</summary>
    [JsonProperty("min_rating")] public int MinRating { get; private set; }
    /// <summary>The time that it runs, in seconds.</summary>
    [JsonProperty("duration")] public int Duration { get; set; }

    /// <summary>The payment an hour.</summary>
    [JsonProperty("payment"), JsonConverter(typeof(DollarsConverter))] public BigInteger Payment { get; private set; }
    [JsonIgnore] public BigInteger TotalPayment => Payment * Duration / 3600;
    [JsonIgnore] public DrawingSprite? Mark => Icon == "" ? null : AssetCatalog.Picture(Icon) as DrawingSprite;

    public BasketballClubContractDto Copy() => (BasketballClubContractDto)MemberwiseClone();
}
