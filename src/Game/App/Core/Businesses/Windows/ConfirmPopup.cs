namespace App.Core.Businesses;

/// A question with yes and no. What is not given stays as it was.
public sealed record ConfirmPopupInfo(Action? YesCallback, Action? NoCallback, string? Title = null, string? Description = null);

public sealed class ConfirmPopup : WindowView
{
    private readonly Text m_Title, m_Description;
    private readonly Button m_Yes, m_No;
    private ConfirmPopupInfo m_Info = new(null, null);
    private bool m_WasClicked;

    public ConfirmPopup() => Kit.Popup(Node.Named("ConfirmPopup"),
        Kit.Message(AssetCatalog.Picture("contract"), Look.Pink,
            Kit.Text(out m_Title, Look.Title, align: TextAlign.Center).Says("business", "business/sure"),
            Kit.Paragraph(out m_Description, Look.Body)),
        Kit.Button(out m_Yes, ButtonStyle.Danger).Named("Yes").Says("business", "business/yes"),
        Kit.Button(out m_No, ButtonStyle.Brand).Named("No").Says("business", "business/no"));

    public void Init(ConfirmPopupInfo info)
    {
        m_Info = info;
        if (info.Title != null) m_Title.Content = info.Title;
        if (info.Description != null) m_Description.Content = info.Description;
        m_Yes.OnClick.Set(() => Answer(m_Info.YesCallback));
        m_No.OnClick.Set(() => Answer(m_Info.NoCallback));
    }

    protected override void OnEnabled() => m_WasClicked = false;

    private void Answer(Action? callback)
    {
        if (m_WasClicked) return;
        m_WasClicked = true;
        callback?.Invoke();
    }
}
