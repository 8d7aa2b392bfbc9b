using App.Core.Support;
using Common.Localization;
using Common.Platform;

namespace App.Core.SceneManagers;

/// <summary>Tells the player that the start has ended, instead of letting him wait for ever.</summary>
internal static class FailedStart
{
    public static void Tell(string reason)
    {
        // Half of the game has not taken its records yet: the files know better.
        foreach (var store in ApplicationContext.GetContext()?.GetBeansByInterface<IDataManager>() ?? []) store.StopSaving();
        LocalizationController.LoadTexts();
        var dialog = ServiceCanvas.Current.Add(new ServiceDialog(AssetCatalog.Picture("lifebuoy"), Look.Red));
        dialog.Title = T("start/failed");
        dialog.Description = T("start/failed_text");
        dialog.SetAccept(T("start/support"), () => SupportLetter.Write(reason));
        dialog.SetDecline(T("start/close"), Runtime.Current.Quit);
    }

    private static string T(string key) => TranslationManager.TranslateRaw(key, "start");
}
