using Material.Icons;

namespace App.Core.Offers.Referral;

/// <summary>The player's code, to be given to friends.</summary>
public sealed class InviteReferralPopupView : WindowView
{
    private const string Texts = "referral_localization";

    private readonly Text m_Code;
    private readonly Image m_Gift;
    private readonly Button m_Copy, m_Share;
    private readonly Tooltip m_Copied = new(48, tail: 0.77f);

    public InviteReferralPopupView()
    {
        var message = Kit.Message(null, Look.Violet,
            Kit.Paragraph(Look.Question).Says(Texts, "Referral/your_code"),
            Kit.Paragraph(Look.Answer).Says(Texts, "Referral/your_code_about"));
        message.Find("Shine/Picture")!.Add(Kit.Picture(out m_Gift, null, 940).At(0.5f, 0.5f, up: 90));
        Kit.Popup(Node.Named("InviteReferralPopup"), out var close,
            message,
            Kit.Well(
                Kit.Text(out m_Code, Look.Figure).Named("Code").Wide(0).Grow(),
                Kit.RoundButton(out m_Copy, MaterialIconKind.ContentCopy, Look.VioletFill, Look.Text, 150).Named("Copy")).High(240).As(out var field),
            Kit.Button(out m_Share, ButtonStyle.Buy with { Height = 220 }, icon: MaterialIconKind.ShareVariant).Named("Share").Says(Texts, "Referral/share"));
        // Between it and the text is room for the word that something was copied.
        field.Marked(Look.Blue).Apart(70);
        field.Add(m_Copied.Node.Sized(310, 124).Free().At(1, 1, 0, 128));
        close.OnClick.Set(Close);
    }

    /// <summary>Both tell the player that something lies in the clipboard now.</summary>
    public void Init(Action onShare, Action onCopy)
    {
        m_Copied.SetTooltipText(TranslationManager.TranslateRaw("Referral/copied", Texts));
        m_Share.OnClick.Set(onShare);
        m_Share.OnClick.Add(m_Copied.RevealTooltip);
        m_Copy.OnClick.Set(onCopy);
        m_Copy.OnClick.Add(m_Copied.RevealTooltip);
    }

    public void Show(string code, Sprite? gift) => (m_Code.Content, m_Gift.Sprite) = (code.ToUpperInvariant(), gift);
}
