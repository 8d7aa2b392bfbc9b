namespace Sounds;

/// <summary>
/// How loud a clip is to the ear: the loudest tenth of a second, with the frequencies weighted as in broadcasting, in decibels below full volume.
/// </summary>
public static class Loudness
{
    private const double Window = 0.1;

    public static double Measure(float[][] channels, int rate)
    {
        var power = new double[channels[0].Length];
        foreach (var channel in channels)
        {
            var weighted = Weigh(channel, rate);
            for (var i = 0; i < power.Length; i++) power[i] += weighted[i] * weighted[i] / channels.Length;
        }
        // A shorter clip is followed by silence, which the ear counts too.
        var window = (int)(Window * rate);
        double sum = 0, loudest = 0;
        for (var i = 0; i < power.Length; i++)
        {
            sum += power[i];
            if (i >= window) sum -= power[i - window];
            loudest = Math.Max(loudest, sum / window);
        }
        return 10 * Math.Log10(loudest + 1e-12);
    }

    /// <summary>Lifts what lies above 1.5 kHz by 4 dB and takes the bass away.</summary>
    private static double[] Weigh(float[] samples, int rate)
    {
        var shelf = Biquad.HighShelf(rate, 1682, 4);
        var highPass = Biquad.HighPass(rate, 38, 0.5);
        return samples.Select(sample => highPass.Next(shelf.Next(sample))).ToArray();
    }
}
