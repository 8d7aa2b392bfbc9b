namespace App.Core.Businesses;

/// <summary>A question with yes and no. What is not given stays as it was.</summary>
public sealed record ConfirmPopupInfo(Action? YesCallback, Action? NoCallback, string? Title = null, string? Description = null);

public sealed class ConfirmPopup : WindowView
{
    private readonly Text m_Title, m_Description;
    private readonly Button m_Yes, m_No;
    private ConfirmPopupInfo m_Info = new(null, null);

    public ConfirmPopup() : this("contract", Look.Pink, ButtonStyle.Danger, "business", "business/sure", null, "business/yes", "business/no") { }

    /// <summary>A popup with its own picture and words.</summary>
    public ConfirmPopup(string picture, SkiaSharp.SKColor light, ButtonStyle yesStyle, string table, string title, string? description, string yes, string no)
    {
        var text = Kit.Paragraph(out m_Description, Look.Answer);
        // It names what the player has named himself.
        m_Description.ReadsMarks = false;
        if (description != null) text.Says(table, description);
        Kit.Popup(Node.Named("ConfirmPopup"),
            Kit.Message(AssetCatalog.Picture(picture), light, Kit.Text(out m_Title, Look.Question, align: TextAlign.Center).Says(table, title), text),
            Kit.Foot,
            Kit.Button(out m_Yes, yesStyle).Named("Yes").Says(table, yes),
            Kit.Button(out m_No, yesStyle == ButtonStyle.Danger ? ButtonStyle.Brand : ButtonStyle.Plain).Named("No").Says(table, no));
    }

    public override Button BackButton => m_No;

    public void Init(ConfirmPopupInfo info)
    {
        m_Info = info;
        if (info.Title != null) m_Title.Content = info.Title;
        if (info.Description != null) m_Description.Content = info.Description;
        m_Yes.OnClick.ReplaceAll(() => RunOnce(m_Info.YesCallback));
        m_No.OnClick.ReplaceAll(() => RunOnce(m_Info.NoCallback));
    }
}
