using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

/// <summary>Notices outside the window, in the place where the system shows them. The system may take long to answer: the game never waits for it.</summary>
internal sealed partial class SystemNotifications
{
    private readonly List<uint> m_shown = [];
    private Task m_last = Task.CompletedTask;

    public void Show(string title, string text) => Do(() =>
    {
        // Desktops on Linux read the text as markup, but not the title.
        if (OperatingSystem.IsLinux()) text = text.Replace("&", "&amp;").Replace("<", "&lt;");
        if (AskPermission() && Show(title, text, 0, 0, 0) is var id and not 0) m_shown.Add(id);
        else Log.Info("notifications", $"not shown: {title} ({SDL_GetError()})");
    });

    /// <summary>Takes back what was shown: whoever is back in the game has no use for it.</summary>
    public void TakeBack() => Do(() =>
    {
        foreach (var id in m_shown) Remove(id);
        m_shown.Clear();
    });

    /// <summary>Whether all of it came to an end in that time.</summary>
    public bool Finish(TimeSpan patience) => m_last.Wait(patience);

    /// <summary>Calls the system beside the game, one call after the other.</summary>
    private void Do(Action call) => m_last = m_last.ContinueWith(_ =>
    {
        try { call(); }
        catch (Exception e) { Log.Exception("notifications", e); }
    }, System.Threading.Tasks.TaskScheduler.Default);

    [LibraryImport("SDL3", EntryPoint = "SDL_RequestNotificationPermission")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool AskPermission();

    [LibraryImport("SDL3", EntryPoint = "SDL_ShowNotification", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint Show(string title, string text, nint image, nint actions, int actionCount);

    [LibraryImport("SDL3", EntryPoint = "SDL_RemoveNotification")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool Remove(uint id);
}
