using App.Core.Offers;
using App.Core.SkipIt;
using Common.Advertisement.Signals;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public sealed class SkipItOfferTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public SkipItOfferTests() => m_game.Play();
    public void Dispose() => m_game.Dispose();

    private SkipItCurrencyController Tickets => m_game.Get<SkipItCurrencyController>();
    private bool IsOffered => m_game.Find("SkipItOfferView") != null;

    private void SpendTheLast()
    {
        Tickets.Add(1, SkipItType.Free);
        Tickets.Spend(1, (_, _) => { });
        m_game.Pass(31);
    }

    [Fact]
    public void Whoever_declines_is_left_alone_for_an_hour()
    {
        SpendTheLast();
        m_game.Walk("Not now");
        Assert.False(IsOffered);
        SpendTheLast();
        m_game.Away(3000);
        Watch("bank");
        Assert.False(IsOffered);
        m_game.Away(700);
        Watch("click");
        Assert.False(IsOffered);
        Watch("bank");
        Assert.True(IsOffered);

        // Also after a new start.
        m_game.Walk("Not now");
        m_game.Restart(3000);
        m_game.Play();
        Watch("bank");
        Assert.False(IsOffered);

        void Watch(string place)
        {
            EventManagerWithContextClean.Trigger<RewardVideoShownSignal, string>(place);
            m_game.Pass(31);
        }
    }

    [Fact]
    public void The_pause_does_not_count_where_the_last_ticket_is_spent_on_another_screen()
    {
        SpendTheLast();
        m_game.Walk("Not now", "BusinessesToggle");
        SpendTheLast();
        Assert.True(IsOffered);
    }

    [Fact]
    public void Who_finds_tickets_while_the_offer_waits_is_not_asked()
    {
        m_game.Walk("BusinessesToggle", "Create");
        SpendTheLast();
        Tickets.Add(1, SkipItType.Free);
        m_game.Press(Key.Escape);
        m_game.Pass(31);
        Assert.False(IsOffered);
    }

    [Fact]
    public void Every_pack_of_the_catalogue_is_offered()
    {
        int[] ids = [101, 102, 103, 104, 105];
        var products = ids.Select(id => $$"""
            {"type":"SkipIt","id":{{id}},"preview":"ticket","inapp-type":"Consumable","android-cost":1,"ios-cost":1,"release-android-key":"pack_{{id}}"}
            """);
        var lots = ids.Select(id => $$"""{"id":{{id}},"item":"SkipIt","amount":{{id}}}""");
        using var content = new ChangedContent(
            ("ShopProducts.json", "{\"products\":[" + string.Join(",", products) + "]}"),
            ("ShopConfig.json", "{\"hard-module\":{\"lots\":[" + string.Join(",", lots) + "]}}"));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        var tickets = game.Get<SkipItCurrencyController>();
        tickets.Add(1, SkipItType.Free);
        tickets.Spend(1, (_, _) => { });
        game.Pass(31);
        Assert.All(ids, id => Assert.True(game.IsReachable(game.Find($"Buy {id}")!)));

        // The shop opens also without any pack of raids.
        game.Walk("Close", "ShopButton");
        Assert.All(ids, id => Assert.NotNull(game.Find($"Buy {id}")));
        Assert.DoesNotContain(game.Errors, error => error.Contains("[ShopWindow]"));
    }

    [Fact]
    public void Taking_a_pack_closes_the_offer()
    {
        SpendTheLast();
        m_game.Tap("Buy 5");
        m_game.Pass(1);
        Assert.Equal(5, Tickets.Value);
        Assert.False(IsOffered);
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void Nothing_is_offered_on_a_day_when_all_packs_were_taken()
    {
        m_game.Walk("ShopButton");
        m_game.Walk("Buy 2", "Buy 5", "Buy 10");
        m_game.Press(Key.Escape);
        Tickets.Spend(Tickets.Value, (_, _) => { });
        m_game.Pass(5);
        Assert.False(IsOffered);
    }

    [Theory]
    [InlineData(new[] { 60, 300, 900 }, 1, "60 300 900 300 900")]
    [InlineData(new[] { 60, 300 }, 3, "60 300 -1 300 300")]
    [InlineData(new[] { 60 }, 0, "60 60 60 60 60")]
    [InlineData(new int[0], 0, "    ")]
    public void Pauses_repeat_from_one_of_them(int[] cooldowns, int loopStart, string pauses)
    {
        Assert.Equal(pauses, string.Join(" ", Enumerable.Range(0, 5).Select(showings => OfferCooldowns.After(showings, cooldowns, loopStart))));
        Assert.Equal(OfferCooldowns.After(0, cooldowns, loopStart), OfferCooldowns.After(-3, cooldowns, loopStart));
    }
}
