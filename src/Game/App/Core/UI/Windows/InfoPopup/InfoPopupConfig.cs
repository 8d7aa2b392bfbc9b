namespace App.Core.UI.Windows.InfoPopup;

/// <summary>A title, a text and one or two buttons. Empty button texts become "OK" and "Cancel" in the player's language.</summary>
public sealed record InfoPopupConfig(
    string Title,
    string Description,
    Action? AcceptAction = null,
    string AcceptText = "",
    Action? DeclineAction = null,
    string DeclineText = "",
    bool EnableDeclineButton = false,
    bool CloseOnAccept = true);
public sealed class OpenInfoPopupSignal : ISignal<InfoPopupConfig>;
