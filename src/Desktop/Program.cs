using App;
using Common.Platform;
using Desktop;
using Engine;

const string Name = "Quorvi";

LogFile? log = null;

try
{
    if (!StartOptions.TryRead(args, out var options)) return Refuse(StartOptions.Usage);
    var content = Path.Combine(AppContext.BaseDirectory, "Content");
    // A click on a program inside a zip takes out the program alone.
    if (!Directory.Exists(content)) return Refuse($"{Name} was started without its folder. Unpack the whole folder first, then start {Name} from there.");

    FirstUse.Prepare();
    var folder = options.DataFolder ?? DesktopHost.FolderFor(Name);
    log = new LogFile(folder);
    // What other threads say, too, and what comes before the game.
    Log.Unheard = log.Write;
    var folderLock = FolderLock.Await(folder);
    var linkBox = new LinkBox(folder);
    if (folderLock == null)
    {
        DesktopHost.LetOthersComeUp();
        if (linkBox.Leave(options.Link, () => (folderLock = FolderLock.Take(folder)) != null)) return 0;
        if (folderLock == null) return Refuse($"{Name} is running already, but does not answer.");
        // It lies in the box, which is this copy's own now.
        options = options with { Link = "" };
    }
    using var _ = folderLock;

    var host = new DesktopHost(new DesktopSettings(Name, "com.quorvi.app", folder, content));
    using var game = QuorviGame.Start(host);
    game.Logged += log.Write;
    var links = game.State<PlatformServices>().Links;
    links.LaunchLink = options.Link;
    game.Tasks.Start(linkBox, linkBox.Watch(game, link =>
    {
        host.BringUp();
        if (link != "") links.Activated.Raise(link);
    }));
    game.Tasks.Start(folderLock, folderLock.Keep());
    if (options.SettingsFile != null) ServiceSettings.Use(options.SettingsFile);
    host.OnLost(game.Quit);
    host.WhileHeld(game.Frame);
    FrameLoop.Run(game, host, whenPlayable: () =>
    {
        ShowIcon(host);
        // While the loading screen fades.
        DesktopHost.ReturnMemory();
    });
    return 0;
}
catch (Exception e)
{
    log?.Write(new LogLine(LogKind.Exception, "the program ends", e.ToString()));
    return Refuse($"{Name} cannot go on: {e.Message}");
}
finally { log?.Dispose(); }

static void ShowIcon(DesktopHost host)
{
    try { host.SetIcon(new BitmapSprite("icon", () => File.OpenRead(Path.Combine(AppContext.BaseDirectory, "quorvi.ico")))); }
    catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException) { Log.Warning(typeof(Program), $"no icon: {e.Message}"); }
}

int Refuse(string reason)
{
    log?.Write(new LogLine(LogKind.Error, reason));
    Console.Error.WriteLine(reason);
    DesktopHost.ShowProblem(Name, reason);
    return 1;
}
