using App.Core.Alerts;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>The way to the things of one group. Until its pictures are there it says how far they are.</summary>
public sealed class ItemGroupPanelView : Component
{
    private readonly Panel m_Panel;
    private readonly SKColor m_Light;
    private readonly Text m_Count, m_Loading;
    private readonly Node m_LoadingNode, m_Arrow, m_Cup;

    /// <summary>A collection counts what is in it; vehicles only lead on.</summary>
    public ItemGroupPanelView(string name, SKColor light, float height, bool counts)
    {
        m_Light = light;
        Kit.Door(out var button, null, light, height,
            Kit.Text(Look.Value, name).Wide(0).Grow(),
            Kit.Icon(MaterialIconKind.Trophy, 60, Look.Gold).Named("Cup").Hidden().As(out m_Cup),
            Kit.Text(out m_Count, Look.Value.In(Look.Text.WithAlpha(200))).Named("Count"),
            Kit.Icon(MaterialIconKind.ChevronRight, 60, Look.Text).As(out m_Arrow)).Attach(this);
        Button = button;
        m_Panel = Node.Get<Panel>()!;
        m_Count.Node.SetActive(counts);
        m_Arrow.SetActive(!counts);
        Node.Add(Kit.Paragraph(out m_Loading, Look.Caption).Named("Loading").Hidden().As(out m_LoadingNode).Fills(40, 60, 40, 140));
        Node.Add(AlertBadge.Node.At(1, 1, 10, 10));
    }

    public Button Button { get; }
    public AlertBadge AlertBadge { get; } = new();
    public bool IsLoading => m_LoadingNode.ActiveSelf;

    public void SetLoading(string text)
    {
        m_LoadingNode.SetActive(true);
        m_Loading.Content = text;
    }

    public void Show(ItemConfig? face, int owned, int total)
    {
        m_LoadingNode.SetActive(false);
        m_Panel.Picture = face?.InDoor(m_Light, Node.Width, Node.Height);
        m_Cup.SetActive(owned == total);
        (m_Count.Content, m_Count.Color) = ($"{owned}/{total}", owned == total ? Look.Gold : Look.Text.WithAlpha(200));
    }
}
