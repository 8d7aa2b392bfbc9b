using System.Numerics;
using App;
using App.Core.Windows;
using Common.Data;
using Engine;
using Hivorn;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>Plays the real game without a window: lets time pass, taps what a player would tap, reads what he would read.</summary>
public class GameDriver : IDisposable
{
    private const double FrameLength = 1.0 / 60;
    /// <summary>Longer steps would let a timer miss its moment.</summary>
    private const double LongestStep = 0.25;
    private static readonly TimeSpan s_timeToLook = TimeSpan.FromSeconds(0.5);

    private readonly bool m_ownsFolder;
    private readonly string m_content;
    private DateTimeOffset m_lastTap;

    /// <summary>Starts a game in an empty folder of its own, or in one that is prepared.</summary>
    public GameDriver(string? folder = null, string language = "en", string? content = null, int seed = 1)
    {
        m_ownsFolder = folder == null;
        Folder = folder ?? Directory.CreateTempSubdirectory("quorvi-").FullName;
        m_content = content ?? Path.Combine(AppContext.BaseDirectory, "Content");
        Game = Start(new HeadlessHost(Folder) { Language = language, ContentFolder = m_content, Seed = seed });
    }

    /// <summary>Starts a game on a host that lets time pass by itself.</summary>
    protected GameDriver(IHost host)
    {
        (Folder, m_content) = (host.DataFolder, host.ContentFolder);
        Game = Start(host);
    }

    public string Folder { get; }
    public HeadlessHost Host => (HeadlessHost)Game.Host;
    public Runtime Game { get; private set; }
    public List<string> Lines { get; } = [];
    public List<string> Errors { get; } = [];

    // ---- time

    public virtual void Frame(double seconds = FrameLength)
    {
        Host.Pass(seconds);
        Game.Frame();
    }

    /// <summary>Waits until the game stands there and nothing covers it any more.</summary>
    public void Play()
    {
        if (!Until(() => Game.IsPlayable)) throw new TimeoutException($"the game did not start: {string.Join("\n", Errors)}");
        Pass(0.5);
    }

    /// <summary>Lets time pass with the game on screen.</summary>
    public void Pass(double seconds)
    {
        for (; seconds > 1e-9; seconds -= LongestStep) Frame(Math.Min(seconds, LongestStep));
    }

    /// <summary>The game is minimised for so long; nothing is played meanwhile.</summary>
    public void Away(double seconds)
    {
        Host.Send(new HostEvent.Visible(false));
        Frame();
        Host.Pass(seconds);
        Host.Send(new HostEvent.Visible(true));
        Frame();
    }

    /// <summary>Lets frames pass until something holds; answers whether it did.</summary>
    public bool Until(Func<bool> holds, double seconds = 60)
    {
        for (var passed = 0.0; passed < seconds; passed += FrameLength)
        {
            if (holds()) return true;
            Frame();
            Thread.Yield();
        }
        return holds();
    }

    /// <summary>Closes the window, stays away, and starts the game again on the same folder. Something may happen to the folder meanwhile.</summary>
    public void Restart(double secondsAway = 0, Action? meanwhile = null) => StartAgain(secondsAway, meanwhile ?? (() => { }));

    /// <summary>The process ends without a word, as after a power cut, and the game starts again on what was saved by then.</summary>
    public void Kill(double secondsAway = 0)
    {
        var saved = Directory.CreateTempSubdirectory("quorvi-").FullName;
        Copy(Folder, saved);
        StartAgain(secondsAway, () =>
        {
            Directory.Delete(Folder, true);
            Copy(saved, Folder);
            Directory.Delete(saved, true);
        });
    }

    public static void Copy(string folder, string to)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    private void StartAgain(double secondsAway, Action before)
    {
        var (now, zone, language) = (Host.UtcNow, Host.Zone, Host.Language);
        Game.Dispose();
        before();
        Game = Start(new HeadlessHost(Folder)
        {
            UtcNow = now.AddSeconds(secondsAway),
            Zone = zone,
            Language = language,
            ContentFolder = m_content,
            Seed = Game.Host.Seed + 1,
        });
    }

    // ---- the screen

    /// <summary>What can be seen, from the back to the front.</summary>
    public IEnumerable<Node> Shown => Game.Renderer.Canvases.SelectMany(canvas => Seen(canvas.Node));

    /// <summary>The object and what hangs below it, without what is hidden.</summary>
    public static IReadOnlyList<Node> Seen(Node node)
    {
        var seen = new List<Node>();
        Add(node);
        return seen;

        void Add(Node node)
        {
            if (!node.ActiveSelf || node.Get<AlphaGroup>() is { Alpha: 0 }) return;
            seen.Add(node);
            foreach (var child in node.Children) Add(child);
        }
    }

    public IEnumerable<string> Texts => Shown.Select(node => node.Get<Text>()).OfType<Text>().Select(text => text.Content).Where(text => text != "");
    public bool Shows(string text) => Texts.Any(shown => shown.Contains(text, StringComparison.Ordinal));

    /// <summary>The front object of that name or path, or the one that shows that text.</summary>
    public Node? Find(string nameOrText) =>
        Shown.LastOrDefault(node => node.Name == nameOrText || nameOrText.Contains('/') && node.Path.EndsWith("/" + nameOrText, StringComparison.Ordinal))
        ?? Shown.LastOrDefault(node => node.Get<Text>()?.Content == nameOrText);

    /// <summary>Whether a tap would meet it, and nothing that lies over it.</summary>
    public bool IsReachable(Node node)
    {
        var place = node.ToWorld(node.Rect.Center);
        var hit = Game.Pointer.HitAt(place);
        return hit != null && (hit.IsIn(node) || node.IsIn(hit)) && !IsCutOff(node, place);
    }

    /// <summary>A list shows only what lies between its edges.</summary>
    public static bool IsCutOff(Node node, Vector2 place)
    {
        for (var holder = node.Parent; holder != null; holder = holder.Parent)
            if (holder.Get<Mask>() != null && !holder.Rect.Contains(holder.FromWorld(place))) return true;
        return false;
    }

    private string Describe()
    {
        var controls = Shown.Where(node => node.Get<Control>() != null).Select(node => node.Name).Distinct();
        return $"{string.Join(" | ", Texts)}; to be tapped by name: {string.Join(" | ", controls)}";
    }

    /// <summary>A player puts away the popups that cover what he wants, scrolls to it, waits until a banner has left it, and takes a hint away.</summary>
    public void Tap(string nameOrText)
    {
        var node = Find(nameOrText) ?? throw new InvalidOperationException($"nothing on screen is called {nameOrText}; there is: {Describe()}");
        // Who taps again at once does not look.
        for (var popups = 0; popups < 5 && Game.Host.UtcNow - m_lastTap >= s_timeToLook && IsUnderAWindow(node); popups++)
        {
            Press(Key.Escape);
            Pass(1);
        }
        ScrollTo(node);
        for (var waited = 0; waited < 30 && IsUnder("TopPushPanel", node); waited++) Pass(0.25);
        if (IsUnder("Bubble", node))
        {
            Pass(1);
            Tap(Find("Bubble")!);
            Pass(0.5);
        }
        Tap(node);
    }

    private bool IsUnderAWindow(Node node) =>
        !IsReachable(node) && Find(Get<IWindowsManager>().Peek().TopWindowKey) is { } window && !node.IsIn(window);

    private void ScrollTo(Node node)
    {
        for (var turns = 0; turns < 60 && ListThatHides(node) is { } list; turns++)
        {
            var away = list.Node.FromWorld(node.ToWorld(node.Rect.Center)) - list.Node.Rect.Center;
            Roll(list.Node, list.Vertical ? new(0, Math.Sign(away.Y)) : new(-Math.Sign(away.X), 0));
            Pass(0.25);
        }
    }

    private static ScrollView? ListThatHides(Node node)
    {
        var place = node.ToWorld(node.Rect.Center);
        for (var holder = node.Parent; holder != null; holder = holder.Parent)
            if (holder.Get<ScrollView>() is { } list && !holder.Rect.Contains(holder.FromWorld(place))) return list;
        return null;
    }

    private bool IsUnder(string cover, Node node) =>
        !node.Path.Contains(cover, StringComparison.Ordinal)
            && Game.Pointer.HitAt(node.ToWorld(node.Rect.Center))?.Path.Contains(cover, StringComparison.Ordinal) == true;

    /// <summary>Taps one thing after the other, each once the one before has opened.</summary>
    public void Walk(params ReadOnlySpan<string> things)
    {
        foreach (var thing in things)
        {
            Tap(thing);
            Pass(1);
        }
    }

    /// <summary>The tabs that lead to the main screens.</summary>
    public static IReadOnlyList<string> Tabs { get; } = ["BusinessesToggle", "InvestmentsToggle", "ItemsToggle", "ProfileToggle", "ClickerToggle"];

    /// <summary>Opens one main screen after the other.</summary>
    public void LookAround()
    {
        foreach (var tab in Tabs)
            if (Find(tab) is { } found && IsReachable(found))
            {
                Tap(found);
                Pass(4);
            }
    }

    public void Tap(Node node) => Tap(node.ToWorld(node.Rect.Center));

    public virtual void Tap(Vector2 place)
    {
        m_lastTap = Game.Host.UtcNow;
        Host.Send(new HostEvent.PointerMoved(place));
        Host.Send(new HostEvent.PointerPressed(place));
        Frame();
        Host.Send(new HostEvent.PointerReleased(place));
        Frame();
    }

    /// <summary>Turns the wheel there.</summary>
    public virtual void Roll(Node node, Vector2 steps) => Host.Send(new HostEvent.Wheel(node.ToWorld(node.Rect.Center), steps));

    public virtual void Press(Key key)
    {
        Host.Send(new HostEvent.KeyPressed(key));
        Frame();
    }

    /// <summary>Into the field that was tapped.</summary>
    public virtual void Type(string text)
    {
        Host.Send(new HostEvent.TextTyped(text));
        Frame();
    }

    /// <summary>A controller, a view, a service or a saved record of the running game.</summary>
    public T Get<T>() where T : class => typeof(T).IsAssignableTo(typeof(IData))
        ? (T)Get<IDataManager>().GetData(typeof(T).Name).Object!
        : Game.Scenes.FindAll<T>(includeInactive: true).FirstOrDefault() ?? ApplicationContext.GetContext()!.GetBean<T>();

    // ---- the saved game

    /// <summary>A record of the newest saved file, as it lies there.</summary>
    public JObject? Saved(string record)
    {
        var folder = new DirectoryInfo(Path.Combine(Folder, "Data"));
        var newest = folder.Exists ? folder.GetFiles("Data*.json").MaxBy(file => file.LastWriteTimeUtc) : null;
        if (newest == null) return null;
        var text = JToken.Parse(File.ReadAllText(newest.FullName)).SelectToken($"$.ObjectRepositories[?(@.m_ObjectType == '{record}')].m_Object");
        return text == null ? null : JObject.Parse((string)text!);
    }

    public void Dispose()
    {
        Game.Dispose();
        if (m_ownsFolder) Directory.Delete(Folder, true);
    }

    private Runtime Start(IHost host)
    {
        var game = QuorviGame.Start(host);
        game.Logged += line =>
        {
            Lines.Add(line.ToString());
            // Lawsuits are back: logged where it stands out, but nothing is wrong.
            if (line.Kind >= LogKind.Error && line.Message != "RESTORE") Errors.Add(line.ToString());
        };
        return game;
    }
}
