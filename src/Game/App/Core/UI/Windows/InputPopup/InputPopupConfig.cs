namespace App.Core.UI.Windows.InputPopup;

/// <summary>Asks for one line of text, as long as the limit.</summary>
public sealed record InputPopupConfig(
    TextFieldKind ContentType,
    Func<string, int, char, char>? CharacterValidation,
    string Title,
    string Description,
    string InputDescription,
    Action<string> AcceptAction,
    int CharacterLimit,
    string AcceptText,
    Action? DeclineAction,
    string DeclineText,
    bool CloseOnAccept = true,
    bool AutoOpenKeyboard = false,
    string CustomInputValidator = "");
public sealed class OpenInputPopupSignal : ISignal<InputPopupConfig>;
