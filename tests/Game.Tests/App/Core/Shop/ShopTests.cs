using App.Core.Currency;
using App.Core.LanguageChange;
using App.Core.Shop;
using App.Core.SkipIt;
using Common.Platform;
using Driver;
using Engine;
using Newtonsoft.Json;
using OrvexPlugins.Localization;
using Xunit;

namespace Game.Tests;

public sealed class ShopTests : IDisposable
{
    private const string Small = "quorvi.tickets_small", Large = "quorvi.tickets_large";

    private readonly GameDriver m_game = new();

    public void Dispose() => m_game.Dispose();

    private int Tickets => (int)m_game.Get<SkipItCurrencyController>().Value;

    private FakeStore Play(string? leftOver = null)
    {
        var store = new FakeStore { LeftOver = leftOver };
        PlatformServices.Current.Store = store;
        m_game.Play();
        return store;
    }

    private void OpenShop()
    {
        m_game.Walk("ShopButton");
    }

    [Fact]
    public void Back_leads_from_an_explanation_to_the_shop_and_then_out()
    {
        m_game.Play();
        m_game.Tap("Tickets");
        m_game.Pass(1);
        m_game.Tap("Info");
        foreach (var isOpen in new[] { true, false })
        {
            m_game.Pass(1);
            m_game.Press(Key.Escape);
            m_game.Pass(1);
            Assert.Equal(isOpen, m_game.Get<ShopWindow>().IsActive);
        }
    }

    [Fact]
    public void A_free_pack_can_be_had_once_a_day()
    {
        m_game.Host.UtcNow = new DateTimeOffset(2026, 7, 1, 14, 10, 0, TimeSpan.Zero);
        m_game.Play();
        OpenShop();
        m_game.Walk("Buy 10", "Buy 10");
        Assert.Equal(10, Tickets);
        Assert.False(m_game.Find("Buy 10")!.Get<Button>()!.Interactable);
        Assert.True(m_game.Shows("9\u00A0h 50\u00A0min"));
        m_game.Away(9 * 3600);
        m_game.Pass(1);
        Assert.False(m_game.Find("Buy 10")!.Get<Button>()!.Interactable);
        m_game.Away(3600);
        m_game.Pass(1);
        m_game.Walk("Buy 10");
        Assert.Equal(20, Tickets);
        Assert.Empty(m_game.Errors);
    }

    /// <summary>The player is told by that name what is his now.</summary>
    [Fact]
    public void Every_product_says_what_it_is()
    {
        m_game.Play();
        var products = m_game.Get<ProductsController>();
        Assert.All(products.GetProducts(), product => Assert.NotEqual("", LocalizeStub.Localize(product.Name)));
        foreach (var product in products.GetProducts())
            if (products.GetLot(product.Id) is { IsExist: true, Object: var lot })
                Assert.StartsWith($"{lot.Amount} ", LocalizeStub.Localize(product.Name));
    }

    /// <summary>The store remembers the purchase whatever happens; the saved game has to as well.</summary>
    [Fact]
    public void What_was_bought_just_before_a_power_cut_is_there()
    {
        m_game.Play();
        OpenShop();
        m_game.Tap("Buy 2");
        m_game.Until(() => Tickets > 0, 5);
        m_game.Kill();
        m_game.Play();
        Assert.Equal(2, Tickets);
    }

    [Fact]
    public void An_impatient_buyer_pays_once_and_hears_when_the_payment_is_refused()
    {
        var store = Play();
        OpenShop();
        m_game.Tap("Buy 2");
        m_game.Tap("Buy 2");
        m_game.Tap("Buy 10");
        Assert.Equal([Small], store.Asked);
        store.Refuse(Small);
        m_game.Pass(1);
        Assert.True(m_game.Shows("That didn't work"));
        Assert.Equal(0, Tickets);
    }

    [Fact]
    public void What_was_paid_for_before_the_game_was_closed_is_delivered_once_at_the_next_start()
    {
        var store = Play(leftOver: Large);
        Assert.Equal(10, Tickets);
        Assert.Empty(store.Open);

        // The store repeats itself, then the connection is lost during the next purchase.
        store.Sell(Large);
        Assert.Equal(10, Tickets);
        store.Sell(Small);
        Assert.Equal(12, Tickets);

        m_game.Restart();
        Play();
        Assert.Equal(12, Tickets);
    }

    [Fact]
    public void Insurance_that_comes_late_protects_and_takes_nothing_from_hours_that_run()
    {
        var store = Play(leftOver: "quorvi.insurance_medium");
        foreach (var (late, hours) in new[] { ("quorvi.insurance_short", 4), ("quorvi.insurance_long", 8) })
        {
            store.Sell(late);
            Assert.InRange(m_game.Get<InsuranceCurrencyController>().SecondsLeft, hours * 3600 - 60, hours * 3600);
        }
        Assert.Empty(store.Open);
    }

    [Fact]
    public void A_payment_that_takes_longer_than_the_screen_arrives_all_the_same()
    {
        var store = Play();
        OpenShop();
        m_game.Tap("Buy 10");
        var shop = m_game.Get<ShopController>();
        _ = m_game.Get<LanguageChangeController>().TryChangeLanguage("Spanish");
        Assert.True(m_game.Until(() => !shop.Alive()));
        store.Sell(Large);
        Assert.True(m_game.Until(() => m_game.Find("ShopButton") is { } button && m_game.IsReachable(button)));
        Assert.Equal(10, Tickets);
        Assert.True(m_game.Shows("10"));
        Assert.Empty(store.Open);
    }

    [Fact]
    public void Without_a_store_the_shop_shows_its_own_prices_and_says_that_it_is_closed()
    {
        PlatformServices.Current.Store = new FakeStore { IsSilent = true };
        Assert.True(m_game.Until(() => m_game.Game.IsPlayable, 40));
        m_game.Pass(1);
        OpenShop();
        Assert.True(m_game.Shows("$ 3.99"));
        m_game.Walk("Buy 10");
        Assert.True(m_game.Shows("The shop is closed right now"));
    }

    [Fact]
    public void Pages_that_do_not_exist_lead_to_the_nearest_and_closing_is_told_once()
    {
        m_game.Play();
        var shop = m_game.Get<ShopController>();
        var closed = new List<string>();
        shop.SetActiveRaidShop(true);
        shop.OpenShop(5, () => closed.Add("first"));
        m_game.Pass(1);
        Assert.NotNull(m_game.Find("Raids page"));
        shop.OpenShop(-1, () => closed.Add("second"));
        m_game.Pass(1);
        Assert.NotNull(m_game.Find("Main page"));
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        m_game.Press(Key.Escape);
        Assert.Equal(["second"], closed);
    }

    [Fact]
    public void Gold_buys_only_what_can_be_granted_and_paid()
    {
        m_game.Play();
        var (gold, diamonds, shop) = (m_game.Get<GoldCurrencyController>(), m_game.Get<DiamondCurrencyController>(), m_game.Get<LotBuyStrategy>());
        gold.Add(10);
        Buy("Soft", "Hard", 4);
        Assert.Equal((6, 3), (gold.GetValue(), diamonds.GetValue()));
        Buy("Soft", "skipit", 4);
        Buy("Soft", "SkipIt", 7);
        Buy("Money", "SkipIt", 1);
        Assert.Equal((6, 0), (gold.GetValue(), Tickets));
        Assert.Equal(["Soft", ""], new[] { "Soft", "Money" }.Select(new CurrencyResolver(gold, diamonds).ResolveCurrency));

        void Buy(string currency, string item, long price) =>
            shop.BuyAction(
                JsonConvert.DeserializeObject<ShopLotDto>($$"""{"item": "{{item}}", "amount": 3, "currency": "{{currency}}", "price": {{price}}}""")!);
    }
}
