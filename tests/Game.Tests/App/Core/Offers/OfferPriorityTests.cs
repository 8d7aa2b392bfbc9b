using App.Core.Offers;
using Common.ZemtarLiveOps.OfferSystem;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

/// <summary>Three offers of an hour each, with ten minutes between them.</summary>
public class OfferPriorityTests
{
    private const long Start = 1_800_000_000, Hour = 3600, Pause = 600, Turn = Hour + Pause;

    private readonly OffersData m_data = new();
    private readonly Offer[] m_offers;
    private readonly MainOfferPriorityService m_rotation;
    private Offer? m_shown;
    private long m_end;

    public OfferPriorityTests()
    {
        m_offers = [.. new[] { 9, 1, 5 }.Select(priority => new Offer(
            JsonConvert.DeserializeObject<OfferDto>(
                $$"""{"offer_id":"{{priority}}","priority":{{priority}},"duration":{{Hour}},"cooldown":{{Pause}}}""")!, new GraceOfferData(), null!, _ =>
            {
            }))];
        m_rotation = new MainOfferPriorityService(m_data, m_offers);
    }

    /// <summary>Shows whose turn it is, and says how long ago the turn began.</summary>
    private (int Priority, long Seconds)? At(long seconds)
    {
        var now = OfferTime.Of(seconds);
        if (m_shown != null && now >= m_end)
        {
            m_rotation.SetNextOffer(m_shown, now);
            m_shown = null;
        }
        if (m_shown == null && m_offers.FirstOrDefault(offer => !offer.IsBought && m_rotation.IsTurnOf(offer, now)) is { } next)
        {
            (m_shown, m_end) = (next, m_rotation.GetDurationEnd(next, now));
            m_rotation.UpdatePriorityInfo(next, m_end);
        }
        return m_shown == null ? null : (m_shown.Dto.Priority, (now - m_end) / TimeSpan.TicksPerSecond + Hour);
    }

    [Fact]
    public void They_follow_each_other_with_a_pause_and_begin_again() =>
        Assert.Equal([(1, 0), null, (5, 20), null, (9, 0), null, (1, 0)],
            new[] { 0, Hour, Turn + 20, Turn + Hour, 2 * Turn, 2 * Turn + Hour, 3 * Turn }.Select(passed => At(Start + passed)));

    [Theory]
    [InlineData(Turn + 10, 5)]
    [InlineData(2 * Turn + 10, 9)]
    [InlineData(3 * Turn + 10, 1)]
    [InlineData(300_000 * Turn + 10, 1)]
    public void After_any_time_away_it_is_the_turn_of_whose_it_would_have_been(long away, int priority)
    {
        At(Start);
        Assert.Equal((priority, 10), At(Start + away));
    }

    [Fact]
    public void One_whose_rule_held_only_after_its_whole_time_has_it_anew()
    {
        At(Start);
        At(Start + Hour);
        Assert.Equal((5, 0), At(Start + 9 * Hour));
    }

    [Theory, InlineData(long.MinValue), InlineData(-1)]
    public async Task A_damaged_beginning_takes_no_time(long beginning)
    {
        At(Start);
        m_data.PriorityCooldownEndDate = beginning;
        var cancelled = TestContext.Current.CancellationToken;
        await Task.Run(() => At(Start + Hour), cancelled).WaitAsync(TimeSpan.FromSeconds(5), cancelled);
    }

    [Theory, InlineData(false, Pause), InlineData(true, 0)]
    public void Who_buys_one_has_his_rest_and_who_gets_back_what_he_had_does_not_wait(bool isRestored, long rest)
    {
        At(Start);
        m_shown!.Data.Status = OfferStatus.Bought;
        m_rotation.Remove(m_shown, OfferTime.Of(Start + 5), isRestored);
        m_shown = null;
        Assert.Equal(rest == 0 ? (5, 0) : null, At(Start + 5));
        Assert.Equal(5, At(Start + 5 + rest)?.Priority);
    }
}
