/*
 * Starts the game with a store that never calls back and checks that it becomes playable anyway.
 */
using Common.Platform;
using Common.Purchaser;
using Driver;
using Xunit;

namespace Game.Tests;

public class SilentStoreTests
{
    [Fact]
    public void A_store_that_never_answers_is_waited_for_half_a_minute_and_then_sells_nothing()
    {
        using var game = new GameDriver();
        PlatformServices.Current.Store = new FakeStore { IsSilent = true };
        // Not playable within 29 seconds, but within the 10 after them, so waiting ends between 29
        // and 39.
        Assert.False(game.Until(() => game.Game.IsPlayable, 29));
        Assert.True(game.Until(() => game.Game.IsPlayable, 10));

        var purchaser = game.Get<Common.Purchaser.Purchaser>();
        purchaser.Buy(new InappKey(101, "SkipIt"), () => Assert.Fail("sold"), null);
        // The price has to come from the game's own data.
        Assert.Equal("0.99 $", purchaser.GetPrice(new InappKey(101, "SkipIt")));
        Assert.False(purchaser.WasBought(new InappKey(2, "Offer")));
    }
}
