/*
 * Synthesises a stereo loop of 20 bars, 4 beats of 0.75 s each, so 60 s. Make lays pad, bass and
 * keys for each bar, then the melody, into one dry clip, and AddRoom turns that into the finished
 * clip with echoes. Each instrument hands a function of time to Add, which converts beats to
 * samples and sums them with AddLooped, so voices may overlap and cross either end of the loop.
 */
namespace Sounds;

/// <summary>A calm minute that begins again without a seam: every tail, the room's too, goes on at the beginning.</summary>
public static class Music
{
    private const int Rate = 22050;
    private const double Beat = 0.75;
    private const int BeatsInBar = 4;

    /// <summary>
    /// Notes are numbered in semitones, 69 being 440 Hz. A chord needs at least four Notes, because
    /// the figure in Make picks them by index up to 3.
    /// </summary>
    private sealed record Chord(int Bass, params int[] Notes);

    private static readonly Chord
        s_home = new(38, 54, 57, 61, 64), s_third = new(42, 52, 57, 61, 64), s_minor = new(35, 54, 57, 61, 62),
        s_fourth = new(43, 54, 57, 59, 62), s_second = new(40, 55, 59, 62, 66), s_open = new(45, 55, 59, 62, 64);

    /// <summary>
    /// Has to stand below the chords: static fields are set in the order of the text, and above
    /// them it would be filled with nulls.
    /// </summary>
    private static readonly Chord[] s_bars =
    [
        s_home, s_third, s_minor, s_fourth, s_second, s_open, s_home, s_home,
        s_fourth, s_third, s_second, s_open,
        s_home, s_third, s_minor, s_fourth, s_second, s_open, s_home, s_home,
    ];

    /// <summary>Beat and note.</summary>
    private static readonly (double Beat, int Note)[] s_melody =
    [
        (1, 78), (2.5, 76), (4, 73), (6.5, 69), (9, 74), (10.5, 73), (11, 69), (13, 71), (14.5, 69),
        (16, 71), (17.5, 74), (19, 78), (21, 76), (22.5, 74), (24, 69), (29, 66), (30.5, 69),
        (33, 83), (36.5, 81), (41, 78), (45, 76), (46.5, 74),
        (49, 78), (50.5, 81), (52, 76), (54.5, 73), (57, 74), (58.5, 78), (61, 74), (62.5, 71),
        (64, 71), (66, 74), (67.5, 76), (69, 74), (71, 71), (72, 69), (73.5, 66), (77, 64),
    ];

    public static Clip Make()
    {
        var dry = new Clip(Rate, s_bars.Length * BeatsInBar * Beat, 2);
        // The fixed seed gives the same music on each run. All random shifts come from this one
        // sequence, so adding, removing or reordering a draw changes those after it.
        var random = new Random(11);
        for (var bar = 0; bar < s_bars.Length; bar++)
        {
            var (chord, start) = (s_bars[bar], bar * BeatsInBar);
            foreach (var note in chord.Notes) AddPad(dry, start, BeatsInBar, note, 0.030);
            AddBass(dry, start, 2.6, chord.Bass, 0.16);
            AddBass(dry, start + 3, 0.9, chord.Bass + 7, 0.09);
            // The chord again as single keys, each a little late and a little softer, as a hand would play them.
            for (var i = 0; i < chord.Notes.Length; i++)
                AddKey(dry, start + 0.03 * i + random.NextDouble() * 0.01, chord.Notes[i], 0.060 + random.NextDouble() * 0.012);
            // Indexes into the chord's notes, played an octave higher on every half beat from 1.5
            // to 3.5 of the bar.
            int[] figure = [0, 2, 1, 3, 2];
            for (var i = 0; i < figure.Length; i++)
                AddKey(dry, start + 1.5 + i * 0.5 + random.NextDouble() * 0.015, chord.Notes[figure[i]] + 12, 0.022 + random.NextDouble() * 0.008);
        }
        foreach (var (beat, note) in s_melody) AddPluck(dry, beat + random.NextDouble() * 0.015, note, 0.085);
        return AddRoom(dry);
    }

    private static double Frequency(int note) => 440 * Math.Pow(2, (note - 69) / 12.0);

    /// <summary>Swells in and out over its neighbours; each side is tuned a hair apart, which makes it wide.</summary>
    private static void AddPad(Clip clip, double beat, double beats, int note, double volume)
    {
        // For a bar of 4 beats this is 4.5 s. The pad starts 0.8 beats early and ends 1.2 beats
        // into the next bar, so neighbouring chords cross over.
        var length = (beats + 2) * Beat;
        for (var side = 0; side < 2; side++)
            foreach (var cents in new[] { side == 0 ? -5.0 : 5.0, side == 0 ? 3.0 : -3.0 })
                Add(clip, side, beat - 0.8, length, t =>
                {
                    var phase = 2 * Math.PI * Frequency(note) * Math.Pow(2, cents / 1200) * t;
                    // The sine is zero at both ends, so the swell has no click. It must not go
                    // below zero in between, since a negative number to the power of 1.4 is NaN.
                    return volume * Math.Pow(Math.Sin(Math.PI * t / length), 1.4) * (Math.Sin(phase) + 0.28 * Math.Sin(2 * phase) + 0.10 * Math.Sin(3 * phase));
                });
    }

    private static void AddBass(Clip clip, double beat, double beats, int note, double volume)
    {
        // The extra quarter second is the release, over which the volume falls to zero.
        var length = beats * Beat + 0.25;
        Add(clip, beat, length, 0, t =>
        {
            var phase = 2 * Math.PI * Frequency(note) * t;
            return volume * Math.Min(1, t / 0.03) * Math.Min(1, (length - t) / 0.25)
                * Math.Exp(-t * 0.5) * (Math.Sin(phase) + 0.35 * Math.Sin(2 * phase) + 0.08 * Math.Sin(3 * phase));
        });
    }

    /// <summary>An electric piano, played softly.</summary>
    private static void AddKey(Clip clip, double beat, int note, double volume) => Add(clip, beat, 2.6, (note - 62) / 40.0, t =>
    {
        var phase = 2 * Math.PI * Frequency(note) * t;
        // This overtone bends the phase below instead of being added to the sound. It is weaker
        // for notes above 400 Hz: at 800 Hz it has half its strength.
        var tine = 0.5 * Math.Exp(-t * 9) * Math.Sin(7 * phase) * Math.Min(1, 400 / Frequency(note));
        // The bending fades faster than the volume, so the tone grows purer as it dies. After 2.6
        // s the decay alone would still leave about 1%, which the last ramp takes to zero.
        return volume * Math.Min(1, t / 0.006) * Math.Exp(-t * 1.7) * Math.Min(1, (2.6 - t) / 0.3)
            * Math.Sin(phase + 0.9 * Math.Exp(-t * 2.5) * Math.Sin(phase) + 0.12 * tine);
    });

    /// <summary>A thumb piano.</summary>
    private static void AddPluck(Clip clip, double beat, int note, double volume) => Add(clip, beat, 2.2, 0.25, t =>
    {
        var phase = 2 * Math.PI * Frequency(note) * t;
        return volume * Math.Min(1, t / 0.004) * Math.Min(1, (2.2 - t) / 0.3)
            * (Math.Exp(-t * 2.6) * Math.Sin(phase) + 0.16 * Math.Exp(-t * 9) * Math.Sin(2.76 * phase));
    });

    /// <summary>`place` runs from -1, the left, to 1.</summary>
    private static void Add(Clip clip, double beat, double length, double place, Func<double, double> sound)
    {
        // Cosine and sine keep the summed power the same at each place: -1 gives 1.4 and 0, the
        // middle gives 0.99 on both sides.
        var angle = (Math.Clamp(place, -1, 1) + 1) * Math.PI / 4;
        Add(clip, 0, beat, length, t => sound(t) * Math.Cos(angle) * 1.4);
        Add(clip, 1, beat, length, t => sound(t) * Math.Sin(angle) * 1.4);
    }

    private static void Add(Clip clip, int channel, double beat, double length, Func<double, double> sound)
    {
        // May be negative: the first pad starts at beat -0.8, sample -13230, which AddLooped wraps
        // to 1309770.
        var start = (int)Math.Round(beat * Beat * Rate);
        for (var i = 0; i < length * Rate; i++) clip.AddLooped(channel, start + i, (float)sound((double)i / Rate));
    }

    /// <summary>Four echoes that feed each other. The loop runs through them twice: the second time they are full from the end of the first.</summary>
    private static Clip AddRoom(Clip dry)
    {
        // Lengths in samples, about 46 to 82 ms. They have no common factor, so the echoes seldom
        // fall together.
        int[] delays = [1021, 1277, 1549, 1801];
        var lines = delays.Select(delay => new double[delay]).ToArray();
        var damped = new double[4];
        var wet = new Clip(Rate, dry.Seconds, 2);
        for (var pass = 0; pass < 2; pass++)
            for (var i = 0; i < dry.Length; i++)
            {
                // Counts on through both passes. Starting again at 0 would make the ring buffers
                // jump, as the loop is no multiple of their lengths.
                var at = (long)pass * dry.Length + i;
                var heard = new double[4];
                for (var line = 0; line < 4; line++)
                {
                    // The slot still holds what was written one delay ago; it has to be read
                    // before it is overwritten below.
                    heard[line] = lines[line][at % delays[line]];
                    // Moves only 45% of the way to the new value, so high tones die sooner than
                    // low ones.
                    damped[line] += 0.45 * (heard[line] - damped[line]);
                }
                // Mixes the four lines without changing their energy: 1, 0, 0, 0 becomes -0.5,
                // 0.5, 0.5, 0.5. Only the factor 0.84 and the damping let the echoes fade.
                var half = damped.Sum() / 2;
                for (var line = 0; line < 4; line++) lines[line][at % delays[line]] = dry.Channels[line % 2][i] + 0.84 * (half - damped[line]);
                // Assigns instead of adding, so the second pass replaces the first.
                for (var side = 0; side < 2; side++) wet.Channels[side][i] = (float)(dry.Channels[side][i] + 0.22 * (heard[side] + heard[side + 2]));
            }
        return wet;
    }
}
