using System.Numerics;
using App.Core.Businesses;
using App.Core.Businesses.Levelled;
using App.Core.Currency;
using App.Core.RewardSystem;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Xunit;

namespace Game.Tests.App.Core.Businesses;

public class BusinessTests
{
    private const long Hour = 3600;

    private static GameDriver Rich(BigInteger dollars)
    {
        var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(dollars * 100);
        return game;
    }

    private static void Buy(GameDriver game, string type, string name = "Test")
    {
        var controller = game.Get<BusinessesController>();
        EventManagerWithContextClean.Trigger<CompleteCreateBusinessSignal, CreateBusinessInfo>(new CreateBusinessInfo(name, controller.GetBusinessDto(type)!));
    }

    private static IBusiness Only(GameDriver game) => Assert.Single(game.Get<BusinessesController>().GetBusinesses<IBusiness>(_ => true));
    private static BigInteger Money(GameDriver game) => game.Get<SoftCurrencyController>().Value;

    [Fact]
    public void The_first_business_is_found_bought_upgraded_and_sold_by_tapping()
    {
        using var game = Rich(3000);
        game.Tap("BusinessesToggle");
        game.Tap("Create");
        game.Pass(1);
        game.Tap("Textile");
        game.Pass(1);
        game.Tap("small_textile");
        game.Pass(1);
        game.Tap("Buy");
        game.Pass(1);
        Assert.Equal(200_000, Money(game));
        var business = Only(game);
        Assert.True(game.Shows(business.GetDisplayName()));
        Assert.True(game.Shows("+  $ 1 080,00"));

        game.Tap(business.GetDisplayName());
        game.Pass(1);
        game.Tap("CloseButton");
        game.Pass(1);
        game.Tap("Upgrade");
        Assert.Equal(182_000, Money(game));
        game.Pass(17);
        Assert.Equal(1_296_00, business.GetIncome());

        game.Tap("Info");
        game.Pass(1);
        game.Tap("Sell");
        game.Pass(1);
        game.Tap("Yes");
        game.Pass(1);
        Assert.Equal(0, game.Get<BusinessesController>().Count);
        // Half of the price and of the upgrade, and one payment on the way.
        Assert.InRange(Money(game), 182_000 + 59_000, 182_000 + 59_000 + 1000);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_night_away_pays_to_the_cent_also_across_the_end_of_an_upgrade_and_of_a_boost()
    {
        using var game = Rich(1_000_000);
        Buy(game, "textile");
        var business = Only(game);
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        EventManagerWithContextClean.Trigger<BusinessBoostClickSignal, IBusiness>(business);
        Assert.Equal(72_000_00, business.GetIncome());
        EventManagerWithContextClean.Trigger<StartUpgradeTextileSignal, Textile>((Textile)business);
        game.Away(0);

        var before = Money(game);
        game.Away(8 * Hour);
        // Doubled for six hours: three minutes at the first level, the rest at the second; then two hours plain.
        BigInteger expected = 72_000_00 * 180L / Hour + 76_320_00 * (6 * Hour - 180) / Hour + 38_160_00 * 2;
        Assert.InRange(Money(game) - before, expected - 76_320_00 / Hour, expected + 76_320_00 / Hour);
        game.Pass(1.5);
        Assert.Equal(38_160_00, business.GetIncome());
        Assert.Equal(business.GetTotalIncome(), game.Get<BusinessesController>().TotalIncome);
    }

    [Fact]
    public void Everything_is_there_tomorrow_and_earned_meanwhile()
    {
        using var game = Rich(100_000);
        Buy(game, "small_catering", "Blue Cup");
        Buy(game, "small_textile", "Twin Loom");
        game.Pass(16);
        var before = Money(game);
        game.Restart(secondsAway: 10 * Hour);
        game.Play();
        Assert.Equal(["Blue Cup", "Twin Loom"], game.Get<BusinessesController>().GetBusinesses<IBusiness>(_ => true).Select(business => business.GetDisplayName()));
        Assert.InRange(Money(game) - before, 4_680_00 * 10, 4_680_00 * 10 + 4_680_00 / 60);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Minimised_the_game_tells_when_an_upgrade_is_done()
    {
        using var game = Rich(5000);
        Buy(game, "small_textile");
        EventManagerWithContextClean.Trigger<StartUpgradeTextileSignal, Textile>((Textile)Only(game));
        game.Host.Send(new Engine.HostEvent.Visible(false));
        game.Pass(10);
        Assert.Empty(game.Host.Notifications);
        game.Pass(10);
        Assert.Contains("Textile", Assert.Single(game.Host.Notifications).Text);
    }

    [Fact]
    public void More_places_can_be_won()
    {
        using var game = Rich(0);
        var businesses = game.Get<BusinessesController>();
        game.Get<RewardResolver>().Collect(new ExpansionReward(10));
        Assert.Equal(20, businesses.Capacity);
        game.Restart();
        game.Play();
        Assert.Equal(20, game.Get<BusinessesController>().Capacity);
    }

    [Fact]
    public void Regular_payments_come_to_the_cent()
    {
        using var game = Rich(5000);
        Buy(game, "small_textile");
        game.Away(0);
        var before = Money(game);
        game.Pass(Hour + 1);
        Assert.Equal(1_080_00, Money(game) - before);
    }

    [Fact]
    public void A_video_that_ends_late_changes_nothing_twice()
    {
        using var game = Rich(5000);
        Buy(game, "small_textile");
        var textile = (Textile)Only(game);
        EventManagerWithContextClean.Trigger<StartUpgradeTextileSignal, Textile>(textile);
        game.Pass(10);
        EventManagerWithContextClean.Trigger<SkipTextileUpgradeSignal, Textile>(textile);
        // The upgrade ends by itself during the video.
        game.Pass(11);
        game.Tap("Collect");
        Assert.Equal(1, textile.CurrentLevel);

        var before = Money(game);
        var sale = new CloseBusinessInfo(50, textile, false);
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(sale);
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(sale);
        Assert.Equal(59_000, Money(game) - before);
    }

    [Fact]
    public void Boosts_count_by_their_ends()
    {
        var now = 100_000L;
        BoostList With(params (long End, int Percent)[] boosts)
        {
            var list = new BoostList([]);
            for (var i = 0; i < boosts.Length; i++)
            {
                IBusinessBoost boost = i == 0 ? new BusinessBoost() : new BusinessTotalBoost();
                (boost.EndDate, boost.Percent) = boosts[i];
                Assert.True(list.TryAdd(boost, 0));
            }
            return list;
        }

        Assert.Equal(3000, With((now, 100), (now + 1, 50)).Raise(1000, now));
        Assert.Equal(0, With((now, 100), (now, 50)).Raise(-1000, now));
        Assert.Equal(10_800, With((now - Hour, 100)).GetOfflineIncome(3600, now - 2 * Hour, now));
        Assert.Equal(7_200, With((now - 3 * Hour, 100)).GetOfflineIncome(3600, now - 2 * Hour, now));
        Assert.Equal(0, With().GetOfflineIncome(100, now - 35, now));
    }
}
