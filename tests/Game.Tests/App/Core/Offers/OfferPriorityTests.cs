using App.Core.Offers;
using Common.ZemtarLiveOps.OfferSystem;
using Engine.Tests;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

/// <summary>Three offers of an hour each, with ten minutes between them.</summary>
public class OfferPriorityTests
{
    private const long Start = 1_000_000, Hour = 3600, Pause = 600, Turn = Hour + Pause;

    private readonly OffersData m_data = new();
    private readonly Offer[] m_offers;
    private readonly MainOfferPriorityService m_rotation;

    public OfferPriorityTests()
    {
        m_offers = [.. new[] { 9, 1, 5 }.Select(priority => new Offer(
            JsonConvert.DeserializeObject<OfferDto>(
                $$"""{"offer_id":"{{priority}}","priority":{{priority}},"duration":{{Hour}},"cooldown":{{Pause}}}""")!, new OfferData(), null!, _ =>
            {
            }))];
        m_rotation = new MainOfferPriorityService(m_data, m_offers);
        At(Start);
        m_rotation.Begin(Start);
    }

    /// <summary>As the offer system does: whose turn it is runs.</summary>
    private int? At(long now)
    {
        m_rotation.Update(now);
        foreach (var offer in m_offers.Where(offer => !offer.IsBought))
            offer.Data.Status = m_rotation.IsTurnOf(offer, now) ? OfferStatus.Active : OfferStatus.Wasted;
        return m_offers.FirstOrDefault(offer => offer.IsActive)?.Dto.Priority;
    }

    [Fact]
    public void They_follow_each_other_with_a_pause_and_begin_again() =>
        Assert.Equal([1, null, 5, null, 9, null, 1],
            new[] { 0, Hour, Turn, Turn + Hour, 2 * Turn, 2 * Turn + Hour, 3 * Turn }.Select(passed => At(Start + passed)));

    [Fact]
    public void Two_with_one_priority_come_both_and_nobody_loses_a_turn()
    {
        using var run = new TestRun();
        var offers = new[] { 2, 1, 2, 3 }.Select((priority, place) => new Offer(
            JsonConvert.DeserializeObject<OfferDto>($$"""{"offer_id":"{{place}}","priority":{{priority}},"duration":{{Hour}}}""")!,
            new OfferData { Status = OfferStatus.Active }, null!, _ => { })).ToArray();
        var turns = new MainOfferPriorityService(new OffersData { PriorityStart = Start }, offers);
        Assert.Equal(["1", "0", "2", "3", "1"], Enumerable.Range(0, 5).Select(hours =>
        {
            turns.Update(Start + hours * Hour);
            return offers.Single(offer => turns.IsTurnOf(offer, Start + hours * Hour)).Key;
        }));
        Assert.Single(run.Errors);
    }

    [Theory]
    [InlineData(Turn + 10, 5)]
    [InlineData(2 * Turn + 10, 9)]
    [InlineData(300_000 * Turn + 10, 1)]
    [InlineData(-100 * Turn, 1)]
    public void After_any_time_away_it_is_the_turn_of_whose_it_would_have_been(long away, int priority)
    {
        Assert.Equal(1, At(Start));
        Assert.Equal(priority, At(Start + away));
    }

    [Theory, InlineData(long.MinValue), InlineData(-1), InlineData(long.MaxValue)]
    public async Task A_damaged_beginning_holds_up_nothing(long beginning)
    {
        m_data.PriorityStart = beginning;
        m_offers[1].Data.Status = OfferStatus.Active;
        var cancelled = TestContext.Current.CancellationToken;
        await Task.Run(() => At(Start), cancelled).WaitAsync(TimeSpan.FromSeconds(5), cancelled);
        Assert.NotNull(At(Start + Hour) ?? At(Start + Turn));
    }

    [Theory, InlineData(false, Pause), InlineData(true, 0)]
    public void Who_takes_one_has_his_rest_and_who_gets_back_what_he_had_does_not_wait(bool isRestored, long rest)
    {
        var first = m_offers.Single(offer => At(Start) == offer.Dto.Priority);
        first.Data.Status = OfferStatus.Bought;
        m_rotation.OnBought(first, Start + 5, isRestored);
        Assert.Equal(rest == 0 ? 5 : null, At(Start + 5));
        Assert.Equal(5, At(Start + 5 + rest));
    }
}
