using Driver;
using Xunit;

namespace Game.Tests;

/// <summary>How a busy player's money grows, visit by visit. `tests/Simulation` has the whole table.</summary>
[Trait("Long", "play")]
public sealed class FirstDaysTests
{
    private const int VisitLength = 600;

    [Fact]
    public void Each_day_brings_more_than_the_one_before()
    {
        using var game = new GameDriver();
        var start = game.Host.UtcNow;
        game.Play();
        var player = new SimulatedPlayer(game);
        player.Play(3600);

        var earned = new List<double>();
        foreach (var day in new[] { 0, 1 })
        {
            var before = day == 0 ? 0 : player.Earned;
            foreach (var hour in new[] { 4, 9, 14, 24 })
            {
                player.Leave(start.AddHours(24 * day + hour));
                var deeds = player.Deeds.Count;
                player.Play(VisitLength);
                Assert.Contains(player.Deeds.Skip(deeds), deed => deed.Price > 0);
            }
            earned.Add((double)(player.Earned - before) / 100 / 24);
        }

        // An hour, on the first and on the second day.
        Assert.InRange(earned[0], 400_000, 1_500_000);
        Assert.InRange(earned[1], 1_000_000, 4_500_000);
        Assert.True(player.HasDone("business mine") && player.HasDone("business shipping_line"));
        Assert.Empty(game.Errors);
    }
}
