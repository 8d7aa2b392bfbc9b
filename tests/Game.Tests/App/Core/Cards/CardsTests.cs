using App.Core.Cards;
using App.Core.Currency;
using App.Core.RewardSystem;
using App.Core.SkipIt;
using Driver;
using Xunit;

namespace Game.Tests;

public class CardsTests : IDisposable
{
    private const int Paper = 8, Copper = 1, Bronze = 2, Triumph = 11;

    private readonly GameDriver m_game = new();

    public CardsTests() => m_game.Play();
    public void Dispose() => m_game.Dispose();

    private CardData Card(int id) => m_game.Get<ICardManager>().GetCardById(id).Object!.GetCardData();

    private void OpenCards()
    {
        m_game.Walk("ProfileToggle", "MainCard");
    }

    [Fact]
    public void Three_tickets_win_a_card_also_with_a_restart_between_them()
    {
        m_game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        OpenCards();
        TapReward();
        TapReward();
        Assert.True(m_game.Shows("2/3"));
        Assert.False(Card(Paper).IsAvailable);

        m_game.Restart();
        m_game.Play();
        OpenCards();
        TapReward();
        TapReward(); // the next card's: this one takes no more
        Assert.True(Card(Paper).IsAvailable);
        Assert.Equal(5, m_game.Get<SkipItCurrencyController>().Value);
        m_game.Tap("Use");
        Assert.Equal(Paper, m_game.Get<CardsData>().CurrentCard);

        void TapReward()
        {
            m_game.Tap(m_game.Shown.First(node => node.Name == "Reward"));
            m_game.Pass(0.7);
        }
    }

    [Fact]
    public void A_balance_that_was_reached_once_wins_its_cards()
    {
        // The first one is no news.
        Assert.False(m_game.Until(() => m_game.Shows("for your profile"), 5));
        m_game.Get<SoftCurrencyController>().Add(6_999_99);
        Assert.False(Card(Copper).IsAvailable);
        m_game.Get<SoftCurrencyController>().Add(8_000_01);
        m_game.Get<SoftCurrencyController>().Spend(15_000_00);
        Assert.True(Card(Copper).IsAvailable && Card(Bronze).IsAvailable);
        m_game.Pass(1);
        Assert.True(m_game.Shows("Bronze, for your profile"));
    }

    [Fact]
    public void A_new_card_is_marked_until_he_has_seen_the_list_however_he_leaves_it()
    {
        bool IsMarked() => m_game.Shown.Any(node => node.Name == "New" && node.Path.Contains("MainCard"));
        m_game.Get<SoftCurrencyController>().Add(100_000_00);
        m_game.Pass(1);
        OpenCards();
        Assert.True(IsMarked());
        m_game.Press(Engine.Key.Escape);
        m_game.Pass(1);
        Assert.False(IsMarked());
    }

    [Fact]
    public void A_granted_card_stays_when_its_offer_is_over()
    {
        Assert.True(Card(Triumph).IsHidden);
        m_game.Get<RewardResolver>().Collect(new CardReward(Triumph));
        Card(Triumph).Hide();
        m_game.Restart();
        m_game.Play();
        Assert.True(Card(Triumph) is { IsAvailable: true, IsHidden: false });
        OpenCards();
        Assert.True(m_game.Shows("Triumph"));
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void A_game_that_knows_other_cards_leaves_him_his_first_and_no_odd_counts()
    {
        var saved = m_game.Get<CardsData>();
        (saved.CurrentCard, saved.RewardCountMap[Paper]) = (99, 10);
        m_game.Restart();
        m_game.Play();
        m_game.Walk("ProfileToggle");
        Assert.True(m_game.Shows("First"));
        m_game.Walk("MainCard");
        Assert.True(m_game.Shows("0/3"));
    }

    [Fact]
    public void The_next_break_for_a_card_can_begin_right_after_the_last_one()
    {
        OpenCards();
        var reward = m_game.Shown.First(node => node.Name == "Reward");
        for (var i = 0; i < 3; i++)
        {
            m_game.Tap(reward);
            Assert.True(m_game.Until(() => m_game.Shows("Leave without the reward"), 1));
            // The button waits in its place below the break.
            Assert.True(reward.ActiveInHierarchy);
            m_game.Pass(11);
        }
        Assert.True(Card(Paper).IsAvailable);
    }

    [Fact]
    public void The_player_writes_his_name_on_his_card()
    {
        m_game.Walk("ProfileToggle", "Rename");
        m_game.Host.Send(new Engine.HostEvent.TextTyped("Ada Norling"));
        m_game.Frame();
        m_game.Walk("Submit");
        m_game.Restart();
        m_game.Play();
        m_game.Tap("ProfileToggle");
        m_game.Pass(0.5);
        Assert.True(m_game.Shows("Ada Norling"));
    }
}
