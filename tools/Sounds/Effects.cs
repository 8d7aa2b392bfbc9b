namespace Sounds;

/// <summary>The short sounds. All are mono, soft at their beginning and made of few partials, since they are heard thousands of times.</summary>
public static class Effects
{
    private const int Rate = 44100;

    /// <summary>A finger on smooth glass.</summary>
    public static Clip Click()
    {
        var clip = new Clip(Rate, 0.07, 1);
        AddDrop(clip, 0, from: 1150, to: 760, fall: 0.012, decay: 0.014, volume: 1);
        AddDrop(clip, 0, from: 2300, to: 1900, fall: 0.006, decay: 0.005, volume: 0.25);
        return clip.FadeEnds(0.0015, 0.01);
    }

    /// <summary>The thumb on the big button: a round wooden tap, gone before the next one.</summary>
    public static Clip Tap()
    {
        var clip = new Clip(Rate, 0.085, 1);
        AddDrop(clip, 0, from: 620, to: 415, fall: 0.010, decay: 0.020, volume: 1);
        AddDrop(clip, 0, from: 1245, to: 1160, fall: 0.010, decay: 0.008, volume: 0.35);
        AddNoise(clip, 0, 0.006, 3200, 1.2, 0.25);
        return clip.FadeEnds(0.001, 0.012);
    }

    /// <summary>Paper in the air: a window comes or goes.</summary>
    public static Clip Open()
    {
        var clip = new Clip(Rate, 0.26, 1);
        var random = new Random(7);
        var air = clip.Channels[0];
        // What hisses is taken away: windows come and go all day.
        Biquad dark = Biquad.LowPass(Rate, 1800), darker = Biquad.LowPass(Rate, 2600);
        double low = 0, band = 0;
        for (var i = 0; i < air.Length; i++)
        {
            var part = (double)i / air.Length;
            // A band that rises from 500 to 1700 Hz through the noise.
            var f = 2 * Math.Sin(Math.PI * (500 + 1200 * part) / Rate);
            low += f * band;
            band += f * (random.NextDouble() * 2 - 1 - low - 0.9 * band);
            air[i] = (float)(darker.Next(dark.Next(band)) * Math.Pow(Math.Sin(Math.PI * Math.Pow(part, 0.7)), 2));
        }
        return clip.FadeEnds(0.01, 0.03);
    }

    /// <summary>Three bells that go up: something good has arrived.</summary>
    public static Clip Reward()
    {
        var clip = new Clip(Rate, 1.1, 1);
        foreach (var (at, note) in new[] { (0.0, 72), (0.09, 76), (0.18, 79), (0.30, 84) }) AddBell(clip, at, note, 0.28, at == 0.30 ? 1 : 0.75);
        return clip.FadeEnds(0.002, 0.25);
    }

    /// <summary>A few coins that fall into a hand.</summary>
    public static Clip Coins()
    {
        var clip = new Clip(Rate, 0.5, 1);
        foreach (var (at, frequency, volume) in new[] { (0.0, 2350.0, 0.8), (0.055, 2960.0, 1.0), (0.12, 2640.0, 0.7), (0.20, 3320.0, 0.5) })
        {
            AddDrop(clip, at, frequency, frequency, 1, 0.055, volume);
            AddDrop(clip, at, frequency * 1.506, frequency * 1.506, 1, 0.03, volume * 0.4);
            AddDrop(clip, at, frequency * 0.5, frequency * 0.5, 1, 0.02, volume * 0.3);
        }
        return clip.FadeEnds(0.002, 0.1);
    }

    /// <summary>A tone that falls and fades.</summary>
    private static void AddDrop(Clip clip, double at, double from, double to, double fall, double decay, double volume)
    {
        var samples = clip.Channels[0];
        var phase = 0.0;
        for (var i = (int)(at * Rate); i < samples.Length; i++)
        {
            var t = (double)i / Rate - at;
            phase += 2 * Math.PI * (to + (from - to) * Math.Exp(-t / fall)) / Rate;
            samples[i] += (float)(volume * Math.Sin(phase) * Math.Exp(-t / decay) * Math.Min(1, t / 0.001));
        }
    }

    private static void AddBell(Clip clip, double at, int note, double decay, double volume)
    {
        var frequency = 440 * Math.Pow(2, (note - 69) / 12.0);
        foreach (var (partial, share, life) in new[] { (1.0, 1.0, 1.0), (2.0, 0.25, 0.6), (3.01, 0.12, 0.35), (5.4, 0.04, 0.15) })
            AddDrop(clip, at, frequency * partial, frequency * partial, 1, decay * life, volume * share);
    }

    private static void AddNoise(Clip clip, double at, double decay, double frequency, double q, double volume)
    {
        var (random, filter, samples) = (new Random(3), Biquad.BandPass(Rate, frequency, q), clip.Channels[0]);
        for (var i = (int)(at * Rate); i < samples.Length; i++)
            samples[i] += (float)(volume * filter.Next(random.NextDouble() * 2 - 1) * Math.Exp(-((double)i / Rate - at) / decay));
    }
}
