using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The saved record of a basketball club.</summary>
[SavedName("BasketballClubData"), JsonObject(MemberSerialization.Fields)]
public sealed class BasketballClubData(string companyType, string name) : BusinessData(companyType, name), IBoostedData
{
    public BasketballClubInfo ClubInfo { get; private set; } = new() { Name = name };
    public List<BasketballPlayer> Players { get; private set; } = [];
    public List<BasketballClubContract> Contracts { get; private set; } = [];
    [field: JsonProperty("m_TotalProfit")] public override BigInteger TotalIncome { get; set; }
    public BigInteger Capitalization { get; set; }
    /// <summary>Whether the club's first players are still to come.</summary>
    public bool IsNewData { get; set; } = true;
    /// <summary>The player who is on his way.</summary>
    public BasketballClubTransferInfo? TransferInfo { get; set; }
    /// <summary>The cup that is played now.</summary>
    public ChampionshipData? ChampionshipData { get; set; }
    public CommonChampionshipsData CommonChampionshipsData { get; private set; } = new();
    /// <summary>The latest matches, the oldest first.</summary>
    public List<BasketballMatch> History { get; private set; } = [];
    public int MatchesLoseStreak { get; set; }
    public List<IBusinessBoost> Boosts { get; private set; } = [];

    public override string GetCategory() => BasketballClub.FeatureName;
}

/// <summary>A club as others see it: the player's own, or a rival.</summary>
public sealed class BasketballClubInfo
{
    public string Name { get; set; } = "";
    public int PlayersRating { get; set; }
    /// <summary>The points won and lost in cups.</summary>
    public int ChampionshipRating { get; set; }

    public int GetRating() => PlayersRating + ChampionshipRating;
}

[JsonObject(MemberSerialization.Fields)]
public sealed class BasketballPlayer(BasketballPlayerDto player)
{
    public int Id { get; } = player.Id;
    public string Country { get; } = player.Country;
    public string Name { get; } = player.Name;
    public int Rating { get; } = player.Rating;
    public bool CanSold { get; } = player.CanSold;
    /// <summary>The price in cents.</summary>
    public long Price { get; } = (long)player.Price;

    public Sprite? Flag => AssetCatalog.Picture("icon_flag_" + Country);
    public Sprite? Face => AssetCatalog.Picture("icon_player_" + Id);
}

/// <summary>A player who was paid for and arrives later.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class BasketballClubTransferInfo(BasketballPlayer player, long start, long end)
{
    public BasketballPlayer Player { get; } = player;
    public long EndDate { get; } = end;
    public long StartDate { get; } = start;
}

/// <summary>A contract that runs.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class BasketballClubContract(BasketballClubContractDto contract, long start)
{
    public BasketballClubContractDto ContractDto { get; } = contract;
    public long StartDate { get; private set; } = start;
    public long EndDate { get; private set; } = start + contract.Duration;
    /// <summary>The moment at which a raid stopped it; 0 while it runs.</summary>
    public long FreezeTimeContract { get; private set; }

    public bool IsFrozen => FreezeTimeContract > 0;
    public long SecondsLeft(long now) => Math.Max(0, EndDate - (IsFrozen ? FreezeTimeContract : now));

    /// <summary>Stops a contract at the moment when a raid took hold, unless it was over by then.</summary>
    public void Freeze(long lockDate)
    {
        if (EndDate > lockDate) FreezeTimeContract = lockDate;
    }

    /// <summary>Lets a stopped contract go on where it was.</summary>
    public void Thaw(long now)
    {
        if (!IsFrozen) return;
        var stood = now - FreezeTimeContract;
        (StartDate, EndDate, FreezeTimeContract) = (StartDate + stood, EndDate + stood, 0);
    }
}
