/*
 * Writes a clip as a 44-byte head and its samples, the channels taking turns. The head comes
 * first, so its sizes are worked out from the clip's length; 36 + size counts all that follows the
 * first 8 bytes.
 */
namespace Sounds;

/// <summary>Writes 16-bit WAV files.</summary>
public static class WaveWriter
{
    public static void Write(Clip clip, string path)
    {
        using var file = new BinaryWriter(File.Create(path));
        var channels = clip.Channels.Length;
        var size = clip.Length * channels * 2;
        file.Write("RIFF"u8);
        file.Write(36 + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels);
        file.Write(clip.Rate);
        file.Write(clip.Rate * channels * 2);
        file.Write((short)(channels * 2));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(size);
        // A little noise below the last bit keeps quiet tails from crackling.
        var random = new Random(1);
        // Clamping comes before the cast, because a peak above full volume would otherwise wrap
        // round to the opposite sign.
        for (var i = 0; i < clip.Length; i++)
            foreach (var channel in clip.Channels)
                file.Write((short)Math.Clamp(Math.Round(channel[i] * 32767 + random.NextDouble() - random.NextDouble()), short.MinValue, short.MaxValue));
    }
}
