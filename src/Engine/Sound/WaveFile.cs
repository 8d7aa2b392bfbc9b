using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Reads sounds from WAV files of 16 bits a sample.</summary>
public static class WaveFile
{
    public static Sound Read(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
            throw new InvalidDataException($"{name} is no WAV file");
        int channels = 0, rate = 0;
        for (var rest = file[12..]; rest.Length >= 8;)
        {
            var length = Math.Min(BinaryPrimitives.ReadInt32LittleEndian(rest[4..]), rest.Length - 8);
            if (length < 0) break;
            var chunk = rest.Slice(8, length);
            if (rest[..4].SequenceEqual("fmt "u8))
            {
                var format = BinaryPrimitives.ReadInt16LittleEndian(chunk);
                var bits = BinaryPrimitives.ReadInt16LittleEndian(chunk[14..]);
                if (format != 1 || bits != 16) throw new InvalidDataException($"{name} has another format than 16 bits a sample");
                channels = BinaryPrimitives.ReadInt16LittleEndian(chunk[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
            }
            else if (rest[..4].SequenceEqual("data"u8) && channels > 0)
                return new Sound(name, MemoryMarshal.Cast<byte, short>(chunk[..(length & ~1)]).ToArray(), channels, rate);
            rest = rest[Math.Min(rest.Length, 8 + length + (length & 1))..];
        }
        throw new InvalidDataException($"{name} holds no sound");
    }
}
