using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

/// A notice outside the window, in the place where the system shows them.
internal static partial class SystemNotification
{
    public static void Show(string title, string text)
    {
        // Desktops on Linux read the text as markup, but not the title.
        if (OperatingSystem.IsLinux()) text = text.Replace("&", "&amp;").Replace("<", "&lt;");
        if (!AskPermission() || Show(title, text, 0, 0, 0) == 0)
            Log.Info("notifications", $"not shown: {title} ({SDL_GetError()})");
    }

    [LibraryImport("SDL3", EntryPoint = "SDL_RequestNotificationPermission")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool AskPermission();

    [LibraryImport("SDL3", EntryPoint = "SDL_ShowNotification", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint Show(string title, string text, nint image, nint actions, int actionCount);
}
