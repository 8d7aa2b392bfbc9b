namespace App.Core.UI.Windows.InfoPopup;

/// <summary>Tells the player that something is still on its way.</summary>
public static class LoadingPopupConverter
{
    public static void OpenLoadingPopup(IEventManager eventManager, string loadEntity) =>
        eventManager.TriggerEvent<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig(
            TranslationManager.TranslateRaw("pending", "general"),
            TranslationManager.Format("loading_content/wait", "general", loadEntity)));
}
