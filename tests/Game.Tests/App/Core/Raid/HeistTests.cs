using System.Numerics;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Raid;
using App.Core.Raid.Signal;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Engine;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

public sealed class HeistTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public HeistTests()
    {
        m_game.Play();
        while (m_game.Get<ClickerController>().Level < 11)
        {
            Money.Add(100_000_000);
            m_game.Get<ClickerController>().Upgrade();
        }
        m_game.Get<SkipItCurrencyController>().Add(3, SkipItType.Free);
        m_game.Pass(15);
        Data.InfoWindowWasShown = Data.CoreInfoWindowWasShown = true;
        m_game.Walk("Raids");
    }

    public void Dispose()
    {
        Assert.Empty(m_game.Errors);
        m_game.Dispose();
    }

    private SoftCurrencyController Money => m_game.Get<SoftCurrencyController>();
    private long Lawsuits => m_game.Get<LawsuitCurrencyController>().Info.Value;
    private RaidData Data => m_game.Get<RaidData>();
    private RaidCoreController Heist => m_game.Get<RaidCoreController>();
    private int Tickets => (int)m_game.Get<SkipItCurrencyController>().Value;

    /// <summary>Opens safes from the first to the last until three are alike, with an impatient hand.</summary>
    private void OpenSafes()
    {
        for (var safe = 1; Heist.GameField is { IsGameCompleted: false }; safe++)
        {
            m_game.Tap($"Safe {safe}");
            m_game.Tap($"Safe {safe}");
        }
        Assert.True(m_game.Until(() => m_game.Find("Get") != null, 2));
        m_game.Pass(2);
    }

    private BigInteger Sum() => Digits(m_game.Find("Sum")!.Get<Text>()!.Content);
    private static BigInteger Digits(string text) => BigInteger.Parse(string.Concat(text.Where(char.IsDigit)));

    [Fact]
    public void A_heist_brings_two_finds_doubled_and_pays_once()
    {
        var money = Money.Value;
        m_game.Tap("Attack");
        m_game.Tap("Attack");
        m_game.Pass(1);
        Assert.Equal(2, Lawsuits);
        OpenSafes();
        var first = Sum();
        // He earns nothing by himself yet: the loot is measured by the lowest income.
        Assert.InRange(first, 200_00, 2_000_00);

        m_game.Tap("Go on");
        m_game.Tap("Go on");
        m_game.Pass(1);
        Assert.Equal(2, Tickets);
        OpenSafes();
        var both = Sum();
        Assert.True(both > first);

        m_game.Walk("Go on");
        Assert.Null(m_game.Find("Go on"));
        m_game.Pass(2);
        Assert.Equal((both * 2, 1), (Sum(), Tickets));
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        Assert.Equal((money + both * 2, both * 2), (Money.Value, Data.Received));
        Assert.True(m_game.Shows("Your raids"));
    }

    [Fact]
    public void The_opened_safes_go_with_the_prize()
    {
        m_game.Walk("Attack");
        OpenSafes();
        m_game.Tap("Get");
        Assert.True(m_game.Until(() =>
        {
            Assert.False(m_game.Find("Safe 1") != null && m_game.Find("Get") == null);
            return m_game.Find("Attack") != null;
        }, 1));
    }

    [Fact]
    public void A_hand_that_runs_over_the_safes_buys_no_second_chance()
    {
        m_game.Walk("Attack");
        for (var safe = 1; Heist.GameField is { IsGameCompleted: false }; safe++) m_game.Tap($"Safe {safe}");
        // Where the last safes stood come the buttons.
        var place = new Vector2(720, 2270);
        Assert.True(m_game.Until(() =>
        {
            m_game.Tap(place);
            return m_game.Find("Go on") != null;
        }, 6));
        m_game.Tap(place);
        m_game.Pass(1);
        Assert.Equal(3, Tickets);
    }

    [Fact]
    public void Who_closes_the_game_before_the_first_find_has_the_raid_still()
    {
        m_game.Walk("Attack", "Safe 1");
        m_game.Restart();
        m_game.Play();
        Assert.Equal(3, Lawsuits);

        Data.Raids.Add(new RaidInfo { Enemy = { Name = "SafeCat" }, IsFinePaid = true });
        m_game.Walk("Raids", "Revenge", "Yes", "Safe 1");
        m_game.Restart();
        m_game.Play();
        Assert.Equal((3, false), (Lawsuits, Data.Raids[0].WasRevenge));
    }

    [Fact]
    public void A_raid_in_the_middle_of_a_heist_can_be_looked_at()
    {
        m_game.Walk("Attack", "Safe 1");
        EventManagerWithContextClean.Trigger<StartPlayerRaidSignal, RaidInfo>(new RaidInfo { Enemy = { Name = "SafeCat" } });
        Assert.True(m_game.Until(() => m_game.Shows("Somebody broke in"), 30));
        m_game.Walk("Somebody broke in. Tap to see what happened.");
        Assert.True(m_game.Shows("SafeCat"));
        m_game.Walk("Close");
        OpenSafes();
        m_game.Walk("Get");
        Assert.Null(Heist.GameField);
    }

    [Fact]
    public void Who_closes_the_game_in_the_middle_keeps_what_he_has_found()
    {
        var money = Money.Value;
        m_game.Walk("Attack");
        OpenSafes();
        var found = Sum();
        m_game.Walk("Go on");
        m_game.Restart();
        m_game.Play();
        Assert.Equal((money + found, 2), (Money.Value, Lawsuits));
        m_game.Restart();
        m_game.Play();
        Assert.Equal(money + found, Money.Value);

        m_game.Walk("Raids", "Attack");
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        OpenSafes();
        m_game.Walk("Get");
        Assert.Equal(1, Lawsuits);
    }

    [Fact]
    public void Who_has_no_ticket_takes_a_break_for_his_second_chance()
    {
        m_game.Get<SkipItCurrencyController>().Spend(3, (_, _) => { });
        m_game.Walk("Attack");
        OpenSafes();
        var first = Sum();
        m_game.Tap("Go on");
        m_game.Tap("Go on");
        // One that is closed early gives nothing.
        m_game.Pass(3);
        m_game.Walk("Decline");
        Assert.Equal(first, Sum());
        m_game.Pass(1);
        m_game.Walk("Go on");
        m_game.Pass(11);
        Assert.False(Heist.GameField!.IsGameCompleted);
        OpenSafes();
        Assert.True(Sum() > first);
    }

    [Fact]
    public void Revenge_is_taken_once_and_for_a_lawsuit()
    {
        Data.Raids.Add(new RaidInfo { Enemy = { Name = "SafeCat" }, IsFinePaid = true });
        m_game.Walk("Close", "Raids", "Revenge");
        m_game.Pass(1);
        m_game.Tap("Yes");
        m_game.Tap("Yes");
        m_game.Pass(1);
        Assert.Equal(2, Lawsuits);
        Assert.True(m_game.Shows("SafeCat"));
        OpenSafes();
        m_game.Walk("Get");
        Assert.Null(m_game.Find("Revenge"));

        m_game.Get<LawsuitCurrencyController>().Spend(2);
        m_game.Pass(1);
        m_game.Walk("Attack");
        Assert.True(m_game.Shows("More raids"));
        Assert.Null(Heist.GameField);
    }

    [Fact]
    public void Prizes_are_called_small_only_while_they_are()
    {
        Assert.True(m_game.Shows("From $ 36 000 an hour"));
        m_game.Walk("Close");
        for (var restaurants = 0; restaurants < 5; restaurants++) m_game.BuyBusiness("big_catering");
        m_game.Walk("Raids");
        Assert.False(m_game.Shows("From $ 36 000 an hour"));
    }

    [Fact]
    public void The_first_heist_explains_itself()
    {
        Data.CoreInfoWindowWasShown = false;
        for (var heist = 0; heist < 2; heist++)
        {
            m_game.Walk("Attack");
            Assert.Equal(heist == 0, m_game.Find("CloseButton") != null);
            if (heist == 0) m_game.Press(Key.Escape);
            m_game.Pass(1);
            OpenSafes();
            m_game.Walk("Get");
            m_game.Pass(1);
        }
    }

    [Fact]
    public void Nobody_is_robbed_twice_while_there_are_others_and_everybody_has_a_name()
    {
        var names = JsonConvert.DeserializeObject<RaidNamesDto>("""{ "first_names": ["A", "B", "C"], "second_names": ["X", "Y"], "nicknames": ["N", "M"] }""")!;
        for (var seed = 0; seed < 20; seed++)
        {
            var (pool, used) = (new EnemyNames(names, new Random(seed)), new List<string>());
            for (var i = 0; i < 30; i++) Assert.NotEqual("", pool.Next(used));
            Assert.Equal(used.Distinct(), used);
            Assert.NotEqual("", new EnemyNames(new(), new Random(seed)).Any());
        }
    }

    /// <summary>Whatever the safes hold, the player finds the way out.</summary>
    [Theory]
    [InlineData(3, 5, 4, 3)]
    [InlineData(3, 3, 2, 2)]
    [InlineData(1, 1, 0, 0)]
    public void Every_heist_ends(int required, params int[] blocks)
    {
        var core = JsonConvert.DeserializeObject<RaidCoreDto>(
            $$"""{ "required_for_win": {{required}}, "rewards": [{{string.Join(", ", blocks.Select((count, i) => $$"""{ "id": "{{i}}", "blocks": {{count}} }"""))}}] }""")!;
        for (var seed = 0; seed < 50; seed++)
        {
            var field = new RaidGameField(core, new EventManagerWithContextClean(), new Random(seed));
            OpenAll(field);
            Assert.True(field.IsGameCompleted);
            Assert.False(field.OpenBlock(Enumerable.Range(0, field.FieldBlocks.Count).FirstOrDefault(index => !field.OpenedBlocks.Contains(index), -1)));
            if (!field.CanContinue) continue;
            field.Continue();
            OpenAll(field);
            Assert.True(field.IsGameCompleted);
            Assert.False(field.CanContinue);
        }

        static void OpenAll(RaidGameField field)
        {
            for (var i = 0; i < field.FieldBlocks.Count; i++) field.OpenBlock(i);
        }
    }

    [Fact]
    public void Two_fingers_open_one_safe()
    {
        m_game.Tap("Attack");
        m_game.Pass(1);
        var places = new[] { "Safe 1", "Safe 5" }.Select(name => m_game.Find(name)!).Select(safe => safe.ToWorld(safe.Rect.Center)).ToArray();
        for (var finger = 0; finger < 2; finger++) m_game.Host.Send(new HostEvent.PointerPressed(places[finger], finger + 1));
        m_game.Frame();
        for (var finger = 0; finger < 2; finger++) m_game.Host.Send(new HostEvent.PointerReleased(places[finger], finger + 1));
        m_game.Frame();
        Assert.Equal([0], Heist.GameField!.OpenedBlocks);
    }
}
