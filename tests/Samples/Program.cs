/*
 * Starts one sample by name, with a window or without, or lists them when no name fits. Show draws
 * frames until the window is closed; Run lets a fixed time pass and then prints what the sample
 * said. Both hand their own Frame to Sample.Start, which needs it to let a game load. The
 * temporary folder is deleted at the end, even after an exception.
 */
using Engine;
using Samples;

const double SecondsWithoutWindow = 12, FrameLength = 1.0 / 60;

var folder = Directory.CreateTempSubdirectory("quorvi-sample-").FullName;
// The name must come first and in lower case, as NameOf writes it; "--window" in front leads to
// the list.
var type = Sample.All.FirstOrDefault(type => args.Length > 0 && Sample.NameOf(type) == args[0]);
try
{
    if (type == null) List();
    else if (args.Contains("--window")) Show(type);
    else Run(type);
    // A bare call lists the samples and gives 0; an unknown name gives the same list but 1.
    return type != null || args.Length == 0 ? 0 : 1;
}
finally { Directory.Delete(folder, true); }

void List()
{
    using var game = new Runtime(new HeadlessHost(folder));
    Console.WriteLine("dotnet run --project tests/Samples -- NAME [--window]");
    foreach (var known in Sample.All) Console.WriteLine($"  {Sample.NameOf(known),-12}{((Sample)Activator.CreateInstance(known)!).About}");
}

void Complain(LogLine line)
{
    if (line.Kind >= LogKind.Error) Console.Error.WriteLine(line);
}

void Show(Type type)
{
    using var host = new DesktopHost(new DesktopSettings(args[0], "com.quorvi.sample", folder, Path.Combine(AppContext.BaseDirectory, "Content")));
    var runtime = Sample.Start(host, type, Frame, Complain).Game;
    while (!runtime.IsClosed) Frame(runtime);
    runtime.Dispose();

    void Frame(Runtime game)
    {
        game.Frame();
        host.Rest(FrameLength);
    }
}

void Run(Type type)
{
    var host = new HeadlessHost(folder);
    var sample = Sample.Start(host, type, Frame, Complain);
    // About 720 frames of 1/60 second, passed without waiting. Frames spent in Start on loading
    // are not counted.
    for (var passed = 0.0; passed < SecondsWithoutWindow; passed += FrameLength) Frame(sample.Game);
    Console.WriteLine($"{sample.About}\n{string.Join("\n", sample.Said.Select(line => "  " + line))}");
    sample.Game.Dispose();

    void Frame(Runtime game)
    {
        host.Pass(FrameLength);
        game.Frame();
    }
}
