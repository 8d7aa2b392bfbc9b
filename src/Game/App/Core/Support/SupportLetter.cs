using System.Globalization;
using System.Runtime.InteropServices;
using Common.Platform;
using Common.SupportMail;

namespace App.Core.Support;

/// <summary>A letter to support in the player's mail program, which already says what support needs to know.</summary>
internal static class SupportLetter
{
    /// <summary>Needs no other service: it is also written when the game could not start.</summary>
    public static void Write(string problem = "")
    {
        var game = Runtime.Current;
        var body = $"{TranslationManager.TranslateRaw("support_description", "support")}\n"
            + $"UID: {KeyOf<IUserIdController>(user => user.GetUserId())} | PID: {KeyOf<IPlayerIdController>(player => player.GetPlayerId())}\n"
            + $"App version: {AppInfo.Version} | Platform: {PlatformHelper.RunningPlatform} | "
            + $"Language: {new CultureInfo(game.Host.Language).EnglishName} | InstallMode: {AppInfo.InstallMode} | "
            + $"Build GUID: {typeof(AppInfo).Module.ModuleVersionId} | Device: {RuntimeInformation.OSDescription}"
            + (problem == "" ? "" : $"\n{problem}");
        game.Host.OpenUrl($"mailto:{PlatformServices.Current.Keys.SupportUrl}?subject={Uri.EscapeDataString(AppInfo.Name)}&body={Uri.EscapeDataString(body)}");
    }

    private static string KeyOf<T>(Func<T, string> key) => ApplicationContext.GetContext()?.GetBeansByInterface<T>() is [var owner, ..] ? key(owner) : "";
}
