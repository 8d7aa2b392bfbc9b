using App.Core.Businesses;

namespace Driver;

/// <summary>The best sponsors that come, and always a cup.</summary>
public sealed class ClubHabit(SimulatedPlayer player) : BusinessHabit<BasketballClub>(player)
{
    public override void Tend()
    {
        foreach (var club in Owned)
        {
            while (club.CanSignMore && club.ContractOffers.Where(offer => offer.MinRating <= club.Rating).MaxBy(offer => offer.Payment) is { } best)
                Visit(club, "Contracts", "New contract", best.Name, "Sign");
            if (club.Championship.Data == null && club.Championship.Leagues.LastOrDefault(league => league.IsFor(club.Rating)) is { } cup)
                Visit(club, "Tabs/Segment 3", cup.Name, "Start");
        }
    }
}
