using App.Core.Currency;
using App.Core.Profile;
using Driver;
using Xunit;

namespace Game.Tests;

public class ProfileTests
{
    [Fact]
    public void The_net_worth_is_the_sum_of_its_parts_and_follows_the_balance()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(999_999_99);
        game.Tap("ProfileToggle");
        game.Pass(0.5);
        Assert.Equal(2, game.Texts.Count(text => text == "$ 999 999,99") - 1); // the balance above, and here both
        game.Get<SoftCurrencyController>().Add(1);
        game.Pass(0.5);
        Assert.True(game.Shows("$ 1 M"));

        var info = game.Get<IProfileInfoSource>().GetProfileInfo();
        Assert.Equal(info.TotalValue,
            info.Balance + info.BusinessCapitalization + info.StocksValue
                + info.RealEstateValue + info.TransportValue + info.CollectionsValue + info.CryptoValue);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_loss_has_its_minus_before_the_figure()
    {
        using var game = new GameDriver();
        game.Play();
        game.Tap("ProfileToggle");
        game.Get<ProfileWindow>().UpdateEarnings(new ProfileInfo { BusinessEarnings = -99_782_26, DividendsEarnings = -2_500_000_00 });
        Assert.True(game.Shows("$ -99 782,26"));
        Assert.True(game.Shows("$ -2.5 M"));
    }
}
