namespace App.Core.Items;

/// <summary>The screen of the vehicles was left.</summary>
public sealed class CloseTransportScreenSignal;

/// <summary>A plain list of vehicles under the current one.</summary>
public sealed class TransportItemsWindowView : Component
{
    private readonly Text m_Title, m_CurrencyText;
    private readonly Image m_CurrentItemIcon;
    private readonly Node m_NoCurrentItem, m_PanelsParent;
    private readonly Button m_CloseButton;

    public TransportItemsWindowView() => Kit.Page(Node.Named("TransportItemsWindow"), Look.Violet,
        Kit.Row(28, Kit.Text(out m_Title, Look.Title).Wide(0).Grow(), Kit.Text(out m_CurrencyText, Look.Label)),
        out m_CloseButton,
        Kit.Row(0, Align.Center, Kit.Picture(out m_CurrentItemIcon, null, 600), Kit.Unchecked(300).As(out m_NoCurrentItem)),
        Kit.Column(Look.Gap).Named("Panels").As(out m_PanelsParent));

    public Node PanelsParent => m_PanelsParent;

    public void Init(Action onClose) => m_CloseButton.OnClick.ReplaceAll(onClose);
    public void SetTitle(string title) => m_Title.Content = title;
    public void SetCurrencyText(string text) => m_CurrencyText.Content = text;

    public void SetCurrentItemIcon(Sprite? icon)
    {
        m_CurrentItemIcon.Sprite = icon;
        m_CurrentItemIcon.Node.SetActive(icon != null);
        m_NoCurrentItem.SetActive(icon == null);
    }
}
