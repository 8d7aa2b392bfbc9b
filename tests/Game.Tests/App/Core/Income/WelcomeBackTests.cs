using App.Core.Currency;
using App.Core.Income;
using App.Core.Investments.Estates;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public sealed class WelcomeBackTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public WelcomeBackTests()
    {
        m_game.Play();
        m_game.Get<SoftCurrencyController>().Add(1_000_000);
        m_game.BuyBusiness("small_textile");
        m_game.Pass(1);
    }

    public void Dispose() => m_game.Dispose();

    /// <summary>What a workshop earns in a quarter of a minute runs through the counter.</summary>
    private const decimal Running = 13.51m;

    private string Balance => m_game.Find("Money")!.GetInChildren<Text>()!.Content;
    private decimal Shown => decimal.Parse(string.Concat(Balance.Where(char.IsDigit)), System.Globalization.CultureInfo.InvariantCulture) / 100;
    private decimal Owned => (decimal)m_game.Get<SoftCurrencyController>().Value / 100;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_came_in_a_night_is_counted_before_the_players_eyes(bool wasClosed)
    {
        var before = Shown;
        if (wasClosed) m_game.Restart(9 * 3600);
        else m_game.Away(9 * 3600);
        m_game.Play();
        m_game.Pass(0.5);
        Assert.True(m_game.Shows("While you were away"));
        Assert.InRange(Shown, before + 0.01m, before + Running);
        m_game.Pass(3);
        Assert.InRange(Shown, Owned - Running, Owned);
        m_game.Pass(12);
        Assert.False(m_game.Shows("While you were away"));
        Assert.Null(m_game.Find("Celebration"));
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void It_tells_where_the_money_came_from_as_soon_as_there_are_two_sources()
    {
        Assert.DoesNotContain('%', Parts());
        m_game.Pass(15);
        m_game.Get<SoftCurrencyController>().Add(1_000_000_00);
        EventManagerWithContextClean.Trigger<BuyEstateSignal, string>("nazare");
        // The banner of a new card passes.
        m_game.Pass(10);
        var (homes, all) = (m_game.Get<EstateController>().GetIncomePerHour(), m_game.Get<IncomeController>().GetIncomePerHour());
        Assert.Contains($"Real estate {100 * homes / all}%", Parts());

        string Parts()
        {
            m_game.Away(9 * 3600);
            m_game.Pass(1);
            Assert.True(m_game.Shows("While you were away"));
            return string.Concat(m_game.Texts.Where(text => text.Contains("Real estate")));
        }
    }

    [Fact]
    public void Money_that_is_still_counted_can_be_spent()
    {
        m_game.Away(9 * 3600);
        m_game.Pass(0.5);
        m_game.Get<SoftCurrencyController>().Spend(m_game.Money() - 100);
        m_game.Pass(0.6);
        Assert.Equal("$ 1,00", Balance);
    }

    [Fact]
    public void A_short_look_elsewhere_is_no_event()
    {
        m_game.Away(4 * 60);
        m_game.Pass(1);
        Assert.False(m_game.Shows("While you were away"));
        m_game.Pass(1);
        Assert.Equal(Owned, Shown);
    }
}
