using System.Numerics;
using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using App.Core.Items;
using App.Core.RewardSystem;
using Common.EventManager;
using Common.Serialization.Json;
using Driver;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Game.Tests;

public class ItemsTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public ItemsTests() => m_game.Play();
    public void Dispose() => m_game.Dispose();

    private SoftCurrencyController Money => m_game.Get<SoftCurrencyController>();
    private TransportController Vehicles => m_game.Get<TransportController>();
    private CollectionsController Collections => m_game.Get<CollectionsController>();

    private bool IsMarked(string name) => m_game.Shown.Any(node => node.Name == "New" && node.Path.Contains($"/{name}/"));

    [Fact]
    public void A_car_is_bought_once_shown_found_again_and_sold_for_its_price_without_the_tax()
    {
        var bought = new List<string>();
        EventManagerWithContextClean.Listen<CompleteBuyTransportItemSignal, ItemConfig>(this, item => bought.Add(item.ItemName));
        Money.Add(21_500_00 + 7);
        m_game.Walk("ItemsToggle");
        Engine.Sprite? Shown() => m_game.Shown.First(node => node.Name == "cars").Get<Engine.Image>()!.Sprite;
        var placeholder = Shown();
        m_game.Walk("cars", "ridge");
        var buy = m_game.Find("Buy")!;
        m_game.Tap(buy);
        m_game.Tap(buy);
        m_game.Pass(2);
        Assert.Equal(7, Money.Value);
        Assert.Equal(["ridge"], bought);
        // Only what he chooses stands in the scene.
        Assert.Same(placeholder, Shown());

        m_game.Walk("ridge", "Show it");
        Assert.Null(m_game.Find("Show it"));
        m_game.Restart();
        m_game.Play();
        m_game.Walk("ItemsToggle");
        Assert.Same(Vehicles.GetItemConfig("cars", "ridge").Object!.Data.ItemSprite, Shown());

        m_game.Walk("cars", "ridge", "Sell");
        Assert.Equal(7 + 18_275_00, Money.Value);
        Assert.Equal(0, Vehicles.GetOwnedCategoryCount("cars"));
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.Equal(placeholder, Shown());
    }

    [Fact]
    public void Selling_any_thing_of_a_group_takes_down_the_one_that_is_shown()
    {
        foreach (var car in new[] { "ridge", "vesper" }) Vehicles.CollectItem("cars", car);
        m_game.Walk("ItemsToggle", "cars", "vesper", "Show it");
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        m_game.Walk("ridge", "Sell", "vesper");
        Assert.NotNull(m_game.Find("Show it"));
    }

    [Fact]
    public void What_costs_a_cent_more_than_he_has_is_refused_and_told()
    {
        Money.Add(5_900_00 - 1);
        m_game.Walk("ItemsToggle", "cars", "sprout", "Buy");
        Assert.Equal(5_900_00 - 1, Money.Value);
        Assert.True(m_game.Shows("You need $ 0,01 more"));
        Money.Add(1);
        m_game.Frame();
        m_game.Walk("Buy");
        Assert.Equal((0, 1), ((int)Money.Value, Vehicles.GetOwnedCategoryCount("cars")));
    }

    [Fact]
    public void Raccoons_are_paid_in_their_coin_and_given_back_for_all_of_it()
    {
        var coins = m_game.Get<ICryptoCurrencyController>();
        // Money buys none.
        Money.Add(1_000_000_000_00);
        coins.Add(new TransactionCryptoInfo("Scavo", 19), addInUse: false);
        long Held() => coins.GetCryptoInfo("Scavo").Object!.Crypto.Count;
        var raccoons = m_game.Get<NftController>();
        m_game.Walk("ItemsToggle", "CollectionsToggle", "Nft", "raccoon", "baker", "Buy");
        Assert.Equal(19, Held());
        Assert.True(m_game.Shows("20 SCV") && m_game.Shows("You need 1 Scavo more"));
        // The last coins arrive while he looks at it.
        coins.Add(new TransactionCryptoInfo("Scavo", 1), addInUse: false);
        m_game.Walk("Buy");
        Assert.Equal((0, 1), (Held(), raccoons.GetOwnedCategoryCount("raccoon")));
        Assert.Equal(20 * new BigInteger(coins.GetCryptoInfo("Scavo").Object!.Price), raccoons.GetOwnedNftsValue());
        m_game.Walk("baker", "Sell");
        Assert.Equal((20, 0), (Held(), raccoons.GetOwnedCategoryCount("raccoon")));
    }

    [Fact]
    public void A_collection_is_locked_until_he_has_had_the_money_once()
    {
        Collections.OpenItemsWindow("animals");
        m_game.Pass(1);
        // Told once for all padlocks.
        Assert.Single(m_game.Texts, "Opens once you have the money");
        m_game.Tap("goldfish");
        m_game.Pass(1);
        Assert.Null(m_game.Find("Buy"));
        var price = (long)Collections.GetItemConfig("animals", "goldfish").Object!.Data.Price * 100;
        Money.Add(price);
        Money.Spend(price);
        m_game.Restart();
        m_game.Play();
        Collections.OpenItemsWindow("animals");
        m_game.Pass(1);
        m_game.Walk("goldfish");
        Assert.NotNull(m_game.Find("Buy"));
    }

    [Fact]
    public void Locks_are_explained_while_one_is_in_sight()
    {
        Money.Add((long)Collections.GetItemConfig("animals", "white_peacocks").Object!.Data.Price * 100);
        Collections.OpenItemsWindow("animals");
        m_game.Pass(1);
        Assert.False(AreExplained());
        var grid = m_game.Find("Grid")!;
        var place = grid.WorldPosition;
        grid.GetInChildren<Engine.ScrollView>()!.VerticalPosition = 0;
        m_game.Pass(1);
        Assert.Equal((true, place), (AreExplained(), grid.WorldPosition));

        bool AreExplained() => m_game.Shows("Opens once you have the money");
    }

    [Fact]
    public void Every_group_with_something_to_buy_is_marked_until_he_opens_it()
    {
        Money.Add(10_000_000_00);
        m_game.Pass(2);
        m_game.Walk("ItemsToggle");
        Assert.Equal(["planes", "ships", "cars", "bikes"], new[] { "planes", "ships", "cars", "bikes" }.Where(IsMarked));
        m_game.Walk("cars");
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.Equal(["planes", "ships", "bikes"], new[] { "planes", "ships", "cars", "bikes" }.Where(IsMarked));
    }

    [Fact]
    public void A_vehicle_that_an_offer_brought_is_news_until_he_has_looked_at_it()
    {
        Vehicles.CollectItem("ships", "paper_boat");
        m_game.Walk("ItemsToggle");
        Assert.True(IsMarked("ships"));
        m_game.Walk("ships");
        Assert.True(IsMarked("paper_boat"));
        Assert.True(Vehicles.GetNewAlertStatus());
        m_game.Walk("paper_boat");
        Assert.False(Vehicles.GetNewAlertStatus());
    }

    [Fact]
    public void The_screen_always_opens_on_the_vehicles()
    {
        m_game.Walk("ItemsToggle", "CollectionsToggle", "ClickerToggle", "ItemsToggle");
        Assert.True(m_game.Shows("My cars"));
    }

    /// <summary>An old thing can still be shown and sold.</summary>
    [Fact]
    public void What_the_game_no_longer_sells_stays_his()
    {
        m_game.Get<TransportData>().ItemGroups["cars"].Items.Add(new ItemData { ItemName = "old_banger", Price = 700, IsPurchased = true });
        m_game.Restart();
        m_game.Play();
        m_game.Walk("ItemsToggle", "cars", "old_banger");
        Assert.True(m_game.Shows("old_banger"));
        m_game.Walk("Sell");
        Assert.Equal(700 * 85, Money.Value);
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void Who_looked_at_a_thing_goes_on_where_he_was_in_the_list()
    {
        m_game.Walk("ItemsToggle", "cars");
        m_game.Find("Grid")!.GetInChildren<Engine.ScrollView>()!.VerticalPosition = 0;
        m_game.Frame();
        m_game.Walk("regent");
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.NotNull(m_game.Find("regent"));
        Assert.Null(m_game.Find("sprout"));
    }

    [Fact]
    public void A_present_is_there_to_see_and_to_show_but_not_to_sell()
    {
        Vehicles.CollectItem("ships", "dinghy_dot");
        m_game.Get<TransportRewardCollector>().Collect((IReward)new TransportReward("ships", "paper_boat"));
        m_game.Get<CollectionsRewardCollector>().Collect((IReward)new CollectionItemReward("apartments", "roof_garden"));
        Assert.False(Vehicles.CollectItem("ships", "no such ship"));
        m_game.Restart();
        m_game.Play();
        var (boat, garden) = (Vehicles.GetItemConfig("ships", "paper_boat").Object!.Data, Collections.GetItemConfig("apartments", "roof_garden").Object!.Data);
        Assert.All([boat, garden], item => Assert.True(item is { IsPurchased: true, IsHidden: false }));
        Vehicles.OpenItemsWindow("ships");
        m_game.Pass(1);
        m_game.Walk("paper_boat");
        Assert.NotNull(m_game.Find("Show it"));
        Assert.Null(m_game.Find("Sell"));
        Assert.False(m_game.Shows("You get"));
    }

    [Fact]
    public void A_site_opens_on_its_first_picture()
    {
        Money.Add(100_000_000_000_00);
        Collections.OpenItemsWindow("cultural_sites");
        m_game.Pass(1);
        for (var visit = 0; visit < 2; visit++)
        {
            m_game.Walk("opera_house");
            var pages = m_game.Find("Pages")!;
            Assert.Equal(0, pages.AnchoredPosition.X);
            // The pictures change by themselves.
            m_game.Pass(12);
            Assert.NotEqual(0, pages.AnchoredPosition.X);
            m_game.Press(Engine.Key.Escape);
            m_game.Pass(1);
        }
    }

    [Fact]
    public void Where_nothing_is_for_sale_there_is_no_door()
    {
        var vehicles = ShippedContent.Configuration("TransportConfig")!;
        vehicles["item_groups"]!["bikes"]!["items"] = new JArray();
        using var content = new ChangedContent(("TransportConfig.json", vehicles.ToString()), ("NftConfig.json", "{}"));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Walk("ItemsToggle");
        Assert.NotNull(game.Find("My cars"));
        Assert.False(game.Shows("My bikes"));
        game.Walk("CollectionsToggle");
        Assert.Null(game.Find("Nft"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Raccoons_and_robots_are_not_taxed_whatever_the_configuration_says()
    {
        var nft = ShippedContent.Configuration("NftConfig")!;
        nft["item_groups"]!["raccoon"]!["tax_percent"] = 50;
        using var content = new ChangedContent(("NftConfig.json", nft.ToString()));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        Assert.Equal(20, game.Get<NftController>().GetItemConfig("raccoon", "baker").Object!.PriceWithAppliedTax);
    }

    [Fact]
    public void A_price_is_read_from_where_older_files_have_it()
    {
        var json = new RuledJson();
        var saved = json.Write(new ItemData { ItemName = "a", Price = 1_000 });
        Assert.Contains("\"m_BytePrice\"", saved);
        Assert.DoesNotContain("\"m_Price\"", saved);
        foreach (var text in new[] { saved, saved.Replace("m_BytePrice", "m_Price") })
            Assert.Equal(1_000, ((ItemData)json.Read(text, typeof(ItemData))!).Price);
    }

    [Fact]
    public void Money_does_not_buy_what_an_offer_brought_until_just_now()
    {
        Money.Add(1_000_00);
        var (swan, offers) = (Vehicles.GetItemConfig("cars", "black_swan").Object!.Data, 0);
        (swan.OfferType, swan.IsHidden, swan.CustomCallback) = ("Cards", false, () => offers++);
        m_game.Walk("ItemsToggle", "cars", "black_swan");
        Assert.Equal(1, offers);

        (swan.OfferType, swan.IsHidden, swan.CustomCallback) = (null, true, null);
        m_game.Walk("black_swan");
        Assert.Null(m_game.Find("Buy"));
        Assert.Null(m_game.Find("black_swan"));
    }

    [Fact]
    public void A_catalogue_grows_into_the_record_and_takes_nothing_out()
    {
        var data = new TransportData();
        Merge(new ItemDto { Name = "a", Price = 5, Tier = "sport" }, new ItemDto { Name = "b", Price = 7 });
        var (a, b) = (data.ItemGroups["cars"].Items[0], data.ItemGroups["cars"].Items[1]);
        (a.IsPurchased, a.OfferType, b.OfferType) = (true, "Cards", "Cards");

        Merge(new ItemDto { Name = "c", Price = 1 }, new ItemDto { Name = "a", Price = 9, Tier = "legend", IsHidden = true });
        Assert.Equal(["a", "b", "c"], data.ItemGroups["cars"].Items.Select(item => item.ItemName));
        Assert.True(a is { Price.IsOne: false, ItemTier: "sport", OfferType: "Cards", IsHidden: false } && a.Price == 9);
        // The offer of "b" is over, and nobody sells it any more.
        Assert.True(b.IsHidden);

        b.IsPurchased = true;
        var now = Merge(new ItemDto { Name = "a" });
        Assert.Equal(3, now.ItemsOf("cars").Count);
        // What is hidden and owned is no part of the total.
        Assert.Equal((2, 2), (now.PurchasedGroupCount("cars"), now.TotalGroupCount("cars")));

        ItemsDataController Merge(params List<ItemDto> items)
        {
            var catalogue = new ItemsDataController("transport", new ItemTypeDto { ItemGroups = { ["cars"] = new ItemGroupDto { Items = items } } }, data);
            catalogue.Merge();
            return catalogue;
        }
    }
}
