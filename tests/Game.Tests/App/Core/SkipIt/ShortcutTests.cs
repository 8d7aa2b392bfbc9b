using App.Core.Businesses;
using App.Core.Currency;
using App.Core.Raid;
using App.Core.SkipIt;
using App.Core.Windows;
using Common.EventManager;
using Common.Platform;
using Driver;
using Engine;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

/// <summary>What costs a ticket or a video.</summary>
public class ShortcutTests
{
    private static GameDriver InTheCoffeeBar(int tickets)
    {
        var game = Possessions.Rich(1_000_000);
        if (tickets > 0) game.Get<SkipItCurrencyController>().Add(tickets, SkipItType.Paid);
        game.BuyBusiness("small_catering", "Tiny Table");
        game.Pass(2);
        game.Walk("Businesses", "Tiny Table");
        // It explains itself once.
        if (game.Find("CloseButton") != null) game.Walk("CloseButton");
        return game;
    }

    [Fact]
    public void A_ticket_pays_at_once_and_a_video_when_none_is_left()
    {
        using var game = InTheCoffeeBar(tickets: 1);
        Assert.NotNull(game.Find("Income/Row/Boost/Ticket"));
        Assert.Null(game.Find("Income/Row/Boost/Video"));
        game.Walk("Income/Row/Boost");
        Assert.NotNull(game.Find("Boosted"));
        Assert.False(game.Shows("Leave without the reward"));
        Assert.Equal(0, game.Get<SkipItCurrencyController>().Value);

        game.Press(Key.Escape);
        // Who has none left is offered some.
        game.Pass(2);
        game.Walk("Not now");
        Assert.NotNull(game.Find("Head/Column/Boost/Video"));
        game.Walk("Head/Column/Boost");
        Assert.True(game.Shows("Leave without the reward"));
    }

    [Fact]
    public void Who_leaves_a_break_gets_nothing_for_it()
    {
        using var game = InTheCoffeeBar(tickets: 0);
        game.Walk("Income/Row/Boost", "Decline");
        game.Pass(6);
        Assert.Null(game.Find("Boosted"));
        game.Walk("Income/Row/Boost");
        game.Pass(5);
        Assert.NotNull(game.Find("Boosted"));
    }

    [Fact]
    public void A_button_that_a_ticket_pays_for_stays_without_a_video_and_rests_without_either()
    {
        using var game = new GameDriver();
        var ads = new FakeMediation();
        ads.RewardedUnit.IsReady = false;
        PlatformServices.Current.Ads = ads;
        game.Play();
        var tickets = game.Get<SkipItCurrencyController>();
        tickets.Add(1, SkipItType.Free);
        EventManagerWithContextClean.Trigger<OpenLawsuitRestoreSignal>();
        game.Pass(1);
        Assert.True(game.Find("Claim")!.Get<Button>()!.Interactable);
        tickets.Spend(1, (_, _) => { });
        game.Pass(1.5);
        Assert.False(game.Find("Claim")!.Get<Button>()!.Interactable);
    }

    [Fact]
    public void The_tickets_in_hand_cover_nothing_of_a_long_label()
    {
        using var game = new GameDriver(language: "es");
        game.Play();
        game.Get<SoftCurrencyController>().Add(1_000_000_00);
        game.Get<SkipItCurrencyController>().Add(12, SkipItType.Paid);
        game.BuyBusiness("jewelry_house", "Bright Stone");
        var house = game.Businesses<Jewelry>()[0];
        house.Data.AddProject(house.Dto.Projects[0], TimeMaster.UnixNow);
        game.Walk("BusinessesToggle", "Bright Stone", "Projects");
        var (tickets, label) = (game.Find("Boost/Left")!, game.Find("3× más rápido")!);
        Assert.True(tickets.ToWorld(new(0, tickets.Rect.YMin)).Y >= label.ToWorld(new(0, label.Get<Text>()!.Written.Place.YMax)).Y);
    }

    [Fact]
    public void Back_closes_a_popup_over_the_question_and_then_the_question()
    {
        using var game = Possessions.Rich(1_000);
        game.Tap("Upgrade");
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        game.Pass(2);
        game.Walk("income");
        game.Get<IWindowsManager>().Open("QuestsView");
        game.Pass(1);
        game.Press(Key.Escape);
        game.Pass(1);
        Assert.Equal((null, true), (game.Find("QuestsView"), game.Find("Yes") != null));
        game.Press(Key.Escape);
        game.Pass(1);
        Assert.Null(game.Find("Yes"));
    }
}
