using Driver;
using Xunit;

namespace Game.Tests;

[Trait("Long", "play")]
public class RandomPlayTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_fails_whatever_is_tapped(int seed)
    {
        using var player = new WildPlayer(seed);
        for (var step = 1; step <= 600; step++)
            if (player.Step() is { } finding) Assert.Fail($"seed {seed}, step {step}: {finding}");
    }
}
