using Material.Icons;

namespace App.Core.Offers.Referral;

/// <summary>The player's code, to be given to friends.</summary>
public class InviteReferralPopupView : WindowView
{
    private const string Texts = "referral_localization";

    private readonly Text m_Code;
    private readonly Button m_Copy, m_Share;
    private readonly Tooltip m_Copied = new(48, tail: 0.77f);

    public InviteReferralPopupView() : this(Kit.Message(MaterialIconKind.AccountPlus, Look.VioletFill, Title, About)) { }

    protected InviteReferralPopupView(Node message)
    {
        Kit.Popup(Node.Named("InviteReferralPopup"), out var close,
            message,
            Kit.Well(
                Kit.Text(out m_Code, Look.Figure).Named("Code").Wide(0).Grow(),
                Kit.RoundButton(out m_Copy, MaterialIconKind.ContentCopy, Look.VioletFill, Look.Text, 150).Named("Copy")).High(240).As(out var field),
            Kit.Foot,
            Kit.Button(out m_Share, ButtonStyle.Buy with { Height = 220 }, icon: MaterialIconKind.ShareVariant).Named("Share").Says(Texts, "Referral/share"));
        // Above the field is room for the word that the code was copied.
        field.Marked(Look.Blue).Apart(70);
        field.Add(m_Copied.Node.Sized(310, 124).Free().At(1, 1, 0, 128));
        close.OnClick.ReplaceAll(Close);
    }

    protected static Node Title => Kit.Paragraph(Look.Question).Says(Texts, "Referral/your_code");
    protected static Node About => Kit.Paragraph(Look.Answer).Says(Texts, "Referral/your_code_about");

    /// <summary>Share and copy both tell the player that something lies in the clipboard now.</summary>
    public void Init(Action onShare, Action onCopy)
    {
        m_Copied.SetTooltipText(TranslationManager.TranslateRaw("Referral/copied", Texts));
        m_Share.OnClick.ReplaceAll(onShare);
        m_Share.OnClick.Add(m_Copied.RevealTooltip);
        m_Copy.OnClick.ReplaceAll(onCopy);
        m_Copy.OnClick.Add(m_Copied.RevealTooltip);
    }

    public void SetReferralCode(string code) => m_Code.Content = code;
}

/// <summary>The code again, with what friends have brought already.</summary>
public sealed class RewardInviteReferralPopupView : InviteReferralPopupView
{
    private readonly Image m_Gift;

    public RewardInviteReferralPopupView() : this(Kit.Picture(null, 940)) { }

    private RewardInviteReferralPopupView(Node gift) : base(Message(gift)) => m_Gift = gift.Get<Image>()!;

    private static Node Message(Node gift)
    {
        var message = Kit.Message(null, Look.Violet, Title, About);
        message.Find("Shine/Picture")!.Add(gift.At(0.5f, 0.5f, up: 90));
        return message;
    }

    public void Show(string code, Sprite? gift)
    {
        SetReferralCode(code);
        m_Gift.Sprite = gift;
    }
}
