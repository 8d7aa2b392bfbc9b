using App;
using Engine;

namespace Game.Tests;

/// Plays the real game without a window, in a folder of its own.
public sealed class GameDriver : IDisposable
{
    private readonly bool m_ownsFolder;

    public GameDriver(string? folder = null)
    {
        m_ownsFolder = folder == null;
        Folder = folder ?? Directory.CreateTempSubdirectory("quorvi-").FullName;
        Host = new HeadlessHost(Folder);
        Game = QuorviGame.Start(Host);
        Game.Logged += line =>
        {
            Lines.Add(line.ToString());
            if (line.Kind >= LogKind.Error) Errors.Add(line.ToString());
        };
    }

    public string Folder { get; }
    public HeadlessHost Host { get; }
    public Runtime Game { get; }
    public List<string> Lines { get; } = [];
    public List<string> Errors { get; } = [];

    public void Frame(double seconds = 1.0 / 60)
    {
        Host.Pass(seconds);
        Game.Frame();
    }

    /// Lets time pass, in steps that no timer notices.
    public void Pass(double seconds)
    {
        for (; seconds > 0; seconds -= 0.25) Frame(Math.Min(seconds, 0.25));
    }

    /// Lets frames pass until something holds; answers whether it did.
    public bool Until(Func<bool> holds, double seconds = 60)
    {
        for (var passed = 0.0; passed < seconds; passed += 1.0 / 60)
        {
            if (holds()) return true;
            Frame();
            Thread.Yield();
        }
        return holds();
    }

    public void Dispose()
    {
        Game.Dispose();
        if (m_ownsFolder) Directory.Delete(Folder, true);
    }
}
