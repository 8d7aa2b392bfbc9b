using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.RewardSystem;
using App.Core.SkipIt;
using Common.Config;
using Common.EventManager;
using Driver;
using Engine;
using ResourceManager;
using SkiaSharp;
using Utils.Timer;
using Xunit;
using static App.Core.Currency.SoftCurrencyFormatter;
using static Driver.Possessions;

namespace Game.Tests;

public class BusinessTests
{
    private const long Hour = 3600;

    /// <summary>What the two smallest businesses earn on each level.</summary>
    private static readonly BusinessLevelDto[] s_workshop = LevelsOf("small_textile"), s_coffeeBar = LevelsOf("small_catering");

    private static BusinessLevelDto[] LevelsOf(string companyType) => ShippedContent.Configuration(companyType)!["levels"]!.ToObject<BusinessLevelDto[]>()!;

    private static IBusiness Only(GameDriver game) => Assert.Single(game.Businesses<IBusiness>());
    private static void StartUpgrade(Textile textile) => EventManagerWithContextClean.Trigger<StartUpgradeTextileSignal, Textile>(textile);

    [Fact]
    public void The_first_business_is_found_bought_upgraded_and_sold_by_tapping()
    {
        using var game = Rich(3000);
        game.Walk("BusinessesToggle");
        game.Walk("Create", "Textile", "small_textile", "Buy");
        var left = 3_000_00 - game.PriceOf("small_textile");
        Assert.Equal(left, game.Money());
        var business = Only(game);
        Assert.True(game.Shows(business.GetDisplayName()));
        Assert.True(game.Shows($"+\u00A0{Money.Format(s_workshop[0].Profit)}"));

        game.Walk(business.GetDisplayName(), "CloseButton", "Upgrade");
        left -= s_workshop[0].UpgradePrice;
        Assert.Equal(left, game.Money());
        game.Pass(7);
        Assert.Equal(s_workshop[1].Profit, business.GetIncome());

        game.Walk("Info", "Sell", "Yes");
        Assert.Equal(0, game.Get<BusinessesController>().Count);
        // Half of its worth, and one payment on the way.
        left += s_workshop[1].Capitalization / 2;
        Assert.InRange(game.Money(), left, left + s_workshop[1].Profit / 200);
        Assert.Empty(game.Errors);
    }

    /// <summary>What it earns, or what the first thing in it brings.</summary>
    [Theory, InlineData("en"), InlineData("es"), InlineData("ru")]
    public void Before_one_buys_a_business_one_reads_what_it_will_earn(string language)
    {
        using var game = new GameDriver(language: language);
        game.Play();
        var businesses = game.Get<BusinessesController>();
        Assert.True(game.Get<ConfigLoader>().LoadConfig<BusinessesDto>(BusinessesController.BusinessesDtoKey, out var dto));
        foreach (var type in dto.Businesses)
        {
            var text = businesses.Describe(type);
            game.Get<SoftCurrencyController>().Add(type.Price);
            game.BuyBusiness(type.Name);
            BigInteger income = game.Businesses<IBusiness>()[^1] switch
            {
                Fleet fleet => fleet.Models[0].Income,
                Jewelry house => house.Dto.Projects[0].Price,
                Cinema studio => studio.Films[0].Price,
                BasketballClub club => club.ContractOffers.First().Payment,
                var business => business.GetIncome(),
            };
            Assert.Contains(Money.FormatWithStrip(income), text);
            Assert.DoesNotContain("{", text);
        }
        Assert.Empty(game.Errors);
    }

    /// <summary>In any order: the first and the last one of a row are whole.</summary>
    [Theory, InlineData(1), InlineData(4), InlineData(5), InlineData(8), InlineData(10), InlineData(14)]
    public void No_house_of_the_street_is_cut(int count)
    {
        const int Width = 360, Height = 175, Beside = 40;
        const float Scale = Width / 1440f;
        using var game = Rich(1);
        Assert.True(game.Get<ConfigLoader>().LoadConfig<BusinessesDto>(BusinessesController.BusinessesDtoKey, out var dto));
        Sprite[] houses = [.. dto.Businesses.Select(type => Houses.Of(AssetCatalog.Picture(type.SpriteName), 1)!)];
        Assert.NotEmpty(houses);
        using var picture = new SKBitmap(Width + 2 * Beside, Height);
        using var canvas = new SKCanvas(picture);
        canvas.Translate(Beside, 0);
        canvas.Scale(Scale);
        for (var first = 0; first < houses.Length; first++)
        {
            EventManagerWithContextClean.Trigger<StreetChangedSignal, IReadOnlyList<Sprite>>([.. houses.Concat(houses).Skip(first).Take(count)]);
            canvas.Clear();
            game.Find("Street/Houses")!.Get<Image>()!.Sprite!.Draw(canvas, SKRect.Create(Width / Scale, Height / Scale), SKColors.White);
            var newest = game.Find("Street/Newest")!;
            var place = newest.AnchoredPosition - newest.Size * newest.Pivot;
            newest.Get<Image>()!.Sprite!.Draw(canvas, SKRect.Create(place.X, -place.Y - newest.Height, newest.Width, newest.Height), SKColors.White);
            // The beams of the film studio may leave the picture.
            Assert.DoesNotContain(picture.Pixels.Where((_, i) => i % picture.Width is < Beside or >= Beside + Width), pixel => pixel.Alpha > 100);
        }
    }

    [Fact]
    public void Each_kind_of_company_has_its_house_in_the_street()
    {
        using var game = Rich(10_000);
        var empty = Street();
        game.BuyBusiness("small_catering");
        var one = Street();
        game.BuyBusiness("small_catering");
        Assert.Equal((false, true), (Equals(empty, one), Equals(one, Street())));
        game.BuyBusiness("small_textile");
        var two = Street();
        EventManagerWithContextClean.Trigger<StartUpgradeTextileSignal, Textile>(game.Businesses<Textile>()[0]);
        Assert.Equal((false, false), (Equals(one, two), Equals(two, Street())));

        (Sprite?, Sprite?) Street() => (Picture("Houses"), Picture("Newest"));
        Sprite? Picture(string part) => game.Find($"Street/{part}")?.Get<Image>()!.Sprite;
    }

    [Fact]
    public void A_new_name_is_written_at_once_and_lasts()
    {
        using var game = Rich(1000);
        game.BuyBusiness("small_textile", "Old Loom");
        game.Walk("BusinessesToggle");
        game.Walk("Old Loom", "CloseButton", "Info", "Rename");
        game.Host.Send(new HostEvent.TextTyped("Nine <b>Needles"));
        game.Press(Key.Enter);
        game.Pass(1);
        Assert.Equal("Nine <b>Needles", Only(game).GetDisplayName());
        IsShownAsWritten(game, "Nine <b>Needles");

        game.Restart();
        game.Play();
        game.Walk("BusinessesToggle");
        Assert.True(game.Shows("Nine <b>Needles"));
        Assert.False(game.Shows("Old Loom"));
    }

    private static void IsShownAsWritten(GameDriver game, string name)
    {
        var texts = game.Shown.Select(node => node.Get<Text>()).OfType<Text>().Where(text => text.Content.Contains(name)).ToArray();
        Assert.NotEmpty(texts);
        Assert.All(texts, text => Assert.False(text.ReadsMarks));
    }

    [Fact]
    public void Only_names_that_no_business_has_are_proposed()
    {
        using var content = new ChangedContent(("textile_names.json", """{ "names": ["Loom", "Silk"] }"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Get<SoftCurrencyController>().Add(5000_00);
        game.BuyBusiness("small_textile", "Loom");
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal("Silk", Propose()));
        game.BuyBusiness("small_textile", "Silk");
        Assert.Equal("", Propose());
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(new CloseBusinessInfo(50, game.Businesses<IBusiness>()[0], false));
        Assert.Equal("Loom", Propose());

        string Propose() => game.Get<BusinessRenameController>().GetRandomName("Textile");
    }

    [Fact]
    public void A_night_away_pays_to_the_cent_also_across_the_end_of_an_upgrade_and_of_a_boost()
    {
        using var game = Rich(1_000_000);
        game.BuyBusiness("textile");
        var business = Only(game);
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        EventManagerWithContextClean.Trigger<BusinessBoostClickSignal, IBusiness>(business);
        Assert.Equal(36_000_00, business.GetIncome());
        StartUpgrade((Textile)business);
        game.Away(0);

        var before = game.Money();
        game.Away(24 * Hour);
        // Boosted for six hours: one minute at the first level, the rest at the second; then eighteen hours plain.
        BigInteger expected = 36_000_00 * 60L / Hour + 42_912_00L * (6 * Hour - 60) / Hour + 21_456_00 * 18;
        Assert.InRange(game.Money() - before, expected - 42_912_00 / Hour, expected + 42_912_00 / Hour);
        Assert.Equal(21_456_00, business.GetIncome());
        Assert.Equal(business.GetTotalIncome(), game.Get<BusinessesController>().TotalIncome);
    }

    /// <summary>Upgrades, boosts and a raid's lock end at any moment of it.</summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6)]
    public void An_absence_pays_what_each_of_its_seconds_earned(int seed)
    {
        var random = new Random(seed);
        using var game = Rich(50_000_000);
        game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        game.BuyBusiness("textile");
        game.BuyBusiness("textile");
        var textiles = game.Businesses<Textile>();
        foreach (var textile in textiles)
        {
            textile.Data.Level = random.Next(15, 35);
            EventManagerWithContextClean.Trigger<BusinessBoostClickSignal, IBusiness>(textile);
            game.Away(random.Next(20_000));
            EventManagerWithContextClean.Trigger<BusinessTotalBoostClickSignal>();
            StartUpgrade(textile);
        }
        var (lockedAfter, seconds) = (random.Next(20_000), random.Next(30_000));
        game.Raid(game.Get<BusinessesController>(), lockedAfter, 100);
        game.Away(0);
        var (start, before, expected) = (TimeMaster.UnixNow, game.Money(), 0.0);
        for (var now = start; now < start + Math.Min(seconds, lockedAfter); now++)
            foreach (var (data, levels) in textiles.Select(textile => (textile.Data, textile.Dto.Levels)))
                expected += data.Boosts.Where(boost => now < boost.EndDate).Aggregate(
                    (double)levels[data.Level + (data.IsUpgrading && now >= data.UpgradeEndDate ? 1 : 0)].Profit,
                    (income, boost) => income * (1 + boost.Percent / 100.0)) / Hour;

        game.Away(seconds);
        var oneSecond = 3 * textiles.Sum(textile => (double)textile.Dto.Levels[textile.CurrentLevel].Profit) / Hour;
        Assert.InRange((double)(game.Money() - before), expected - oneSecond, expected + oneSecond);
    }

    [Fact]
    public void Everything_is_there_tomorrow_and_earned_meanwhile()
    {
        using var game = Rich(100_000);
        game.BuyBusiness("small_catering", "Blue Cup");
        game.BuyBusiness("small_textile", "Twin Loom");
        game.Pass(16);
        var before = game.Money();
        game.Restart(secondsAway: 10 * Hour);
        game.Play();
        Assert.Equal(["Blue Cup", "Twin Loom"], game.Businesses<IBusiness>().Select(business => business.GetDisplayName()));
        var income = s_coffeeBar[0].Profit + s_workshop[0].Profit;
        Assert.InRange(game.Money() - before, income * 10, income * 10 + income / 60);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Minimised_the_game_tells_when_an_upgrade_is_done()
    {
        using var game = Rich(20_000);
        game.BuyBusiness("textile", "Silk & Co");
        StartUpgrade((Textile)Only(game));
        game.Host.Send(new HostEvent.Visible(false));
        game.Pass(55);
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
        Assert.Equal(15, businesses.Capacity);
        game.Restart();
        game.Play();
        Assert.Equal(15, game.Get<BusinessesController>().Capacity);
    }

    [Fact]
    public void The_first_levels_change_the_house_and_work_is_seen()
    {
        using var game = Rich(5000);
        game.BuyBusiness("small_textile");
        var textile = (Textile)Only(game);
        var changes = Enumerable.Range(1, 10).Where(level => !Equals(HouseAt(level), HouseAt(level - 1))).Select(level => level + 1);
        Assert.Equal([2, 4, 6, 8, 9], changes);
        var idle = HouseAt(0);
        StartUpgrade(textile);
        Assert.NotEqual(idle, textile.Picture);

        Sprite? HouseAt(int level)
        {
            textile.Data.Level = level;
            return textile.Picture;
        }
    }

    [Fact]
    public void At_the_top_there_is_nothing_left_to_upgrade_and_all_goes_on()
    {
        using var game = Rich(10_000_000);
        game.BuyBusiness("small_textile", "Loom");
        var textile = (Textile)Only(game);
        textile.Data.Level = 28;
        StartUpgrade(textile);
        game.Pass(62);
        game.Away(Hour);
        StartUpgrade(textile);
        game.Walk("BusinessesToggle");
        game.Tap("Loom");
        game.Pass(2);
        Assert.Equal((s_workshop.Length - 1, false, s_workshop[^1].Profit), (textile.CurrentLevel, textile.IsUpgrading, textile.GetIncome()));
        Assert.Null(game.Find("Upgrade"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Regular_payments_come_to_the_cent()
    {
        using var game = Rich(5000);
        game.BuyBusiness("small_textile");
        game.Away(0);
        var before = game.Money();
        game.Pass(Hour + 1);
        Assert.Equal(s_workshop[0].Profit, game.Money() - before);
    }

    [Fact]
    public void A_video_that_ends_late_changes_nothing_twice()
    {
        using var game = Rich(20_000);
        game.BuyBusiness("textile");
        var textile = (Textile)Only(game);
        StartUpgrade(textile);
        game.Pass(50);
        EventManagerWithContextClean.Trigger<SkipTextileUpgradeSignal, Textile>(textile);
        // The upgrade ends by itself during the video.
        game.Pass(11);
        Assert.Equal(1, textile.CurrentLevel);

        var before = game.Money();
        var sale = new CloseBusinessInfo(50, textile, false);
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(sale);
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(sale);
        Assert.Equal(605_000, game.Money() - before);
    }

    [Fact]
    public void No_business_is_worth_more_than_was_paid()
    {
        using var game = Rich(BigInteger.Pow(10, 15));
        foreach (var type in ShippedContent.Configuration("BusinessesDto")!["businesses"]!.Select(type => (string)type["name"]!))
            for (var i = 0; i < 2; i++)
            {
                var price = game.Get<BusinessesController>().GetBusinessDto(type)!.Price;
                game.BuyBusiness(type);
                foreach (var business in game.Businesses<IBusiness>().Reverse()) Assert.InRange(business.GetCapitalization(), 1, price);
                if (i > 0) while (game.Businesses<IBusiness>() is [var sold, ..]) game.Get<BusinessesController>().CloseBusinessWithoutNotify(sold);
            }
    }

    [Fact]
    public void A_break_sells_a_business_for_more_and_only_once()
    {
        using var game = Rich(5000);
        game.BuyBusiness("small_textile", "Left");
        game.BuyBusiness("small_textile", "Right");
        game.Walk("BusinessesToggle");
        game.Walk("Left", "CloseButton");
        game.Tap("Info");
        // What pays is told from the first moment.
        game.Until(() => game.Find("Sell for more") != null, 2);
        Assert.Single(game.Shown, node => node.Name is "Ticket" or "Video" && node.Path.Contains("Sell for more", StringComparison.Ordinal));
        game.Pass(1);
        game.Tap("Sell for more");
        game.Pass(1);
        game.Tap("Yes");
        var before = game.Money();
        game.Pass(12);
        // And what both earned meanwhile.
        var refund = game.PriceOf("small_textile") * 3 / 4;
        Assert.InRange(game.Money() - before, refund, refund + 50_00);
        Assert.Equal("Right", Only(game).GetDisplayName());
    }

    [Fact]
    public void A_business_that_fails_is_named_and_the_others_are_paid()
    {
        using var game = Rich(20_000);
        game.BuyBusiness("small_textile", "Sick Loom");
        game.BuyBusiness("small_textile", "Sound Loom");
        var sound = game.Businesses<Textile>()[1];
        StartUpgrade(sound);
        game.Away(0);
        game.Businesses<Textile>()[0].Data.Level = 99;
        var before = game.Money();
        game.Away(10 * Hour);
        Assert.InRange(game.Money() - before, s_workshop[1].Profit * 10 - 100_00, s_workshop[1].Profit * 10);
        Assert.Equal(1, sound.CurrentLevel);
        Assert.Contains(game.Errors, error => error.Contains("Sick Loom", StringComparison.Ordinal));
    }

    [Fact]
    public void A_business_that_was_sold_hears_nothing_any_more()
    {
        using var game = Rich(BigInteger.Pow(10, 15));
        var bus = game.Get<EventManagerWithContextClean>();
        foreach (var type in ShippedContent.Configuration("BusinessesDto")!["businesses"]!.Select(type => (string)type["name"]!))
        {
            BuyAndSell(type);
            var before = bus.SubscriptionCount;
            BuyAndSell(type);
            Assert.Equal((type, before), (type, bus.SubscriptionCount));
        }

        void BuyAndSell(string type)
        {
            game.BuyBusiness(type);
            EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(new CloseBusinessInfo(50, Only(game), false));
        }
    }

    [Fact]
    public void An_upgrade_that_was_sold_is_not_announced()
    {
        using var game = Rich(5000);
        game.BuyBusiness("small_textile");
        StartUpgrade((Textile)Only(game));
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(new CloseBusinessInfo(50, Only(game), false));
        game.Host.Send(new HostEvent.Visible(false));
        game.Pass(20);
        Assert.Empty(game.Host.Notifications);
    }

    [Fact]
    public void Two_businesses_of_one_kind_never_mix()
    {
        using var game = Rich(10_000);
        game.BuyBusiness("small_textile", "Left");
        game.BuyBusiness("small_textile", "Right");
        game.Walk("BusinessesToggle");
        var (left, right) = game.Businesses<Textile>() is [var first, var second] ? (first, second) : default;
        game.Walk("Left", "CloseButton");
        game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        game.Tap("Income/Row/Boost");
        right.Data.UpgradeEndDate = TimeMaster.UnixNow + 60;
        right.Data.IsUpgrading = true;
        game.Pass(1);
        Assert.Equal((2 * s_workshop[0].Profit, s_workshop[0].Profit), (left.GetIncome(), right.GetIncome()));
        Assert.NotNull(game.Find("Boosted"));
        Assert.False(game.Shows("Upgrading"));

        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("Right");
        Assert.Null(game.Find("Boosted"));
        Assert.True(game.Shows("Upgrading"));
    }

    [Fact]
    public void Quick_taps_on_an_upgrade_cost_no_ticket_and_nothing_moves_under_them()
    {
        using var game = Rich(1_000_000);
        game.BuyBusiness("small_textile", "Loom");
        game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        var textile = (Textile)Only(game);
        textile.Data.Level = 12;
        game.Walk("BusinessesToggle");
        game.Walk("Loom", "CloseButton");
        var (place, height) = (game.Find("Upgrade")!.ToWorld(game.Find("Upgrade")!.Rect.Center), Height());
        for (var i = 0; i < 40; i++)
        {
            game.Tap(place);
            game.Pass(0.1);
            Assert.Equal(height, Height());
        }
        Assert.NotNull(game.Find("Skip"));
        Assert.Equal((9, true), (game.Get<SkipItCurrencyController>().Value, textile.IsUpgrading));

        game.Pass(textile.UpgradeSecondsLeft!.Value + 2);
        game.Get<SoftCurrencyController>().Spend(game.Money());
        game.Frame();
        Assert.True(game.Shows("You need"));
        Assert.Equal(height, Height());
        textile.Data.Level = 29;
        textile.SetName("Loom");
        Assert.True(game.Shows("As good as it gets"));
        Assert.Equal(height, Height());

        float Height() => MathF.Round(game.Find("TextileView/Frame")!.Height);
    }

    /// <summary>In its details a business is sold.</summary>
    [Fact]
    public void Details_come_under_no_finger_that_finishes_upgrades()
    {
        using var game = Rich(10_000);
        game.BuyBusiness("small_textile", "Loom");
        game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        game.Walk("BusinessesToggle");
        game.Walk("Loom", "CloseButton", "Upgrade");
        var place = game.Find("Skip")!.ToWorld(game.Find("Skip")!.Rect.Center);
        game.Tap(place);
        game.Pass(1);
        Assert.Equal(1, ((Textile)Only(game)).CurrentLevel);
        for (var i = 0; i < 5; i++)
        {
            game.Pass(i);
            game.Tap(place);
        }
        game.Pass(1);
        Assert.False(game.Shows("Rename"));
        game.Walk("Close", "Loom");
        game.Tap(place);
        game.Pass(1);
        Assert.True(game.Shows("Rename"));
    }

    [Fact]
    public void The_bar_of_an_upgrade_moves_between_the_seconds()
    {
        using var game = Rich(100_000);
        game.BuyBusiness("textile", "Mill");
        game.Walk("BusinessesToggle");
        game.Walk("Mill", "CloseButton", "Upgrade");
        var bar = game.Find("Upgrading/Bar")!.Get<Slider>()!;
        for (var i = 0; i < 8; i++)
        {
            var before = bar.Value;
            game.Pass(0.25);
            Assert.InRange(bar.Value - before, 0.001f, 0.01f);
        }
    }

    [Fact]
    public void An_upgrade_that_ended_meanwhile_is_settled_with_the_payment_for_it()
    {
        using var game = Rich(20_000);
        game.BuyBusiness("textile");
        StartUpgrade((Textile)Only(game));
        game.Away(600);
        // He looks in for half a second.
        game.Pass(0.5);
        var before = game.Money();
        game.Away(10 * Hour);
        Assert.InRange(game.Money() - before, 21_456_00 * 10, 21_456_00 * 10 + 1000);
    }

    [Fact]
    public void The_window_of_a_business_is_up_to_date_when_the_player_comes_back_to_it()
    {
        using var game = Rich(5000);
        game.BuyBusiness("small_textile", "Loom");
        game.Walk("BusinessesToggle");
        game.Walk("Loom", "CloseButton");
        game.Tap("Upgrade");
        game.Pass(0.5);
        game.Tap("Info");
        game.Pass(8);
        Assert.Contains(GameDriver.Seen(game.Find("BusinessInfoWindow")!), node => node.Get<Text>()?.Content == "$ 3 960,00");
        game.Press(Key.Escape);
        game.Pass(1);
        Assert.False(game.Shows("Upgrading"));
        Assert.True(game.Shows("2/30"));
        Assert.NotNull(game.Find("Upgrade"));
    }

    [Fact]
    public void Money_for_a_business_that_cannot_be_opened_comes_back()
    {
        using var content = new ChangedContent(("small_textile.json", "{}"));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Get<SoftCurrencyController>().Add(5000_00);
        for (var i = 0; i < 2; i++) Assert.Throws<InvalidOperationException>(() => game.BuyBusiness("small_textile"));
        Assert.Equal((0, 5000_00), (game.Get<BusinessesController>().Count, (int)game.Money()));
        game.Pass(1);
        Assert.False(game.Shows("Own 2 businesses"));
        game.Walk("BusinessesToggle");
        Assert.False(game.Shows("Sewing workshop"));
    }

    [Fact]
    public void When_all_places_are_taken_only_mergers_are_left_until_there_are_more()
    {
        using var game = Rich(50_000);
        while (!game.Get<BusinessesController>().IsMaxCount) game.BuyBusiness("small_textile");
        game.Walk("BusinessesToggle", "Create");
        Assert.True(game.Shows("All places are taken.") && game.Shows("5/5") && game.Shows("Marketplace"));
        Assert.Null(game.Find("Tiers"));

        game.Get<RewardResolver>().Collect([new ExpansionReward(10)]);
        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("Create");
        Assert.True(game.Shows("Textile") && !game.Shows("All places are taken."));
        Assert.NotNull(game.Find("Tiers"));
    }

    [Fact]
    public void While_a_raid_holds_the_income_no_button_leads_to_a_new_business()
    {
        using var game = Rich(30_000);
        game.BuyBusiness("small_textile");
        game.Walk("BusinessesToggle");
        Assert.NotNull(game.Find("Create"));
        game.Raid(game.Get<BusinessesController>(), -5, 100);
        game.Pass(2);
        Assert.Null(game.Find("Create"));
    }

    [Fact]
    public void The_list_begins_at_its_top()
    {
        using var game = Rich(1_000_000_000);
        for (var i = 0; i < 8; i++) game.BuyBusiness("small_catering");
        game.Walk("BusinessesToggle");
        var list = game.Find("Panels")!.GetInParents<ScrollView>()!;
        list.NormalizedPosition = Vector2.Zero;
        game.Walk("ClickerToggle", "BusinessesToggle");
        Assert.True(list.NormalizedPosition.Y > 0.99f);
    }

    [Fact]
    public void Businesses_are_listed_as_they_were_bought()
    {
        using var game = Rich(1_000_000);
        foreach (var (type, name) in new[] { ("small_textile", "Loom"), ("car_hire", "Wheels"), ("textile", "Mill") }) game.BuyBusiness(type, name);
        game.Restart();
        game.Play();
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(new(50, game.Businesses<IBusiness>()[1], false));
        game.BuyBusiness("small_catering", "Bar");
        Assert.Equal(["Loom", "Mill", "Bar"], game.Get<BusinessesView>().GetPanelsTransform().Children.Where(card => card.ActiveSelf)
            .Select(card => card.GetInChildren<Text>()!.Content));
    }

    [Fact]
    public void After_a_purchase_the_list_shows_the_new_business()
    {
        using var game = Rich(1_000_000);
        game.Get<BusinessesController>().IncreaseCapacity(10);
        for (var i = 0; i < 8; i++) game.BuyBusiness("textile", $"Mill {i}");
        game.Walk("BusinessesToggle", "Create", "Catering", "small_catering", "Buy");
        game.Pass(1);
        var card = game.Find(game.Businesses<Catering>()[0].GetDisplayName())!;
        Assert.False(GameDriver.IsCutOff(card, card.ToWorld(card.Rect.Center)));
    }

    [Fact]
    public void A_raid_stops_the_money_from_its_moment_until_the_fine_is_paid()
    {
        using var game = Rich(5000);
        game.BuyBusiness("small_textile");
        var businesses = game.Get<BusinessesController>();
        game.Pass(1);
        var changes = 0;
        businesses.RaidLock.OnChangeReady += () => changes++;
        game.Raid(businesses, Hour, 1001);
        game.Walk("BusinessesToggle");
        Assert.Equal((false, 1), (businesses.RaidLock.IsReadyToLock, changes));
        Assert.True(game.Shows("Pay $ 10,01"));
        Assert.True(game.Shows($"+\u00A0{Money.Format(s_workshop[0].Profit)}"));

        var before = game.Money();
        game.Away(3 * Hour);
        var paid = game.Money() - before;
        Assert.InRange(paid, s_workshop[0].Profit - s_workshop[0].Profit / 240, s_workshop[0].Profit + s_workshop[0].Profit / 240);
        game.Pass(16);
        Assert.Equal(paid, game.Money() - before);
        Assert.True(game.Shows("+\u00A0$ 0,00"));

        businesses.RaidLock.Unlock();
        game.Pass(16);
        Assert.True(game.Money() - before > paid);
        Assert.Equal(2, changes);
        Assert.True(game.Shows($"+\u00A0{Money.Format(s_workshop[0].Profit)}"));
    }

    [Fact]
    public void Finished_work_is_told_while_the_player_looks()
    {
        using var game = Rich(20_000_000);
        game.BuyBusiness("film_studio");
        game.BuyBusiness("jewelry_house");
        var (studio, house) = (Assert.Single(game.Businesses<Cinema>()), Assert.Single(game.Businesses<Jewelry>()));
        foreach (var gem in house.Dto.Projects[0].Resources.Keys) house.Data.AddResource(gem, 300);
        game.Walk("BusinessesToggle");
        EventManagerWithContextClean.Trigger<TryStartJewelryProjectSignal, StartJewelryProjectInfo>(new(house, house.Dto.Projects[0]));
        studio.StartFilm();
        game.Pass(3);
        Assert.False(game.Shows("+\u00A0$ 15 500,00"));
        (house.Projects[0].EndDate, studio.Data.Projects[0].EndDate) = (TimeMaster.UnixNow + 2, TimeMaster.UnixNow + 2);
        game.Pass(4);
        Assert.True(game.Shows("+\u00A0$ 15 500,00") && game.Shows(Money.Format(studio.GetProjectedIncome())));
    }

    /// <summary>Records that a later game could have saved count again as soon as the game knows them.</summary>
    [Theory]
    [InlineData("TextileData", "GlassworksData", 1)]
    [InlineData("small_textile", "glass_blower", 1)]
    public void What_this_game_does_not_know_waits_in_the_saved_game(string known, string unknown, int businessesLeft)
    {
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        void Rename(string from, string to)
        {
            var newest = new DirectoryInfo(Path.Combine(folder, "Data")).GetFiles("Data*.json").MaxBy(file => file.LastWriteTimeUtc)!.FullName;
            var text = File.ReadAllText(newest);
            Assert.Contains(from, text, StringComparison.Ordinal);
            File.WriteAllText(newest, text.Replace(from, to, StringComparison.Ordinal));
        }
        try
        {
            using (var game = new GameDriver(folder))
            {
                game.Play();
                game.Get<SoftCurrencyController>().Add(10_000_00);
                game.BuyBusiness("small_textile", "Twin Loom");
                game.BuyBusiness("small_catering", "Blue Cup");
                game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
                EventManagerWithContextClean.Trigger<BusinessBoostClickSignal, IBusiness>(game.Businesses<Textile>()[0]);
            }
            Rename(known, unknown);
            using (var game = new GameDriver(folder))
            {
                game.Play();
                Assert.Equal(businessesLeft, game.Get<BusinessesController>().Count);
                Assert.Equal(s_coffeeBar[0].Profit + (businessesLeft - 1) * s_workshop[0].Profit, game.Get<BusinessesController>().GetIncomePerHour());
                Assert.True(game.Money() >= 6_500_00);
                Assert.NotEmpty(game.Errors);
            }
            Rename(unknown, known);
            using (var game = new GameDriver(folder))
            {
                game.Play();
                Assert.Equal(
                    (2, s_coffeeBar[0].Profit + 2 * s_workshop[0].Profit),
                    (game.Get<BusinessesController>().Count, game.Get<BusinessesController>().GetIncomePerHour()));
                Assert.Empty(game.Errors);
            }
        }
        finally { Directory.Delete(folder, true); }
    }

    [Fact]
    public void Boosts_count_by_their_ends()
    {
        var now = 100_000L;
        BusinessBoostController With(params (long End, int Percent)[] boosts)
        {
            var list = new BusinessBoostController([]);
            for (var i = 0; i < boosts.Length; i++)
            {
                IBusinessBoost boost = i == 0 ? new BusinessBoost() : new BusinessTotalBoost();
                (boost.EndDate, boost.Percent) = boosts[i];
                Assert.True(list.AddBoost(boost, 0));
            }
            return list;
        }

        Assert.Equal(3000, With((now, 100), (now + 1, 50)).GetIncome(1000, now));
        Assert.Equal(0, With((now, 100), (now, 50)).GetIncome(-1000, now));
        Assert.Equal(10_800, With((now - Hour, 100)).GetOfflineIncome(3600, now - 2 * Hour, now));
        Assert.Equal(7_200, With((now - 3 * Hour, 100)).GetOfflineIncome(3600, now - 2 * Hour, now));
        Assert.Equal(0, With().GetOfflineIncome(100, now - 35, now));
    }
}
