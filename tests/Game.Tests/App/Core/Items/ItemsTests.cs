using System.Numerics;
using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using App.Core.Items;
using App.Core.RewardSystem;
using App.Core.RewardSystem.Collectors;
using App.Core.Settings;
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

    [Fact]
    public void A_car_is_bought_once_shown_found_again_and_sold_for_its_price_without_the_tax()
    {
        var bought = new List<string>();
        EventManagerWithContextClean.Listen<CompleteBuyTransportItemSignal, ItemConfig>(this, item => bought.Add(item.ItemName));
        // He has a better one already, which would be shown.
        Vehicles.CollectItem("cars", "vesper");
        Money.Add(21_500_00 + 7);
        m_game.Walk("ItemsToggle", "cars", "ridge");
        var buy = m_game.Find("Buy")!;
        m_game.Tap(buy);
        m_game.Tap(buy);
        m_game.Pass(2);
        Assert.Equal(7, Money.Value);
        Assert.Equal(["ridge"], bought);

        m_game.Walk("Accept", "ridge", "Show it");
        m_game.Restart();
        m_game.Play();
        m_game.Walk("ItemsToggle");
        Assert.Same(
            Vehicles.GetItemConfig("cars", "ridge").Object!.Data.ItemSprite,
            m_game.Shown.First(node => node.Name == "cars").Get<Engine.Image>()!.Sprite);

        Vehicles.OpenItemsWindow("cars");
        m_game.Pass(1);
        Assert.True(m_game.Shows("Ridge"));
        m_game.Walk("ridge");
        Assert.Null(m_game.Find("Show it"));
        m_game.Tap("Sell");
        m_game.Tap("Sell");
        m_game.Pass(1);
        Assert.Equal(7 + 18_275_00, Money.Value);
        Assert.Equal(1, Vehicles.GetOwnedCategoryCount("cars"));
    }

    [Fact]
    public void What_was_put_on_the_stage_says_so_until_he_leaves_it()
    {
        foreach (var car in new[] { "vesper", "ridge" }) Vehicles.CollectItem("cars", car);
        Vehicles.OpenItemsWindow("cars");
        m_game.Pass(1);
        m_game.Walk("ridge", "Show it");
        EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
        m_game.Pass(1);
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.True(m_game.Shows("takes the stage"));
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        m_game.Walk("ridge");
        Assert.False(m_game.Shows("takes the stage"));
    }

    [Fact]
    public void Presents_are_no_longer_news_when_their_list_was_seen()
    {
        foreach (var ship in new[] { "paper_boat", "dinghy_dot" }) Vehicles.CollectItem("ships", ship);
        Assert.True(Vehicles.GetNewAlertStatus());
        Vehicles.OpenItemsWindow("ships");
        m_game.Pass(2);
        Assert.False(Vehicles.GetNewAlertStatus());
    }

    [Fact]
    public void What_costs_a_cent_more_than_he_has_is_refused_and_told()
    {
        var price = Vehicles.GetLowestPrice("cars")!.Value;
        Money.Add(price - 1);
        // The way to his first car.
        m_game.Walk("ItemsToggle", "cars", "Begin");
        Assert.True(m_game.Shows("$ 1"));
        m_game.Tap("Buy");
        Assert.Equal(price - 1, Money.Value);
        Money.Add(1);
        m_game.Frame();
        m_game.Walk("Buy");
        Assert.True(m_game.Shows("It's all yours!"));
        m_game.Pass(1);
        Assert.Equal(0, Money.Value);
        Assert.Null(m_game.Find("Begin"));
        // What he bought before changes nothing for the next thing, and it waits for him as long as he likes.
        m_game.Pass(10);
        m_game.Walk("Accept", "ridge");
        Assert.True(m_game.Shows("$ 21 500 more"));
        Assert.False(m_game.Find("Buy")!.GetInChildren<Engine.Button>()!.Interactable);
    }

    [Fact]
    public void A_raccoon_can_be_paid_in_whole_dollars()
    {
        var coin = m_game.Get<ICryptoCurrencyController>().GetCryptoInfo("Scavo").Object!;
        m_game.Get<ICryptoCurrencyController>().Add(new TransactionCryptoInfo("Scavo", 3), addInUse: false);
        var price = 17 * coin.Price;
        var asked = (price + 99) / 100 * 100;
        Money.Add(asked - 1);
        m_game.Get<NftController>().OpenItemsWindow("raccoon");
        m_game.Pass(1);
        m_game.Walk("baker");
        m_game.Tap("Buy for money");
        Assert.Equal(3, coin.Held);
        Money.Add(1);
        m_game.Walk("Buy for money");
        Assert.Equal((0, asked - price, 1), (coin.Held, (long)Money.Value, m_game.Get<NftController>().GetOwnedCategoryCount("raccoon")));
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void A_new_thing_stays_until_he_leaves_it_and_the_list_is_still_there()
    {
        Money.Add(10_000_000_00);
        m_game.Get<TransportController>().OpenItemsWindow("cars");
        m_game.Pass(1);
        m_game.Walk("vesper", "Buy");
        m_game.Pass(20);
        Assert.True(m_game.Shows("It's all yours!"));
        // Also when he looks at something else in between.
        EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
        m_game.Pass(1);
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.True(m_game.Shows("It's all yours!"));
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.NotNull(m_game.Find("ridge"));
        Assert.False(m_game.Shows("It's all yours!"));
    }

    [Fact]
    public void Raccoons_are_paid_in_their_coin_and_given_back_for_all_of_it()
    {
        var coins = m_game.Get<ICryptoCurrencyController>();
        coins.Add(new TransactionCryptoInfo("Scavo", 19), addInUse: false);
        long Held() => coins.GetCryptoInfo("Scavo").Object!.Crypto.Count;
        var raccoons = m_game.Get<NftController>();
        raccoons.OpenItemsWindow("raccoon");
        m_game.Pass(1);
        m_game.Walk("baker");
        // The last coins arrive while he looks at it.
        coins.Add(new TransactionCryptoInfo("Scavo", 1), addInUse: false);
        m_game.Walk("Buy");
        m_game.Pass(1);
        Assert.Equal((0, 1), (Held(), raccoons.GetOwnedCategoryCount("raccoon")));
        Assert.Equal(20 * new BigInteger(coins.GetCryptoInfo("Scavo").Object!.Price), raccoons.GetOwnedNftsValue());
        m_game.Walk("Accept", "baker", "Sell");
        Assert.Equal((20, 0), (Held(), raccoons.GetOwnedCategoryCount("raccoon")));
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
    public void A_mark_leads_to_the_raccoons_that_he_can_pay()
    {
        string[] Marked() => [.. new[] { "ItemsToggle", "CollectionsToggle", "Nft", "raccoon", "robot" }.Where(
            name => m_game.Shown.Any(node => node.Name == "New" && node.Path.Contains($"/{name}/")))];
        // No coin is needed for it, only the money.
        Money.Add(4_000_00);
        m_game.Pass(2);
        m_game.Walk("ItemsToggle", "CollectionsToggle");
        Assert.DoesNotContain("Nft", Marked());
        m_game.Walk("ClickerToggle");
        Money.Add(8_000_00);
        m_game.Pass(2);
        Assert.Equal(["ItemsToggle"], Marked());
        m_game.Walk("ItemsToggle", "CollectionsToggle");
        Assert.Equal(["CollectionsToggle", "Nft"], Marked());
        m_game.Walk("Nft");
        Assert.Contains("raccoon", Marked());
        Assert.DoesNotContain("robot", Marked());
        m_game.Walk("raccoon");
        m_game.Pass(3);
        // To the best one within reach.
        Assert.Contains(m_game.Shown, node => node.Name == "New" && node.Path.Contains("/pilot/"));
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.DoesNotContain("Nft", Marked());
    }

    [Fact]
    public void A_mark_hops_to_no_other_group_and_stays_on_nothing_that_became_too_dear()
    {
        bool IsMarked(string name) => m_game.Shown.Any(node => node.Name == "New" && node.Path.Contains($"/{name}/"));
        // Enough for the second car, until the first is bought.
        Money.Add(21_500_00 + Vehicles.GetLowestPrice("cars")!.Value - 1);
        m_game.Pass(2);
        m_game.Walk("ItemsToggle");
        var marked = new[] { "planes", "ships", "cars", "bikes" }.Where(IsMarked).ToArray();
        Assert.Single(marked);
        m_game.Walk("cars");
        m_game.Pass(2);
        Assert.True(IsMarked("ridge"));
        m_game.Walk("sprout", "Buy");
        m_game.Pass(1);
        m_game.Walk("Accept");
        Assert.False(IsMarked("ridge"));
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.DoesNotContain(new[] { "planes", "ships", "cars", "bikes" }, IsMarked);
    }

    [Fact]
    public void What_was_seen_in_passing_is_no_longer_marked()
    {
        Money.Add(1_000_000_00);
        m_game.Pass(2);
        foreach (var page in new[] { "ItemsToggle", "CollectionsToggle", "TransportToggle", "ClickerToggle" })
        {
            m_game.Walk(page);
            m_game.Pass(1);
        }
        Assert.DoesNotContain(m_game.Shown, node => node.Name == "New" && node.Path.Contains("/ItemsToggle/"));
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
    public void A_present_stands_for_a_group_only_where_there_is_nothing_else()
    {
        Vehicles.CollectItem("ships", "paper_boat");
        Assert.Equal("paper_boat", Vehicles.GetFace("ships")!.ItemName);
        foreach (var ship in new[] { "regatta", "dinghy_dot" }) Vehicles.CollectItem("ships", ship);
        Assert.Equal("regatta", Vehicles.GetFace("ships")!.ItemName);
    }

    [Fact]
    public void The_picture_of_the_vehicles_is_celebrated_when_it_is_complete()
    {
        bool IsCelebrated() => m_game.Find("Transport")?.GetInChildren<Engine.Particles>()!.IsPlaying == true;
        Money.Add(1_000_000_00);
        Vehicles.CollectItem("planes", "dragonfly");
        Vehicles.CollectItem("ships", "dinghy_dot");
        foreach (var (group, vehicle) in new[] { ("cars", "sprout"), ("bikes", "courier") })
        {
            m_game.Walk("ItemsToggle", group, vehicle, "Buy");
            m_game.Pass(1);
            m_game.Walk("Accept");
            m_game.Press(Engine.Key.Escape);
            m_game.Pass(1.5);
            Assert.Equal(group == "bikes", IsCelebrated());
        }
    }

    [Fact]
    public void Each_thing_has_a_line_of_its_own_and_only_the_first_one_is_explained()
    {
        Money.Add(1_000_000_00);
        m_game.Walk("ItemsToggle", "cars", "sprout");
        Assert.True(m_game.Shows("Waters itself when it rains."));
        Assert.True(m_game.Shows("It earns nothing"));
        m_game.Walk("Buy");
        m_game.Pass(1);
        m_game.Walk("Accept", "ridge");
        Assert.True(m_game.Shows("Has never needed a road."));
        Assert.False(m_game.Shows("It earns nothing"));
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
            // It goes on by itself.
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
    public void What_is_too_dear_can_be_looked_at()
    {
        Collections.OpenItemsWindow("watches");
        m_game.Pass(1);
        m_game.Walk("minute");
        Assert.True(m_game.Shows("You need $ 5 000 more"));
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
        // Its offer is over, and nobody sells it any more.
        Assert.True(b.IsHidden);

        // What the game no longer knows is kept, but neither shown nor counted.
        b.IsPurchased = true;
        var now = Merge(new ItemDto { Name = "a" });
        Assert.Equal([a], now.ItemsOf("cars"));
        Assert.Equal((1, 1), (now.PurchasedGroupCount("cars"), now.TotalGroupCount("cars")));
        Assert.Equal(3, data.ItemGroups["cars"].Items.Count);

        ItemsDataController Merge(params List<ItemDto> items)
        {
            var catalogue = new ItemsDataController("transport", new ItemTypeDto { ItemGroups = { ["cars"] = new ItemGroupDto { Items = items } } }, data);
            catalogue.Merge();
            return catalogue;
        }
    }
}
