using System.Numerics;

namespace App.Core.Investments.Estates;

/// <summary>One estate as it stands now: whose it is, and what it is worth with all that was built.</summary>
public sealed class EstateInfo(EstateDto estate, EstateCountryDto country, IReadOnlyList<EstateUpgradeInfo> upgrades)
{
    private const int SellPercent = 88;

    public EstateDto Estate { get; } = estate;
    public EstateCountryDto Country { get; } = country;
    /// <summary>The upgrades that can be built here, in the order of the configuration.</summary>
    public IReadOnlyList<EstateUpgradeInfo> Upgrades { get; } = upgrades;
    public bool IsOwned { get; set; }

    /// <summary>The price in cents. What was built stays with the estate, whoever owns it.</summary>
    public BigInteger Price =>
        Upgrades.Where(upgrade => upgrade.IsPurchased).Aggregate(Estate.Price, (sum, upgrade) => sum + upgrade.Price);
    public BigInteger SellPrice => Price * SellPercent / 100;
    public BigInteger IncomePerHour => RentOf(Price);

    /// <summary>The house with all that was built.</summary>
    public Sprite? Picture => Estate.IconSprite is DrawingSprite house
        ? house.With(recipe => recipe with { Additions = Upgrades.Select((upgrade, i) => upgrade.IsPurchased ? 1 << i : 0).Sum() })
        : Estate.IconSprite;

    public int CountPurchasedUpgrades => Upgrades.Count(upgrade => upgrade.IsPurchased);
    public bool IsFullUpgrade => CountPurchasedUpgrades == Upgrades.Count;

    public string Location => $"{Estate.City}, {Country.DisplayName}";

    /// <summary>The rent an hour; it pays for the price in 63.29 hours.</summary>
    public static BigInteger RentOf(BigInteger price) => price * 100 / 6329;
}

/// <summary>One thing that can be built on one estate.</summary>
public sealed class EstateUpgradeInfo(EstateUpgradeDto upgrade, EstateDto estate)
{
    public EstateUpgradeDto Upgrade { get; } = upgrade;
    public BigInteger Price { get; } = new((double)(estate.Price / 100) / upgrade.Coefficient * 100);
    /// <summary>The rent that it adds.</summary>
    public BigInteger IncomePerHour => EstateInfo.RentOf(Price);
    public bool IsPurchased { get; set; }
}

/// <summary>A country in the list of the tab.</summary>
public sealed class EstateViewInfo(EstateCountryDto country)
{
    public EstateCountryDto Country { get; } = country;
    public List<EstateInfo> Estates { get; } = [];
    public int OwnedCount => Estates.Count(estate => estate.IsOwned);
}
