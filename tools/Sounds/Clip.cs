namespace Sounds;

/// <summary>Samples while they are being made: one array for each channel, 1 is full volume.</summary>
public sealed class Clip(int rate, double seconds, int channels)
{
    public int Rate => rate;
    public int Length { get; } = (int)Math.Round(rate * seconds);
    public float[][] Channels { get; } = Enumerable.Range(0, channels).Select(_ => new float[(int)Math.Round(rate * seconds)]).ToArray();

    public double Seconds => (double)Length / rate;
    public float Peak => Channels.Max(channel => channel.Max(MathF.Abs));

    /// <summary>What reaches over the end goes on at the beginning, so that a loop has no seam.</summary>
    public void AddLooped(int channel, int at, float value) => Channels[channel][(at % Length + Length) % Length] += value;

    public Clip Scale(double factor)
    {
        foreach (var channel in Channels)
            for (var i = 0; i < channel.Length; i++) channel[i] *= (float)factor;
        return this;
    }

    /// <summary>Removes the clicks of a cut beginning and end.</summary>
    public Clip FadeEnds(double fadeIn, double fadeOut)
    {
        int attack = (int)(fadeIn * rate), release = (int)(fadeOut * rate);
        foreach (var channel in Channels)
            for (var i = 0; i < channel.Length; i++)
                channel[i] *= Math.Min(1, Math.Min((float)i / Math.Max(attack, 1), (float)(channel.Length - 1 - i) / Math.Max(release, 1)));
        return this;
    }
}
