using System.Numerics;
using App.Core.Businesses;

namespace Driver;

/// <summary>The best sponsors that come, better players for better ones, and always a cup.</summary>
public sealed class BasketballHabit(SimulatedPlayer player) : BusinessHabit<BasketballClub>(player)
{
    /// <summary>What sponsors pay more for a club that is one point better, in cents.</summary>
    private const double WorthOfAPoint = 250_000_00;
    private const double GainOfAClub = 17_500_000_00;

    public override IEnumerable<Wish> Wishes => [.. ToOpen("basketball_club", GainOfAClub, most: 1), .. Owned.SelectMany(WishesFor)];

    /// <summary>Players can be sold for what they cost.</summary>
    public override BigInteger Savings => Owned.SelectMany(club => club.Data.Players.Append(club.Data.TransferInfo?.Player))
        .Aggregate(BigInteger.Zero, (sum, player) => sum + (player?.Price ?? 0));

    private IEnumerable<Wish> WishesFor(BasketballClub club)
    {
        if (club.GainOfBestOffers > 0) yield return Step(club, "contracts", 0, (double)club.GainOfBestOffers);
        if (club.Championship.Data == null && club.Championship.Leagues.LastOrDefault(league => league.IsFor(club.Rating)) is { } cup)
            yield return new($"the {cup.Name}", 0, (double)cup.GetPrize(9), () => Visit(club, "Tabs/Segment 3", cup.Name, "Start"));

        var players = club.Data.Players;
        if (players.Where(player => player.CanSold).MinBy(player => player.Rating) is { } weakest && weakest.Rating < club.Data.ClubInfo.PlayersRating)
            yield return new($"a team without {weakest.Name}", 0, WorthOfAPoint / players.Count, () => Visit(club, "players", weakest.Name, "Sell", "Yes"));
        if (club.Data.TransferInfo == null
            && club.Market.LastOrDefault(player => player.Price <= Player.Money) is { } star
            && star.Rating > club.Data.ClubInfo.PlayersRating)
            yield return new($"{star.Name} for the team", star.Price, WorthOfAPoint * (star.Rating - club.Data.ClubInfo.PlayersRating) / (players.Count + 1),
                () => Visit(club, "Tabs/Segment 2", star.Name, "Buy/Button"));
    }
}
