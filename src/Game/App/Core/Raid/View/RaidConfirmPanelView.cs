namespace App.Core.Raid;

/// <summary>Asks before a lawsuit is spent on revenge.</summary>
public sealed class RaidConfirmPanelView : WindowView
{
    private readonly Text m_Question;
    private readonly Button m_Yes, m_No;

    public RaidConfirmPanelView() => Kit.Popup(Node.Named("RaidConfirmPanelView"),
        Kit.Message(AssetCatalog.Picture("gavel"), Look.Orange,
            Kit.Paragraph(out m_Question, Look.Question),
            Kit.Paragraph(out _, Look.Answer).Says("raid", "raid/revenge_about")),
        Kit.Button(out m_Yes, ButtonStyle.Buy).Named("Yes").Says("raid", "raid/strike_back"),
        Kit.Button(out m_No, ButtonStyle.Plain).Named("No").Says("raid", "raid/not_now"));

    public void Ask(string enemy, Action yes)
    {
        m_Question.Content = TranslationManager.Format("raid/revenge", "raid", enemy);
        m_Yes.OnClick.Set(() =>
        {
            Close();
            yes();
        });
        m_No.OnClick.Set(Close);
    }
}
