using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Stocks;
using App.Core.Items;
using App.Core.Quests;
using App.Core.SkipIt;
using Common.Data;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public sealed class QuestsTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public QuestsTests() => m_game.Play();
    public void Dispose() => m_game.Dispose();

    private QuestsData Data => m_game.Get<QuestsData>();
    private int Tickets => (int)m_game.Get<SkipItCurrencyController>().Value;

    [Fact]
    public void The_first_steps_bring_their_tickets_once()
    {
        ReachLevel(5);
        BuyBusinesses("small_textile", "small_catering");
        Assert.True(m_game.Until(() => m_game.Shows("First steps: 1 of 9"), 10));
        EventManagerWithContextClean.Trigger<CompleteBuyStocksSignal, TransactionStockInfo>(new("Solenne", 1_000));
        EventManagerWithContextClean.Trigger<CompleteBuyCryptoSignal, TransactionCryptoInfo>(new("Korva", 2));
        var transport = m_game.Get<TransportController>();
        EventManagerWithContextClean.Trigger<CompleteBuyTransportItemSignal, ItemConfig>(
            transport.GetItemConfig("bikes", "courier").Object!);
        Assert.Equal([2, 10, 5, 2, 0, 5, 5, 2, 5], Data.Quests.Values.Select(quest => quest.Value));

        m_game.Restart();
        m_game.Play();
        Assert.Equal([true, true, false, false, false, false, false, false, false], Data.Quests.Values.Select(quest => quest.IsComplete));
        ReachLevel(12);
        // The last ones take the rest of the hour.
        foreach (var quest in Data.Quests.Values.TakeLast(4)) quest.IsComplete = true;
        EventManagerWithContextClean.Trigger<CompleteBuyCryptoSignal, TransactionCryptoInfo>(new("Korva", 3));
        EventManagerWithContextClean.Trigger<CompleteBuyTransportItemSignal, ItemConfig>(m_game.Get<TransportController>().GetItemConfig("cars", "sprout").Object!);
        Assert.True(m_game.Until(() => m_game.Find("QuestsView") != null, 30), "the reward does not come by itself");
        m_game.Pass(1);

        m_game.Tap("Get");
        EventManagerWithContextClean.Trigger<QuestsGetRewardSignal>();
        m_game.Pass(2);
        Assert.Equal(100, Tickets);
        Assert.Null(m_game.Find("QuestsView"));
        Assert.Null(m_game.Find("QuestsButton"));
        m_game.Restart();
        m_game.Play();
        m_game.Pass(3);
        Assert.Null(m_game.Find("QuestsView"));
        Assert.Equal(100, Tickets);
        Assert.Empty(m_game.Errors);
    }

    /// <summary>The banner of the last step leads to the reward, and is still on its way out.</summary>
    [Fact]
    public void Who_has_taken_the_reward_is_not_called_again()
    {
        foreach (var quest in Data.Quests.Values.Where(quest => quest.Type != QuestsConstants.ItemCarQuestType)) quest.IsComplete = true;
        EventManagerWithContextClean.Trigger<CompleteBuyTransportItemSignal, ItemConfig>(m_game.Get<TransportController>().GetItemConfig("cars", "sprout").Object!);
        m_game.Pass(3);
        m_game.Tap("TopPushPanel/Panel");
        m_game.Pass(2);
        m_game.Tap("Get");
        m_game.Pass(5);
        Assert.Equal(100, Tickets);
        Assert.Null(m_game.Find("QuestsView"));
    }

    [Fact]
    public void The_banner_of_a_step_waits_until_the_gifts_that_came_with_it_are_closed()
    {
        m_game.Get<SoftCurrencyController>().Add(1_000_000_00);
        ReachLevel(21);
        m_game.Pass(10);
        Assert.True(m_game.Shows("Gifts for you"));
        Assert.False(m_game.Shows("First steps"));
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        Assert.False(m_game.Shows("First steps"));
        m_game.Pass(1);
        Assert.True(m_game.Shows("First steps"));
    }

    [Fact]
    public void Who_played_before_has_none_until_he_starts_over()
    {
        ReachLevel(5);
        Data.IsNewPlayer = false;
        m_game.Restart();
        m_game.Play();
        Assert.Null(m_game.Find("QuestsButton"));
        Assert.False(m_game.Get<QuestsController>().IsActive);

        // He closes the window before the new game has begun.
        m_game.Get<MainDataManager>().ResetAllData();
        m_game.Restart();
        m_game.Play();
        Assert.NotNull(m_game.Find("QuestsButton"));
        Assert.All(Data.Quests.Values, quest => Assert.Equal(0, quest.Value));
    }

    /// <summary>He played while ten businesses were asked for.</summary>
    [Theory]
    [InlineData(7, false)]
    [InlineData(9, true)]
    [InlineData(10, true)]
    public void A_step_that_asks_for_less_than_before_goes_on_with_what_was_done(int opened, bool isComplete)
    {
        var step = Data.Quests["8"];
        (step.Value, step.IsComplete) = (opened, opened >= 10);
        m_game.Restart();
        m_game.Play();
        Assert.Equal(isComplete, Data.Quests["8"].IsComplete);
        if (!isComplete) BuyBusinesses("small_textile");
        Assert.True(Data.Quests["8"].IsComplete);
        Assert.Empty(m_game.Errors);
    }

    private void ReachLevel(int level)
    {
        m_game.Get<SoftCurrencyController>().Add(20_000_00);
        while (m_game.Get<ClickerController>().Level + 1 < level) m_game.Get<ClickerController>().Upgrade();
    }

    private void BuyBusinesses(params string[] types)
    {
        m_game.Get<SoftCurrencyController>().Add(100_000_00);
        foreach (var type in types) m_game.BuyBusiness(type);
    }
}
