using System.Numerics;

namespace App.Core.Profile;

/// <summary>Figures of the player's worth and possessions. Money is in cents.</summary>
public sealed class ProfileInfo
{
    public BigInteger TotalValue => Balance + BusinessCapitalization + StocksValue + RealEstateValue + TransportValue + CollectionsValue + CryptoValue;
    public BigInteger Balance { get; set; }
    public BigInteger BusinessCapitalization { get; set; }
    public BigInteger StocksValue { get; set; }
    public BigInteger RealEstateValue { get; set; }
    public BigInteger TransportValue { get; set; }
    public BigInteger CollectionsValue { get; set; }
    public BigInteger CryptoValue { get; set; }

    public BigInteger ClickerEarnings { get; set; }
    public BigInteger BusinessEarnings { get; set; }
    public BigInteger RealEstateEarnings { get; set; }
    public BigInteger DividendsEarnings { get; set; }
    public BigInteger TradingEarnings { get; set; }
    public BigInteger CryptoEarnings { get; set; }
    /// <summary>An hour.</summary>
    public BigInteger CurrentBusinessIncome { get; set; }

    public int BusinessesCount { get; set; }
    public int RealEstateCount { get; set; }
    public int CompaniesBoughtOutCount { get; set; }
    public int CarsCount { get; set; }
    public int AircraftCount { get; set; }
    public int YachtsCount { get; set; }
    public int CollectiblesCount { get; set; }
    /// <summary>No feature has islands: it stays 0.</summary>
    public int IslandsCount { get; set; }
    public int NftCount { get; set; }
    /// <summary>Groups of collectibles in which every thing is owned.</summary>
    public int CompletedCollectionsCount { get; set; }
    public int FriendsCount { get; set; }
    /// <summary>Bikes are worth something but not counted.</summary>
    public int VehicleCount => CarsCount + AircraftCount + YachtsCount;
}

public interface IProfileInfoSource
{
    ProfileInfo GetProfileInfo();
}
