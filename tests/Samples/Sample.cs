using App;
using Engine;
using Hivorn;

namespace Samples;

/// <summary>A small running example: a component on a screen of its own, which says what it does.</summary>
public abstract class Sample : Component
{
    private const int LinesOnScreen = 22;

    private readonly Node m_lines;

    protected Sample(string about)
    {
        About = about;
        Kit.Screen(Node.Named(NameOf(GetType()))).Holding(
            Kit.Paragraph(Look.Body, about).AtTop(200, 90, Look.Margin),
            Kit.Column(20).As(out m_lines).AtTop(0, 1160, Look.Margin).FitsHeight());
        Stage = Node.Add(new Node("Stage").AtTop(760, 340, Look.Margin));
    }

    public string About { get; }
    /// <summary>Room for whatever it shows.</summary>
    protected Node Stage { get; }
    public List<string> Said { get; } = [];
    /// <summary>The game it runs in.</summary>
    public Runtime Game => Node.Runtime!;

    /// <summary>Called before the game begins: for services of the sample's own.</summary>
    protected virtual void Prepare() { }

    public void Say(string line)
    {
        Said.Add(line);
        if (m_lines.Children.Count == LinesOnScreen) m_lines.Children[0].Destroy();
        m_lines.Add(Kit.Text(Look.Label, line));
    }

    /// <summary>Repeats what the log says, for a sample that shows what goes wrong.</summary>
    protected void RepeatErrors() => Game.Logged += line =>
    {
        if (line.Kind >= LogKind.Error) Say($"{line}");
    };

    // ---- all of them

    public static IReadOnlyList<Type> All { get; } = [.. typeof(Sample).Assembly.GetTypes()
        .Where(type => type is { IsAbstract: false } && type.IsSubclassOf(typeof(Sample)))
        .OrderBy(NameOf)];

    public static string NameOf(Type sample) => sample.Name.Replace("Sample", "").ToLowerInvariant();

    /// <summary>`frame` lets one frame pass, `hear` gets the log.</summary>
    public static Sample Start(IHost host, Type type, Action<Runtime> frame, Action<LogLine> hear)
    {
        var isInGame = type.IsSubclassOf(typeof(GameSample));
        var runtime = isInGame ? QuorviGame.Start(host) : new Runtime(host);
        runtime.Logged += hear;
        var sample = (Sample)Activator.CreateInstance(type)!;
        sample.Prepare();
        while (isInGame && !runtime.IsPlayable) frame(runtime);
        if (isInGame) ApplicationContext.GetContext()!.ConfigureObject(sample);
        runtime.Scenes.AddRoot(new Canvas(order: 1).Node.Holding(sample.Node));
        return sample;
    }
}

/// <summary>A sample that has the services of the running game in its fields.</summary>
public abstract class GameSample(string about) : Sample(about);
