using App.Core.Windows;
using Engine;
using Engine.Tests;
using Utils;

namespace Game.Tests;

/// <summary>A running game with the game's window manager, and all that its observers hear.</summary>
internal sealed class WindowsRun : IDisposable, IWindowStatementObserver, IWindowStackObserver
{
    private readonly TestRun m_run = new();
    private readonly Node m_parent = new("Popup canvas");

    public WindowsRun()
    {
        m_run.Game.Scenes.AddRoot(m_parent);
        m_run.Game.Logged += line => Sounds += line.Message == "play sound_open" ? 1 : 0;
        Manager = new ExampleWindowManagerFactory(new EngineLogger().WithPrefix("[Window Manager]: "), new AudioService())
            .CreateWindowManager(null, [this]);
        Manager.StackEvents.Attach(this);
    }

    public IWindowsManager Manager { get; }
    public List<string> Heard { get; } = [];
    public List<string> Errors => m_run.Errors;
    public int Sounds { get; private set; }
    public DefaultFade? Dimmer => m_parent.GetInChildren<DefaultFade>();

    public TestWindow Add(string key, Func<IWindowBuilder, IWindowBuilder>? options = null)
    {
        var window = m_parent.Add(new TestWindow { Name = key });
        var builder = Manager.Declare(key);
        (options?.Invoke(builder) ?? builder).Submit(window);
        return window;
    }

    public void Pass(double seconds) => m_run.Frames((int)Math.Round(seconds * 60));
    public void FrameWithoutTime() => m_run.Frames(1, seconds: 0);

    /// <summary>What was heard since the last time.</summary>
    public string Listen(double seconds = 1)
    {
        Pass(seconds);
        var heard = string.Join(", ", Heard);
        Heard.Clear();
        return heard;
    }

    public string Visible => string.Join(" ", m_parent.Children.Where(x => x.ActiveSelf && x.Get<TestWindow>() != null).Select(x => x.Name));

    public void NotifyOnStateChanged(string windowKey, string stateKey) => Heard.Add($"{windowKey} {stateKey}");
    public void NotifyOnStackChanged(StackOperationInfo info) => Heard.Add($"{info.StackOperationName} {info.TopWindow ?? "-"} {info.StackCount}");
    public void Dispose() => m_run.Dispose();

    internal sealed class TestWindow : WindowView;
}
