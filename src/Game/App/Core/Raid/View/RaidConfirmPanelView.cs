namespace App.Core.Raid;

/// <summary>Asks before a lawsuit is spent on revenge.</summary>
public sealed class RaidConfirmPanelView : WindowView
{
    private readonly Image m_Face;
    private readonly Text m_Question, m_About;
    private readonly Button m_Yes, m_No;

    public RaidConfirmPanelView()
    {
        var message = Kit.Message(null, Look.Red,
            Kit.Paragraph(out m_Question, Look.Question),
            Kit.Paragraph(out m_About, Look.Answer));
        message.Find("Shine/Picture")!.Add(Kit.Picture(out m_Face, null, 720).At(0.5f, 0.5f));
        Kit.Popup(Node.Named("RaidConfirmPanelView"),
            message,
            Kit.Button(out m_Yes, ButtonStyle.Buy).Named("Yes").Says("raid", "raid/strike_back"),
            Kit.Button(out m_No, ButtonStyle.Plain).Named("No").Says("raid", "raid/not_now"));
    }

    public void Ask(RaidInfo raid, Action yes)
    {
        m_Face.Sprite = RivalFace.Of(raid.Enemy.Name);
        m_Question.Content = TranslationManager.Format("raid/revenge", "raid", raid.Enemy.Name);
        m_About.Content = raid.Cost > 0
            ? TranslationManager.Format("raid/get_back", "raid", Money.FormatWhole(raid.Cost))
            : TranslationManager.TranslateRaw("raid/revenge_about", "raid");
        m_Yes.OnClick.Set(() =>
        {
            Close();
            yes();
        });
        m_No.OnClick.Set(Close);
    }
}
