using System.Text;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;
using App.Core.Currency;
using App.Core.Items;
using App.Core.Offers;
using App.Core.SkipIt;
using App.Core.Windows;
using Common.Advertisement.Signals;
using Common.Data;
using Common.EventManager;
using Common.Platform;
using Common.Purchaser;
using Common.Serialization.Json;
using Common.ZemtarLiveOps.OfferSystem;
using Core.Scene;
using Driver;
using Engine;
using Newtonsoft.Json;
using OrvexPlugins.Localization;
using ResourceManager;
using TemplateEvents;
using Xunit;

namespace Game.Tests;

public class OfferTests : IDisposable
{
    private const double Hour = 3600;

    private readonly GameDriver m_game = new();

    public OfferTests() => m_game.Play();
    public void Dispose() => m_game.Dispose();

    private Offer Offer(string key) => m_game.Offer(key);
    private string[] Shown => [.. m_game.Get<OfferSystemController>().Offers.Where(offer => offer.IsShown).Select(offer => offer.Key)];

    private void Comes(string offer, double seconds = 5)
    {
        m_game.Bring(offer);
        m_game.Pass(seconds);
    }

    private DateTimeOffset EndOf(string key) => new(((IDurationOfferData)Offer(key).Data).OfferEndDate, TimeSpan.Zero);
    private bool HasWindow(string key) => m_game.Get<IWindowsManager>().HasWindowInStack(key);

    private void Return(double secondsAway = 0)
    {
        m_game.Restart(secondsAway);
        m_game.Play();
        m_game.Pass(3);
    }

    [Trait("Long", "play")]
    [Fact]
    public void Special_offers_take_turns_and_one_that_was_taken_never_comes_back()
    {
        Comes("simplicity_offer");
        Assert.Equal(["simplicity_offer"], Shown);
        Assert.True(HasWindow("SimplicityOfferPopup"));
        Assert.True(m_game.Shows("Ends in 23h 59m"));
        Assert.False(Ship.IsHidden);
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.False(m_game.Shows("Paper Boat"));

        // Over while he was away: the pause, and then the next one.
        Return(24.1 * Hour);
        Assert.Empty(Shown);
        Assert.True(Ship.IsHidden);
        Return(8 * Hour);
        Assert.Equal(["triumph_offer"], Shown);
        m_game.Tap("Buy");
        m_game.Pass(3);
        Assert.Equal(OfferStatus.Bought, Offer("triumph_offer").Data.Status);
        Assert.Equal(5, m_game.Get<SkipItCurrencyController>().Value);
        Assert.True(m_game.Get<CollectionsController>().GetItemConfig("watches", "victory_hour").Object!.Data is { IsPurchased: true, IsHidden: false });

        HashSet<string> seen = [];
        for (var day = 0; day < 40; day++)
        {
            Return(12 * Hour);
            Assert.True(Shown.Length <= 1);
            seen.UnionWith(Shown);
        }
        Assert.Equal(11, seen.Count);
        Assert.DoesNotContain("triumph_offer", seen);
        Assert.Equal(5, m_game.Get<SkipItCurrencyController>().Value);
    }

    private ItemData Ship => m_game.Get<TransportController>().GetItemConfig("ships", "paper_boat").Object!.Data;

    [Fact]
    public void What_an_offer_brought_keeps_its_look_and_outlives_a_new_beginning()
    {
        m_game.Get<SoftCurrencyController>().Add(10_000_000_00);
        while (!Offer("simplicity_offer").IsActive) m_game.Get<ClickerController>().Upgrade();
        m_game.Pass(3);
        m_game.Walk("Buy");
        // The choice of three had to wait.
        m_game.Pass(2);
        Assert.True(HasWindow("ChoiceOfThreePopup"));
        foreach (var again in new Action[] { () => { }, () => Return(), StartOver })
        {
            again();
            var ship = m_game.Get<TransportController>().GetItemConfig("ships", "paper_boat").Object!;
            Assert.True(ship.Data is { IsPurchased: true, IsHidden: false });
            Assert.Equal((AssetCatalog.Picture("background_items_offer_ship"), true), (ship.Background, ship.PanelSprite != null));
            Assert.Equal(OfferStatus.Bought, Offer("simplicity_offer").Data.Status);
        }
        Comes("simplicity_offer");
        Assert.DoesNotContain("simplicity_offer", Shown);
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void More_room_stays_his_after_restarts_and_a_new_beginning()
    {
        var before = m_game.Get<BusinessesController>().Capacity;
        Comes("increase_by_10");
        m_game.Walk("ShopButton", "ExpansionBanner/Row/Buy");
        Return();
        Return();
        Assert.Equal(before + 4, m_game.Get<BusinessesController>().Capacity);
        StartOver();
        Assert.Equal(before + 4, m_game.Get<BusinessesController>().Capacity);
    }

    private void StartOver()
    {
        var isReset = false;
        m_game.Get<SceneController>().LoadSceneWithDelay(SceneNames.Core, () =>
        {
            m_game.Get<MainDataManager>().ResetAllData();
            isReset = true;
        });
        m_game.Until(() => isReset);
        m_game.Pass(5);
        Return();
    }

    [Fact]
    public void More_room_is_offered_among_the_businesses_when_hardly_any_place_is_free()
    {
        Comes("increase_by_10");
        m_game.Walk("BusinessesToggle");
        m_game.Pass(3);
        Assert.False(HasWindow("ExpansionWindow"));
        m_game.Get<SoftCurrencyController>().Add(10_000_000_00);
        while (m_game.Get<BusinessesController>() is var businesses && businesses.Capacity - businesses.Count > 2) m_game.BuyBusiness("small_textile");
        m_game.Tap("BusinessesToggle");
        Assert.True(m_game.Until(() => HasWindow("ExpansionWindow")));
        m_game.Pass(0.3);
        // Where it is taken he was about to open a business.
        m_game.Tap(m_game.Find("ExpansionWindow")!.Find("Frame/Buy")!);
        m_game.Pass(1);
        Assert.True(HasWindow("ExpansionWindow"));
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(60);
        Assert.False(HasWindow("ExpansionWindow"));
        m_game.Walk("Create");
        m_game.Away(24 * Hour);
        m_game.Pass(2);
        // It waits until nothing lies over the businesses.
        Assert.False(HasWindow("ExpansionWindow"));
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(2);
        Assert.True(HasWindow("ExpansionWindow"));
    }

    [Fact]
    public void Who_has_no_place_left_reads_what_helps()
    {
        m_game.Get<SoftCurrencyController>().Add(10_000_000_00);
        while (!m_game.Get<BusinessesController>().IsMaxCount) m_game.BuyBusiness("small_textile");
        m_game.Walk("BusinessesToggle");
        Reads("merge/places_to_come");
        Comes("offer_three_s");
        Reads("merge/more_places");
        TakeAndFill("offer_three_b");
        Reads("merge/places_to_come");
        Comes("increase_by_10");
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Reads("merge/more_places");
        TakeAndFill("increase_by_10");
        Reads("merge/make_room");

        void Reads(string remedy)
        {
            m_game.Walk("Create");
            Assert.True(m_game.Shows(TranslationManager.TranslateRaw(remedy, "merging")));
            m_game.Press(Engine.Key.Escape);
            m_game.Pass(1);
        }

        void TakeAndFill(string offer)
        {
            Offer(offer).Buy();
            m_game.Pass(5);
            while (!m_game.Get<BusinessesController>().IsMaxCount) m_game.BuyBusiness("small_textile");
        }
    }

    [Fact]
    public void What_was_taken_of_the_choice_stays_his_after_a_new_beginning()
    {
        var before = m_game.Get<BusinessesController>().Capacity;
        Comes("offer_three_s");
        Offer("offer_three_s").Buy();
        m_game.Pass(1);
        m_game.Walk("Buy all");
        StartOver();
        Assert.Equal(before + 2, m_game.Get<BusinessesController>().Capacity);
        Assert.True(m_game.Get<TransportController>().GetItemConfig("cars", "pocket_rocket").Object!.Data.IsPurchased);
        Assert.Equal(15, m_game.Get<SkipItCurrencyController>().Value);
        Comes("offer_three_s");
        Assert.Empty(Shown);
        Return();
        Assert.Equal(before + 2, m_game.Get<BusinessesController>().Capacity);
    }

    [Fact]
    public void Offers_of_a_game_from_before_go_on()
    {
        using var game = new GameDriver();
        var now = game.Host.UtcNow.ToUnixTimeSeconds();
        new JsonFileSerializer().Save(new ObjectRepositoriesContainer
        {
            ObjectRepositories = [new("OffersData", $$$"""
                {"m_Triggers":["{{{m_game.TriggerOf("triumph_offer")}}}","simplicity_offer_bought"],"m_PriorityOffer":2,"m_PriorityStart":{{{now - 3600}}},"m_BeingBought":"","m_Offers":{
                    "simplicity_offer":{"m_Status":4},"triumph_offer":{"m_Status":1,"m_EndDate":{{{now + 82800}}},"m_CooldownEnd":{{{now + 3600}}} } } }
                """)],
        }, Path.Combine(game.Folder, "Data", "Data60.json"));
        game.Play();
        game.Pass(3);
        Assert.Equal((OfferStatus.Bought, OfferStatus.Active), (game.Get<SimplicityOfferData>().Status, game.Get<TriumphOfferData>().Status));
        Assert.Equal(OfferTime.Of(now + 82800), game.Get<TriumphOfferData>().OfferEndDate);
        Assert.False(game.Get<IWindowsManager>().HasWindowInStack("TriumphOfferPopup"));
        game.Restart();
        Assert.Null(game.Saved("OffersData")!["m_Offers"]);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_choice_can_be_taken_one_by_one_or_what_is_left_at_once()
    {
        Comes("offer_three_s");
        Assert.Equal(["offer_three_s", "offer_three_m", "offer_three_b", "offer_three_trio"], Shown);
        var second = Height("offer_three_m");
        Offer("offer_three_s").Buy();
        m_game.Pass(0.5);
        Assert.True(m_game.Shows("Pocket Rocket") && m_game.Shows("Firefly"));
        m_game.Pass(4.5);
        Assert.False(m_game.Shows("Pocket Rocket"));
        // What is left does not move under the finger.
        Assert.Equal(second, Height("offer_three_m"));
        Assert.Equal(["offer_three_m", "offer_three_b", "offer_three_duo_m_b"], Shown);
        m_game.Walk("Buy all");
        Assert.Empty(Shown);
        Assert.Equal(15, m_game.Get<SkipItCurrencyController>().Value);
        Return(100 * Hour);
        Assert.Empty(Shown);

        float Height(string offer) => m_game.Find(offer)!.WorldCorners()[0].Y;
    }

    /// <summary>He was about to tap something else, wherever it lay.</summary>
    [Fact]
    public void Nobody_takes_an_offer_that_he_cannot_have_seen_yet()
    {
        Comes("offer_three_s", seconds: 0);
        Assert.True(m_game.Until(() => HasWindow("ChoiceOfThreePopup")));
        m_game.Pass(0.3);
        var all = m_game.Find("Buy all")!;
        m_game.Tap(all);
        m_game.Pass(0.7);
        Assert.Equal(4, Shown.Length);
        m_game.Tap(all);
        m_game.Pass(1);
        Assert.Empty(Shown);
    }

    [Fact]
    public void Whoever_taps_his_way_to_the_income_screen_takes_no_offer_by_the_way()
    {
        m_game.Walk("BusinessesToggle");
        Comes("offer_three_s");
        var tab = m_game.Find("ClickerToggle")!;
        m_game.Tap(tab);
        Assert.True(m_game.Until(() => HasWindow("ChoiceOfThreePopup")));
        m_game.Pass(1);
        m_game.Tap(tab);
        m_game.Pass(1);
        Assert.Equal(4, Shown.Length);
    }

    [Theory]
    [InlineData(2, "$5.98")]
    [InlineData(7, null)]
    public void What_a_choice_costs_one_by_one_stands_beside_the_price_of_all_when_it_is_more(double priceOfAll, string? before)
    {
        using var game = new GameDriver();
        var store = new FakeStore();
        PlatformServices.Current.Store = store;
        game.Play();
        (store["quorvi.offer_three_s"].Price, store["quorvi.offer_three_m"].Price, store["quorvi.offer_three_b"].Price) = (0.99m, 1.99m, 3);
        store["quorvi.offer_three_trio"].Price = (decimal)priceOfAll;
        game.Bring("offer_three_s");
        game.Pass(5);
        Assert.True(game.Shows("Take them all"));
        Assert.Equal(before, game.Find("Original price")?.Get<Text>()!.Content);
    }

    [Fact]
    public void Without_a_store_an_offer_shows_its_own_price()
    {
        using var content = new ChangedContent(("OffersConfig.json", """
            {"offers":[{"offer_id":"offer_three_s","is_enabled":true,"inapp":{"id":15,"type":"Offer"},"cost":2,"duration":60,"rewards":[{"item":"SkipIt","count":1}]},
                       {"offer_id":"offer_three_trio","is_enabled":true,"inapp":{"id":21,"type":"Offer"},"cost":3,"discount":5,"rewards":[]}]}
            """));
        using var game = new GameDriver(content: content.Folder);
        PlatformServices.Current.Store = new FakeStore { IsSilent = true };
        Assert.True(game.Until(() => game.Game.IsPlayable, 40));
        game.Pass(5);
        foreach (var price in new[] { "$ 1.99", "$ 2.99", "$ 4.99" }) Assert.True(game.Shows(price), price);
    }

    [Fact]
    public void The_first_offer_follows_the_last_also_when_the_pause_passed_unseen()
    {
        Comes(m_game.Get<OfferSystemController>().Offers.MaxBy(offer => offer.GetPriority())!.Key);
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        m_game.Away(33 * Hour);
        m_game.Pass(5);
        Assert.True(m_game.Shows("Paper Boat"));
    }

    [Fact]
    public void The_only_one_left_has_its_whole_day_again_after_the_pause()
    {
        foreach (var offer in m_game.Get<OfferSystemController>().Offers.Where(offer => offer.Dto.Priority > 1)) offer.Data.Status = OfferStatus.Bought;
        Return();
        Comes("simplicity_offer");
        m_game.Away(25 * Hour);
        m_game.Pass(5);
        Assert.True(m_game.Shows("Paper Boat"));
        Assert.InRange((EndOf("simplicity_offer") - m_game.Host.UtcNow).TotalHours, 23.1, 23.2);
    }

    [Theory]
    [InlineData("simplicity_offer", "SimplicityOfferPopup")]
    [InlineData("offer_three_s", "ChoiceOfThreePopup")]
    public void A_popup_that_found_no_moment_comes_after_the_restart(string offer, string popup)
    {
        m_game.Walk("BusinessesToggle");
        Comes(offer);
        Assert.False(m_game.Get<IWindowsManager>().HasWindowInStack(popup));
        Return();
        m_game.Pass(5);
        Assert.True(m_game.Get<IWindowsManager>().HasWindowInStack(popup));
    }

    [Theory]
    [InlineData("simplicity_offer", "SimplicityOfferPopup", "ships", "paper_boat")]
    [InlineData("offer_three_s", "ChoiceOfThreePopup", "cars", "pocket_rocket")]
    public void Whoever_has_found_an_offer_among_the_things_is_not_shown_it_again(string offer, string popup, string group, string thing)
    {
        bool IsOpen() => m_game.Get<IWindowsManager>().HasWindowInStack(popup);
        m_game.Tap("BusinessesToggle");
        Comes(offer);
        m_game.Get<TransportController>().OpenItemsWindow(group);
        m_game.Pass(1);
        m_game.Tap(thing);
        m_game.Pass(1);
        Assert.True(IsOpen());
        for (var i = 0; i < 2; i++)
        {
            m_game.Press(Engine.Key.Escape);
            m_game.Pass(1);
        }
        m_game.Tap("ClickerToggle");
        m_game.Pass(5);
        Assert.False(IsOpen());
    }

    [Fact]
    public void Who_says_no_is_left_alone_and_still_finds_the_offer_in_the_shop_and_among_the_ships()
    {
        bool IsOpen() => m_game.Get<IWindowsManager>().HasWindowInStack("SimplicityOfferPopup");
        Comes("simplicity_offer");
        Assert.True(IsOpen());
        m_game.Press(Engine.Key.Escape);
        Return();
        m_game.Pass(60);
        Assert.False(IsOpen());
        m_game.Walk("ShopButton");
        Assert.True(m_game.Shows("Simplicity"));
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        m_game.Get<TransportController>().OpenItemsWindow("ships");
        m_game.Pass(1);
        m_game.Walk("paper_boat");
        Assert.True(IsOpen());
    }

    [Fact]
    public void A_thing_whose_offer_ends_leaves_the_list_that_is_open()
    {
        Comes("simplicity_offer");
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        m_game.Get<TransportController>().OpenItemsWindow("ships");
        m_game.Pass(1);
        Assert.NotNull(m_game.Find("paper_boat"));
        m_game.Away(25 * Hour);
        m_game.Pass(2);
        Assert.Null(m_game.Find("paper_boat"));
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void What_is_no_longer_offered_still_belongs_to_whoever_paid_for_it()
    {
        using var content = new ChangedContent(("OffersConfig.json", """
            {"offers":[{"offer_id":"increase_by_10","inapp":{"id":2,"type":"Offer"},"rewards":[{"item":"expansion","count":10}]},
                       {"offer_id":"offer_three_b","inapp":{"id":17,"type":"Offer"},"rewards":[{"item":"SkipIt","count":3}]}]}
            """));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        var before = game.Get<BusinessesController>().Capacity;
        game.Game.Preferences.SetString("store_receipt_quorvi.increase_by_10", "2026-12-24");
        game.Game.Preferences.Save();
        game.Restart();
        game.Play();
        Assert.Equal(before + 10, game.Get<BusinessesController>().Capacity);
        Assert.True(game.Get<OfferSystemController>().TryGrant(new InappKey(17, "Offer")));
        Assert.Equal(3, game.Get<SkipItCurrencyController>().Value);
    }

    [Fact]
    public void Whoever_closed_the_game_while_he_paid_gets_all_of_it_once()
    {
        Comes("perfection_offer");
        Offer("perfection_offer").Buy();
        m_game.Game.Preferences.SetString("store_receipt_quorvi.perfection_offer", "2026-12-24");
        m_game.Game.Preferences.Save();
        for (var i = 0; i < 2; i++)
        {
            Return();
            Assert.Equal(5, m_game.Get<SkipItCurrencyController>().Value);
            Assert.True(m_game.Get<TransportController>().GetItemConfig("ships", "golden_ratio").Object!.Data.IsPurchased);
        }
    }

    [Fact]
    public void A_payment_that_outlives_the_screen_brings_the_whole_offer_at_once()
    {
        using var game = new GameDriver();
        var store = new FakeStore();
        PlatformServices.Current.Store = store;
        game.Play();
        game.Bring("perfection_offer");
        game.Pass(1);
        var offers = game.Get<OfferSystemController>();
        offers.Offers.Single(offer => offer.IsShown).Buy();
        game.Get<SceneController>().LoadSceneWithDelay(SceneNames.Core);
        Assert.True(game.Until(() => !offers.Alive() && game.Get<OfferSystemController>().Offers.Any(offer => offer.IsShown)));
        store["quorvi.perfection_offer"].HasReceipt = true;
        store.Sell("quorvi.perfection_offer");
        Assert.Equal(5, game.Get<SkipItCurrencyController>().Value);
        Assert.DoesNotContain(game.Get<OfferSystemController>().Offers, offer => offer.IsShown);
    }

    [Fact]
    public void Another_offer_that_he_wants_meanwhile_takes_nothing_from_the_one_that_is_paid()
    {
        using var game = new GameDriver();
        var store = new FakeStore();
        PlatformServices.Current.Store = store;
        game.Play();
        foreach (var offer in new[] { "perfection_offer", "increase_by_10" }) game.Bring(offer);
        game.Pass(1);
        void Buy(string key) => game.Offer(key).Buy();
        Buy("perfection_offer");
        Buy("increase_by_10");
        Assert.Equal(["quorvi.perfection_offer"], store.Asked);

        // The payment takes longer than the game runs.
        game.Restart();
        PlatformServices.Current.Store = store = new FakeStore();
        game.Play();
        Buy("increase_by_10");
        store["quorvi.perfection_offer"].HasReceipt = true;
        store.Sell("quorvi.perfection_offer");
        Assert.Equal(5, game.Get<SkipItCurrencyController>().Value);
    }

    [Theory]
    [InlineData("offer_three_s", 3)]
    [InlineData("offer_three_trio", 5.6)]
    public void The_more_an_offer_brings_the_longer_it_can_be_read(string offer, double seconds)
    {
        Comes("offer_three_s");
        Offer(offer).Buy();
        Assert.True(m_game.Until(() => m_game.Find("What came") != null, 3));
        m_game.Pass(seconds - 0.1);
        Assert.NotNull(m_game.Find("What came"));
        m_game.Pass(0.6);
        Assert.Null(m_game.Find("What came"));
    }

    [Fact]
    public void What_the_next_offer_brings_takes_the_place_of_the_last()
    {
        Comes("offer_three_s");
        Offer("offer_three_s").Buy();
        m_game.Pass(1);
        var first = m_game.Find("What came")!;
        Offer("offer_three_m").Buy();
        Assert.True(m_game.Until(() => m_game.Find("What came") is { } next && next != first, 1));
        Assert.False(first.Alive());
    }

    [Fact]
    public void What_the_store_delivers_twice_is_there_once()
    {
        var before = m_game.Get<BusinessesController>().Capacity;
        for (var i = 0; i < 2; i++) Assert.True(m_game.Get<OfferSystemController>().TryGrant(new InappKey(17, "Offer")));
        Assert.Equal((before + 2, 10), (m_game.Get<BusinessesController>().Capacity, m_game.Get<SkipItCurrencyController>().Value));
    }

    [Fact]
    public void Developers_restore_only_what_the_store_sells() =>
        Assert.Equal([true, false, false], new[] { "increase_by_10", "referral_offer", "" }.Select(m_game.Get<OfferSystemController>().ForceRestore));

    [Fact]
    public void A_choice_that_ends_while_nobody_plays_leaves_nothing_behind()
    {
        Comes("offer_three_s");
        m_game.Away(24 * Hour);
        Offer("offer_three_s").Buy();
        m_game.Pass(3);
        Return(30 * Hour);
        Assert.Empty(Shown);
    }

    [Theory]
    [InlineData(31, 3)]
    [InlineData(5, 0)]
    public void An_event_brings_the_choice_back_to_whoever_let_it_pass(int level, int offers)
    {
        Comes("offer_three_s");
        m_game.Get<ClickerData>().Level = level;
        m_game.Away(50 * Hour);
        m_game.Pass(1);
        Assert.DoesNotContain(Shown, offer => offer.StartsWith("offer_three"));
        m_game.Restart();
        var start = m_game.Host.UtcNow.ToUnixTimeSeconds();
        WebAccess.Current.Embedded = new EventServer(start, 5 * Hour);
        m_game.Play();
        m_game.Pass(2);
        Assert.Equal(offers, Shown.Count(offer => offer.StartsWith("offer_three")));
        if (offers > 0) Assert.Equal(start + 5 * 3600, EndOf("offer_three_s").ToUnixTimeSeconds());
    }

    [Fact]
    public void Without_a_level_and_a_duration_the_choice_is_for_everybody_as_long_as_its_event()
    {
        using var content = new ChangedContent(("ChoiceOfThreeOfferConfig.json", "{}"), ("OffersConfig.json", """
            {"offers":[{"offer_id":"offer_three_s","is_enabled":true,"inapp":{"id":15,"type":"Offer"},"rewards":[{"item":"SkipIt","count":1}],
                        "triggers":{"key":"first_time_choice_offer_trigger"}}]}
            """));
        using var game = new GameDriver(content: content.Folder);
        WebAccess.Current.Embedded = new EventServer(game.Host.UtcNow.ToUnixTimeSeconds(), 5 * Hour);
        game.Play();
        var offer = game.Get<OfferSystemController>().Offers.Single();
        game.Pass(2);
        Assert.True(offer.IsShown);
        game.Away(5 * Hour);
        game.Pass(2);
        Assert.False(offer.IsShown);
    }

    [Fact]
    public void An_offer_whose_rule_did_not_hold_for_a_while_has_no_more_time_than_before()
    {
        Comes("offer_three_s");
        var end = EndOf("offer_three_s");
        m_game.Away(Hour);
        EventManagerWithContextClean.Trigger<RemoveOfferTriggerSignal, string>(m_game.TriggerOf("offer_three_s"));
        Assert.Empty(Shown);
        Comes("offer_three_s");
        Assert.True(Offer("offer_three_s") is { IsShown: true } && EndOf("offer_three_s") == end);
    }

    private sealed class EventServer(long start, double seconds) : IWebTransport
    {
        private readonly EmbeddedServices m_others = new();

        public Task<WebAnswer> Send(WebRequest request, CancellationToken stop) => !request.Url.EndsWith("/calendar") ? m_others.Send(request, stop)
            : Task.FromResult(new WebAnswer(200,
                Encoding.UTF8.GetBytes($$"""{"status":"0","data":[{"event_key":"ChoiceOfThreeEvent","start_time":{{start}},"end_time":{{start + seconds}}}]}""")));
    }

    [Theory]
    [InlineData("null")]
    [InlineData("""{"offer_id":"a","is_enabled":true,"inapp":{"id":3},"priority":1,"duration":9}""")]
    [InlineData("""{"offer_id":"a","is_enabled":true,"inapp":{"id":3},"priority":1,"duration":9,"rewards":[null]}""")]
    [InlineData("""{"offer_id":"a","is_enabled":true,"inapp":{"id":3},"priority":1,"duration":9,"rewards":[{"item":null}]}""")]
    [InlineData("""{"offer_id":"a","is_enabled":true,"inapp":{"id":3},"priority":1,"duration":9,"rewards":[{"item":"unknown","info":"ships"}]}""")]
    [InlineData("""{"offer_id":"a","is_enabled":true,"inapp":{"id":999},"priority":1,"duration":9,"rewards":[]}""")]
    [InlineData("""{"offer_id":"a","is_enabled":true,"inapp":{"id":3},"priority":1,"duration":9,"rewards":[],"triggers":{"key":"and","operands":[null]}}""")]
    public void A_broken_entry_takes_nothing_from_the_others(string entry)
    {
        using var content =
            new ChangedContent(
                ("OffersConfig.json", $$"""{"offers":[{{entry}},{"offer_id":"increase_by_10","is_enabled":true,"inapp":{"id":2,"type":"Offer"},"rewards":[{"item":"expansion","count":10}]}]}"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Pass(3);
        Assert.True(game.Get<OfferSystemController>().Offers.Single(offer => offer.Key == "increase_by_10").IsShown);
    }

    [Fact]
    public void Only_special_offers_take_turns_and_what_has_no_end_never_ends()
    {
        using var content = new ChangedContent(("OffersConfig.json", """
            {"offers":[{"offer_id":"increase_by_10","is_enabled":true,"inapp":{"id":2,"type":"Offer"},"priority":1,"duration":9,"rewards":[{"item":"expansion","count":10}]},
                       {"offer_id":"grace_offer","is_enabled":true,"inapp":{"id":13,"type":"Offer"},"duration":60,"rewards":[{"item":"SkipIt","count":1}]}]}
            """));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        string[] Shown() => [.. game.Get<OfferSystemController>().Offers.Where(offer => offer.IsShown).Select(offer => offer.Key)];
        game.Pass(15);
        Assert.Equal(["increase_by_10", "grace_offer"], Shown());
        game.Restart(100);
        game.Play();
        game.Pass(2);
        Assert.Contains("increase_by_10", Shown());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void After_interruptions_the_player_may_buy_his_peace_but_is_not_asked_each_time()
    {
        using var content = new ChangedContent(
            ("OffersConfig.json", """{"offers":[{"offer_id":"noads","is_enabled":true,"inapp":{"id":1,"type":"Offer"},"rewards":[{"item":"NoAds"}]}]}"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        bool IsAsked()
        {
            EventManagerWithContextClean.Trigger<InterstitialShowSignal>();
            game.Pass(1);
            var isAsked = game.Shows("No more breaks");
            game.Press(Engine.Key.Escape);
            game.Pass(1);
            return isAsked;
        }
        Assert.False(IsAsked());
        game.Pass(601);
        Assert.Equal([true, false], [IsAsked(), IsAsked()]);
        game.Pass(1201);
        Assert.True(IsAsked());
    }

    [Theory]
    [InlineData("""{"key":"a"}""", true)]
    [InlineData("""{"key":"and","operands":[{"key":"a"},{"key":"b"}]}""", false)]
    [InlineData("""{"key":"or","operands":[{"key":"b"},{"key":"a"}]}""", true)]
    [InlineData("""{"key":"not","operands":[{"key":"b"}]}""", true)]
    [InlineData("""{"key":"a","operands":[]}""", false)]
    [InlineData("""{"key":"and","operands":[]}""", false)]
    public void Rules_decide_by_what_has_happened(string rule, bool holds) =>
        Assert.Equal(holds, new TriggersChecker(new TriggerController(new OfferDataController(["a"]), m_game.Get<IEventManager>())).CheckOperands(JsonConvert.DeserializeObject<OperandDto>(rule)));

    [Fact]
    public void Without_any_duration_nobody_has_a_turn_instead_of_one_after_the_other()
    {
        var dto = JsonConvert.DeserializeObject<OfferDto>("""{"offer_id":"a","priority":1}""")!;
        var (data, offer) = (new OffersData { PriorityOffer = 1 }, new Offer(dto, new GraceOfferData(), null!, _ => { }));
        new MainOfferPriorityService(data, [offer]).SetNextOffer(offer, OfferTime.Now);
        Assert.Equal(-1, data.PriorityOffer);
    }
}
