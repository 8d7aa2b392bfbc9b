using Engine;
using Sounds;
using Xunit;

namespace Game.Tests;

/// <summary>What an ear would object to.</summary>
public class ShippedSoundsTests
{
    [Theory]
    [InlineData("sound_click", 0.1, -23)]
    [InlineData("clicker_tap", 0.1, -23)]
    [InlineData("sound_open", 0.3, -23)]
    [InlineData("sound_reward", 1.5, -20)]
    [InlineData("sound_coins", 0.6, -20)]
    [InlineData("music_background", 120, -21)]
    public void Is_short_soft_and_as_loud_as_its_peers(string name, double longest, double loudness)
    {
        var (sound, channels) = Read(name);
        Assert.InRange(sound.Length, 0.01, longest);
        Assert.InRange(Loudness.Measure(channels, sound.Rate), loudness - 0.5, loudness + 0.5);
        Assert.InRange(sound.Samples.Max(sample => Math.Abs((int)sample)), 1000, 23000); // 3 dB below the limit
    }

    [Fact]
    public void The_music_goes_on_where_it_began()
    {
        var (_, channels) = Read("music_background");
        foreach (var side in channels)
        {
            var usual = Enumerable.Range(1, side.Length - 1).Average(i => Math.Abs(side[i] - side[i - 1]));
            Assert.InRange(Math.Abs(side[0] - side[^1]), 0, usual * 4);
            // As loud before the seam as after it.
            Assert.InRange(Power(side[^11025..]) / Power(side[..11025]), 0.25, 4);
        }
    }

    private static double Power(float[] samples) => samples.Average(sample => sample * sample);

    private static (Engine.Sound, float[][]) Read(string name)
    {
        var path = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Content"), $"{name}.wav", SearchOption.AllDirectories).Single();
        var sound = WaveFile.Read(name, File.ReadAllBytes(path));
        var channels = Enumerable.Range(0, sound.Channels)
            .Select(channel => sound.Samples.Where((_, i) => i % sound.Channels == channel).Select(sample => sample / 32768f).ToArray());
        return (sound, channels.ToArray());
    }
}
