using Material.Icons;

namespace App.Core.Cards;

/// <summary>Writes a name on the player's card.</summary>
public sealed class RenameCardPopup : WindowView
{
    private readonly Button m_SubmitButton;
    private readonly TextField m_InputField;

    public RenameCardPopup()
    {
        Kit.Window(Node.Named("RenameCardPopup"),
            Kit.Text(Look.Title).Says(CardsConstants.LocalizationKey, "card/name"),
            out var close,
            Kit.Field(out m_InputField, out var hint),
            Kit.Foot,
            Kit.Button(out m_SubmitButton, ButtonStyle.Brand, icon: MaterialIconKind.Pencil)
                .Named("Submit")
                .Says(CardsConstants.LocalizationKey, "card/write"));
        hint.Node.Says(CardsConstants.LocalizationKey, "card/your_name");
        m_InputField.Limit = CardsController.MaxCardNameLength;
        m_InputField.MainButton = m_SubmitButton;
        close.OnClick.ReplaceAll(Close);
    }

    public void Init(Action<string> onCardNameSubmit) => m_SubmitButton.OnClick.ReplaceAll(() => onCardNameSubmit(m_InputField.Seen));

    public void UpdateCardName(string name) => m_InputField.Text = name;

    /// <summary>The player can write at once.</summary>
    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (isActive) m_InputField.TakeKeyboard();
    }
}
