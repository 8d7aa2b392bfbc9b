namespace Engine.Tests;

/// <summary>A running game without a window, with a scene that is empty at first.</summary>
public sealed class TestRun : IDisposable
{
    private readonly bool m_ownsFolder;

    public TestRun(string? folder = null)
    {
        m_ownsFolder = folder == null;
        Host = new HeadlessHost(folder ?? Directory.CreateTempSubdirectory("quorvi-").FullName);
        Game = new Runtime(Host);
        Game.Logged += line => { if (line.Kind >= LogKind.Error) Errors.Add(line.ToString()); };
    }

    public HeadlessHost Host { get; }
    public Runtime Game { get; }
    public List<string> Errors { get; } = [];

    public void Frames(int count = 1, double seconds = 1.0 / 60)
    {
        for (var i = 0; i < count; i++)
        {
            Host.Pass(seconds);
            Game.Frame();
        }
    }

    public void Dispose()
    {
        Game.Dispose();
        if (m_ownsFolder) Directory.Delete(Host.DataFolder, true);
    }
}
