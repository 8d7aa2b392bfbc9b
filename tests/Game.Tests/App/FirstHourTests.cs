using System.Numerics;
using Driver;
using Xunit;

namespace Game.Tests;

/// <summary>What a new player is promised, played through. `tests/Simulation` tells the whole story.</summary>
[Trait("Long", "play")]
public sealed class FirstHourTests
{
    [Fact]
    public void There_is_always_something_to_look_forward_to()
    {
        using var game = new GameDriver();
        game.Play();
        var player = new SimulatedPlayer(game);
        player.Play(3600);

        Assert.InRange(When("business small_textile"), 60, 3 * 60);
        Assert.InRange(When("business small_catering"), 3 * 60, 7 * 60);
        Assert.InRange(When("business textile"), 12 * 60, 30 * 60);
        Assert.InRange(When("clicker level 21"), 12 * 60, 60 * 60);
        Assert.InRange(player.LongestWithoutChoice, 0, 90);
        Assert.InRange(player.Earned, 300_000_00, 650_000_00);
        Assert.Empty(game.Errors);

        double When(string what) => Assert.Single(player.Deeds, deed => deed.What == what).At;
    }

    [Fact]
    public void The_same_seed_plays_the_same_game()
    {
        Assert.Equal(Played(seed: 5), Played(seed: 5));
        Assert.NotEqual(Played(seed: 5), Played(seed: 6));

        static (BigInteger Money, string Deeds) Played(int seed)
        {
            using var game = new GameDriver(seed: seed);
            game.Play();
            var player = new SimulatedPlayer(game, seed);
            player.Play(1500);
            player.Leave(game.Host.UtcNow.AddHours(8));
            player.Play(300);
            return (game.Money(), string.Join("\n", player.Deeds));
        }
    }
}
