namespace App.Core.UI.Windows.InfoPopup;

/// <summary>View of the info popup: one or two buttons under a message.</summary>
public sealed partial class InfoPopupView : WindowView
{
    private bool m_EndsWithAnswer;

    /// <summary>"Back" never presses a button that leads out of the game and leaves the message open.</summary>
    public override Button? BackButton => m_DeclineButton.Node.ActiveSelf ? m_DeclineButton : m_EndsWithAnswer ? m_AcceptButton : null;

    public void Configure(InfoPopupConfig config)
    {
        m_Title.Content = config.Title;
        m_Description.Content = config.Description;
        m_AcceptText.Content = config.AcceptText != "" ? config.AcceptText : TranslationManager.TranslateRaw("waitingdata/btn", "settings");
        m_DeclineText.Content = config.DeclineText != "" ? config.DeclineText : TranslationManager.TranslateRaw("cancel", "general");
        m_EndsWithAnswer = config.CloseOnAccept;
        m_DeclineButton.Node.SetActive(config.EnableDeclineButton);
        m_AcceptButton.OnClick.ReplaceAll(() => Choose(config.AcceptAction));
        m_DeclineButton.OnClick.ReplaceAll(() => Choose(config.DeclineAction));

        void Choose(Action? action)
        {
            // Closed first: the action may open the next popup.
            if (config.CloseOnAccept) RunOnce((Action)Close + action);
            else action?.Invoke();
        }
    }
}
