namespace App.Core.UI.Windows.InputPopup;

/// <summary>A field for one line, under what is asked.</summary>
public sealed partial class InputPopupView : WindowView
{
    private InputPopupConfig? m_Config;

    public override Button BackButton => m_DeclineButton;

    public void Configure(InputPopupConfig config)
    {
        // Another window may have covered this one: what was typed stays.
        if (!ReferenceEquals(m_Config, config)) m_Input.Text = "";
        m_Config = config;
        m_Title.Content = config.Title;
        m_Description.Content = config.Description;
        m_InputDescription.Content = config.InputDescription;
        m_AcceptText.Content = config.AcceptText;
        m_DeclineText.Content = config.DeclineText;

        m_Input.Kind = config.ContentType;
        m_Input.Limit = config.CharacterLimit;
        m_Input.Validator = config.CustomInputValidator == nameof(LowercaseAlphanumericLatinValidator)
            ? LowercaseAlphanumericLatinValidator.Validate
            : config.CharacterValidation;
        m_Input.OnChanged.ReplaceAll(text => m_AcceptButton.Interactable = text.Length >= config.CharacterLimit);
        m_AcceptButton.Interactable = m_Input.Text.Length >= config.CharacterLimit;
        m_AcceptButton.OnClick.ReplaceAll(() => Choose(() => config.AcceptAction(m_Input.Text)));
        m_DeclineButton.OnClick.ReplaceAll(() => Choose(config.DeclineAction));

        void Choose(Action? action)
        {
            if (config.CloseOnAccept) RunOnce(action + (Action)Close);
            else action?.Invoke();
        }
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (!isActive) m_Input.LeaveKeyboard();
        else if (m_Config is { AutoOpenKeyboard: true }) m_Input.TakeKeyboard();
    }
}
