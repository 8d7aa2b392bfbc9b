using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public class MergeTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public MergeTests() => m_game.Play();
    public void Dispose() => m_game.Dispose();

    private BusinessesController Businesses => m_game.Get<BusinessesController>();
    private StagedBusiness Staged => Assert.Single(Businesses.GetBusinesses<StagedBusiness>(_ => true));

    [Fact]
    public void A_merger_takes_exactly_what_its_window_showed_and_only_after_it_was_paid()
    {
        m_game.Get<SoftCurrencyController>().Add(5_000_000_000_00);
        foreach (var name in new[] { "Old Table", "Best Table" }) m_game.BuyBusiness("big_catering", name);
        m_game.BuyBusiness("small_textile", "Silk");
        m_game.BuyBusiness("textile", "Loom");
        m_game.BuyBusiness("shipping_line", "Anchors");
        foreach (var business in Businesses.GetBusinesses<LevelledBusiness>(_ => true))
            business.Data.Level = business.GetDisplayName() == "Best Table" ? 29 : 24;
        var ships = Businesses.GetBusinesses<Boating>(_ => true)[0];
        foreach (var model in ships.Models.Except(ships.Vehicles.Select(ship => ship.Model!)))
            EventManagerWithContextClean.Trigger<BoatingBuySignal, BoatBuyInfo>(new(ships, model, 1));

        m_game.Walk("BusinessesToggle", "Create");
        Assert.True(m_game.Shows("$ 21 600 000,00"));
        m_game.Walk("Marketplace/Row/Merge", "Best Table", "Old Table/Choose", "Continue");
        var before = m_game.Money();
        m_game.Pass(20); // the balance changes, and with it what would be the best choice
        Assert.Equal(5, Businesses.Count);
        m_game.Tap("Buy");
        m_game.Tap("Buy"); // an impatient finger
        m_game.Pass(1);

        Assert.Equal(["Best Table", "Loom"],
            Businesses.GetBusinesses<IBusiness>(business => business is not StagedBusiness).Select(business => business.GetDisplayName()));
        Assert.Equal(21_600_000_00, Staged.GetIncome());
        Assert.InRange(before - m_game.Money(), 3_999_000_000_00, 4_000_000_000_00);
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void What_was_in_a_merged_business_is_gone_with_it()
    {
        m_game.Get<SoftCurrencyController>().Add(100_000_000_00);
        m_game.BuyBusiness("jewelry_house");
        var house = Businesses.GetBusinesses<Jewelry>(_ => true)[0];
        house.Data.AddProject(house.Dto.Projects[^1], 0);
        house.Data.AddResource("silver", 7);
        var before = m_game.Money();
        Assert.True(Businesses.CloseBusinessWithoutNotify(house));
        Assert.False(Businesses.CloseBusinessWithoutNotify(house));
        Assert.Equal((0, before), (Businesses.Count, m_game.Money()));
    }

    private void BuyTheParts()
    {
        foreach (var type in new[] { "big_catering", "small_textile", "shipping_line" }) m_game.BuyBusiness(type);
        foreach (var business in Businesses.GetBusinesses<LevelledBusiness>(_ => true)) business.Data.Level = 29;
        var ships = Businesses.GetBusinesses<Boating>(_ => true)[^1];
        foreach (var model in ships.Models.Except(ships.Vehicles.Select(ship => ship.Model!)))
            EventManagerWithContextClean.Trigger<BoatingBuySignal, BoatBuyInfo>(new(ships, model, 1));
    }

    [Fact]
    public void The_mergers_tell_what_wore_out_behind_their_window_and_stay_unfolded_until_it_is_opened_again()
    {
        m_game.Get<SoftCurrencyController>().Add(5_000_000_000_00);
        BuyTheParts();
        m_game.Walk("BusinessesToggle", "Create", "Tiers/Segment 4", "Marketplace/Row/Show conditions", "Marketplace/Row/Merge");
        m_game.Away(60 * 24 * 3600);
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        Assert.False(m_game.Find("Marketplace/Row/Merge")!.Get<Button>()!.Interactable);
        Assert.NotNull(m_game.Find("Marketplace/Conditions"));
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        m_game.Walk("Create", "Tiers/Segment 4");
        Assert.Null(m_game.Find("Marketplace/Conditions"));
    }

    [Fact]
    public void Of_two_shipping_lines_the_one_with_every_type_of_ship_goes_in()
    {
        m_game.Get<SoftCurrencyController>().Add(5_000_000_000_00);
        m_game.BuyBusiness("shipping_line", "Five Pelicans");
        var pelicans = Businesses.GetBusinesses<Boating>(_ => true)[0];
        EventManagerWithContextClean.Trigger<BoatingBuySignal, BoatBuyInfo>(new(pelicans, pelicans.Models[0], 5));
        BuyTheParts();
        m_game.Walk("BusinessesToggle", "Create", "Tiers/Segment 4", "Marketplace/Row/Merge", "Continue", "Buy");
        Assert.Equal("Five Pelicans", Assert.Single(Businesses.GetBusinesses<Boating>(_ => true)).GetDisplayName());
    }

    [Fact]
    public void A_stage_is_sped_up_once_also_the_second_and_ends_while_the_game_is_closed()
    {
        m_game.Get<SoftCurrencyController>().Add(9_000_000_000_00);
        m_game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        m_game.BuyBusiness("marketplace", "Bazaar");
        foreach (var seconds in new[] { 86_400, 108_000 })
        {
            EventManagerWithContextClean.Trigger<StartUpgradeStagedBusinessSignal, StagedBusiness>(Staged);
            for (var i = 0; i < 2; i++) EventManagerWithContextClean.Trigger<BoostUpgradeStagedBusinessSignal, StagedBusiness>(Staged);
            Assert.InRange(Staged.UpgradeSecondsLeft!.Value, seconds / 4 - 1, seconds / 4);
            m_game.Restart(seconds / 4 + 2);
            m_game.Play();
        }
        Assert.Equal((2, 41_760_000_00), (Staged.Stage, (long)Staged.GetIncome()));
        Assert.Equal(7, m_game.Get<SkipItCurrencyController>().Value);
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void A_record_that_names_another_kind_stops_nothing()
    {
        m_game.Get<SoftCurrencyController>().Add(5_000_000_000_00);
        m_game.BuyBusiness("marketplace", "Bazaar");
        m_game.BuyBusiness("small_textile", "Silk");
        m_game.Game.Dispose();
        foreach (var file in Directory.GetFiles(Path.Combine(m_game.Folder, "Data"), "Data*.json"))
            File.WriteAllText(file, File.ReadAllText(file).Replace("\"Marketplace\\\"", "\"Textile\\\"", StringComparison.Ordinal));
        m_game.Restart();
        m_game.Play();
        Assert.Equal("Silk", Assert.Single(Businesses.GetBusinesses<IBusiness>(_ => true)).GetDisplayName());
        Assert.Contains("marketplace", Assert.Single(m_game.Errors));
    }

    [Fact]
    public void The_window_of_a_merged_business_shows_the_balance_of_now()
    {
        m_game.Get<SoftCurrencyController>().Add(5_000_000_000_00);
        m_game.BuyBusiness("marketplace", "Bazaar");
        m_game.Walk("BusinessesToggle", "Bazaar", "CloseButton");
        foreach (var change in new[] { 0, 123_456_78 })
        {
            m_game.Get<SoftCurrencyController>().Add(change);
            m_game.Frame();
            var balance = m_game.Shown.Last(node => node.Name == "Balance").Children[^1].Get<Text>()!;
            Assert.Equal(new SoftCurrencyFormatter().Format(m_game.Money()), balance.Content);
        }
    }

    [Fact]
    public void The_price_that_is_shown_is_the_price_that_is_paid()
    {
        foreach (var merger in m_game.Game.Scenes.FindAll<MergeBusinessController>(includeInactive: true)) Assert.Equal(merger.Type.Price, merger.Price);
    }
}
