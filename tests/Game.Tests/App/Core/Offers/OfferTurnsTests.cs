using App.Core.Offers;
using Common.Data;
using Common.ZemtarLiveOps.OfferSystem;
using Driver;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

/// Offers that take turns, on a clock that the test moves.
public sealed class OfferTurnsTests : IDisposable
{
    private readonly GameDriver m_game = new();
    private readonly OffersData m_data = new();
    private readonly DateTime m_start;

    public OfferTurnsTests()
    {
        m_game.Play();
        m_data.WhenCreateNewData();
        m_start = TimeMaster.UtcNow;
    }

    public void Dispose() => m_game.Dispose();

    private MainOfferPriorityService Service(params Offer[] offers)
    {
        var service = new MainOfferPriorityService(m_data, () => { });
        foreach (var offer in offers) service.AddPriorityOfferController(offer);
        service.ChooseFirst();
        return service;
    }

    private void Clock(double hours) => m_game.Host.Pass(3600 * hours - (TimeMaster.UtcNow - m_start).TotalSeconds);
    private double Due => (new DateTime(m_data.PriorityCooldownEndDate) - m_start).TotalHours;

    [Fact]
    public void They_follow_each_other_by_priority_and_begin_again()
    {
        var offers = new[] { new Offer(9), new Offer(1), new Offer(5) };
        var service = Service(offers);
        var order = new List<int>();
        for (var i = 0; i < 4; i++)
        {
            order.Add(m_data.PriorityOffer);
            m_data.PriorityCooldownEndDate = TimeMaster.UtcNow.Ticks;
            service.SetNextOffer();
        }
        Assert.Equal([1, 5, 9, 1], order);
    }

    [Fact]
    public void After_a_showing_comes_a_pause_and_what_nobody_could_see_is_left_out()
    {
        // An hour each, ten minutes between.
        var service = Service(new Offer(1), new Offer(2), new Offer(3));
        m_data.PriorityCooldownEndDate = m_start.Ticks;
        Clock(1);
        service.SetNextOffer();
        Assert.Equal((2, 7 / 6.0), (m_data.PriorityOffer, Due), (a, b) => a.Item1 == b.Item1 && Math.Abs(a.Item2 - b.Item2) < 1e-6);

        m_data.PriorityCooldownEndDate = m_start.Ticks;
        m_data.PriorityOffer = 1;
        Clock(3);
        service.SetNextOffer();
        Assert.Equal((3, 7 / 3.0), (m_data.PriorityOffer, Due), (a, b) => a.Item1 == b.Item1 && Math.Abs(a.Item2 - b.Item2) < 1e-6);
    }

    [Fact]
    public void Years_away_are_over_at_once()
    {
        var service = Service(new Offer(1, Duration: 1, Cooldown: 0), new Offer(2, Duration: 1, Cooldown: 0));
        m_data.PriorityCooldownEndDate = 1;
        service.SetNextOffer();
        Assert.InRange(TimeMaster.UtcNow.Ticks - m_data.PriorityCooldownEndDate, -TimeSpan.TicksPerSecond, TimeSpan.TicksPerSecond);
    }

    [Fact]
    public void A_clock_that_was_set_back_keeps_nobody_waiting_for_months()
    {
        m_data.PriorityCooldownEndDate = m_start.AddMonths(5).Ticks;
        Service(new Offer(1), new Offer(2));
        Assert.InRange(Due, 0, 1.2);
    }

    [Fact]
    public void Who_buys_has_his_rest_and_who_gets_back_what_he_had_does_not_wait()
    {
        var (first, second, third) = (new Offer(1), new Offer(2), new Offer(3));
        var service = Service(first, second, third);
        service.RemovePriorityOfferController(first, afterRestore: false);
        Assert.Equal(2, m_data.PriorityOffer);
        Assert.Equal(1 / 6.0, Due, 3);
        service.RemovePriorityOfferController(second, afterRestore: true);
        Assert.Equal(3, m_data.PriorityOffer);
        Assert.Equal(0, Due, 3);
        service.RemovePriorityOfferController(third, afterRestore: false);
        Assert.False(service.IsTurnOf(third));
    }

    [Fact]
    public void One_without_a_place_or_a_length_never_has_its_turn()
    {
        Service(new Offer(0), new Offer(3, Duration: 0), new Offer(4), new Offer(4));
        Assert.Equal(4, m_data.PriorityOffer);
        Assert.Equal(3, m_game.Errors.Count(error => error.Contains(nameof(MainOfferPriorityService))));
    }

    private sealed record Offer(int Priority, long Duration = 3600, long Cooldown = 600) : IPriorityOfferController
    {
        public bool IsActivated => false;
        public string Key() => $"offer {Priority}";
        public string GetDataName() => "";
        public int GetStatus() => 0;
        public void SetStatus(int status) { }
        public bool IsInitialized() => false;
        public void PreInitialize(IData data, OfferDto dto, ITriggerController triggerController) { }
        public void Initialize(Action<string, Action> buyAction) { }
        public void Activate() { }
        public void Deactivate() { }
        public long GetDuration() => Duration;
        public long GetDurationEnd() => 0;
        public void SetDuration(long value) { }
        public void OnDurationTimerTick(TimerStatus timerStatus) { }
        public void OnDurationComplete() { }
        public long GetCooldown() => Cooldown;
        public long GetCooldownEnd() => 0;
        public void SetCooldown(long value) { }
        public void OnCooldownComplete() { }
        public int GetPriority() => Priority;
    }
}
