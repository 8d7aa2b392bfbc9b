/*
 * Turns the first channel of a clip into a PNG. For each column Draw cuts out a window of samples,
 * has Transform replace it in place by its spectrum, and looks up one frequency for each row. The
 * one `spectrum` array is refilled completely before each transform.
 */
using System.Numerics;
using SkiaSharp;

namespace Sounds;

/// <summary>Draws a clip: time runs to the right, pitch upwards, loud is light.</summary>
public static class Spectrogram
{
    /// <summary>
    /// Has to be a power of two, since Transform halves and doubles its way through the array.
    /// </summary>
    private const int Window = 2048;

    public static void Draw(Clip clip, string path, int width = 1000, int height = 400)
    {
        using var picture = new SKBitmap(width, height);
        var spectrum = new Complex[Window];
        for (var x = 0; x < width; x++)
        {
            // Centres the window on the column; what lies outside the clip counts as silence.
            var start = (int)((double)x / width * clip.Length) - Window / 2;
            for (var i = 0; i < Window; i++)
            {
                var sample = start + i >= 0 && start + i < clip.Length ? clip.Channels[0][start + i] : 0;
                // Fades the window to zero at its edges, whose steps would otherwise smear over
                // all frequencies.
                spectrum[i] = sample * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Window));
            }
            Transform(spectrum);
            for (var y = 0; y < height; y++)
            {
                // Ten octaves, from 40 Hz up.
                var frequency = 40 * Math.Pow(clip.Rate / 2.0 / 40, 1 - (double)y / height);
                // At 44100 Hz, 440 Hz falls into bin 20. A full sine peaks at Window / 4 after the
                // fading, so the factor 4 brings it to 0 dB; 1e-9 keeps silence from being the
                // logarithm of zero.
                var loud = 20 * Math.Log10(spectrum[Math.Min((int)(frequency * Window / clip.Rate), Window / 2)].Magnitude / Window * 4 + 1e-9);
                // -90 dB and less is darkest, -10 dB and more is lightest.
                var light = (byte)Math.Clamp((loud + 90) / 80 * 255, 0, 255);
                picture.SetPixel(x, y, new SKColor(light, (byte)(light * light / 255), (byte)(60 + light / 3)));
            }
        }
        using var file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 90);
    }

    private static void Transform(Complex[] values)
    {
        // Sorts the values by their index with its bits reversed, as the steps below expect; of 8
        // values, 1 and 4 change places. `i < j` swaps each pair only once.
        for (int i = 1, j = 0; i < values.Length; i++)
        {
            var bit = values.Length >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (values[i], values[j]) = (values[j], values[i]);
        }
        for (var size = 2; size <= values.Length; size <<= 1)
        {
            var turn = Complex.FromPolarCoordinates(1, -2 * Math.PI / size);
            for (var start = 0; start < values.Length; start += size)
            {
                var factor = Complex.One;
                for (var i = start; i < start + size / 2; i++)
                {
                    var odd = values[i + size / 2] * factor;
                    (values[i], values[i + size / 2]) = (values[i] + odd, values[i] - odd);
                    factor *= turn;
                }
            }
        }
    }
}
