using Sounds;

// Makes all sounds of the game: `dotnet run --project tools/Sounds -- FOLDER [PICTURES]`.
// The second folder gets a spectrogram of each.
if (args.Length == 0 || args[0].StartsWith('-'))
{
    Console.Error.WriteLine("Say where to put the sounds, such as src/Game/Common/Sound/Content.");
    return 1;
}

// What is heard all the time lies a little below what is rare.
const double Rare = -20, Often = -23, Background = -21;
var sounds = new (string Name, Func<Clip> Make, double Loudness)[]
{
    ("sound_click", Effects.Click, Often),
    ("clicker_tap", Effects.Tap, Often),
    ("sound_open", Effects.Open, Often),
    ("sound_reward", Effects.Reward, Rare),
    ("sound_coins", Effects.Coins, Rare),
    ("music_background", Music.Make, Background),
};

Directory.CreateDirectory(args[0]);
Console.WriteLine($"{"name",-18}{"seconds",8}{"loudness",10}{"peak",8}{"seam",8}");
foreach (var (name, make, loudness) in sounds)
{
    var clip = make();
    clip.Scale(Math.Pow(10, (loudness - Loudness.Measure(clip.Channels, clip.Rate)) / 20));
    WaveWriter.Write(clip, Path.Combine(args[0], $"{name}.wav"));
    if (args.Length > 1) Spectrogram.Draw(clip, Path.Combine(Directory.CreateDirectory(args[1]).FullName, $"{name}.png"));

    // The step from the last sample to the first, against the largest step inside.
    var samples = clip.Channels[0];
    var largest = Enumerable.Range(1, samples.Length - 1).Max(i => Math.Abs(samples[i] - samples[i - 1]));
    Console.WriteLine(
        $"{name,-18}{clip.Seconds,8:0.000}{Loudness.Measure(clip.Channels, clip.Rate),10:0.0}{20 * Math.Log10(clip.Peak),8:0.0}{Math.Abs(samples[0] - samples[^1]) / largest,8:0.00}");
}
return 0;
