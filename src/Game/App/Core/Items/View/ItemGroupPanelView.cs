using App.Core.Alerts;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>The way to the things of one group. Until its pictures are there it says how far they are.</summary>
public sealed class ItemGroupPanelView : Component
{
    private readonly Text m_Count, m_Loading;
    private readonly Node m_LockedState;

    /// <summary>A collection counts what is in it; vehicles only lead on.</summary>
    public ItemGroupPanelView(string name, SKColor light, float height, bool counts)
    {
        Kit.Door(out var button, null, light, height,
            Kit.Text(Look.Value, name).Wide(0).Grow(),
            Kit.Text(out m_Count, Look.Value.In(Look.Text.WithAlpha(200))).Named("Count"),
            Kit.Icon(MaterialIconKind.ChevronRight, 60, Look.Text).As(out var arrow)).Attach(this);
        Button = button;
        m_Count.Node.SetActive(counts);
        arrow.SetActive(!counts);
        Node.Add(Kit.Frame(Look.Night.WithAlpha(190), Look.CardRadius).Named("Loading").Hidden().As(out m_LockedState).Fills()
            .Holding(Kit.Paragraph(out m_Loading, Look.Label.In(Look.Text)).Fills(40)));
        Node.Add(AlertBadge.Node.At(1, 1, 10, 10));
    }

    public Button Button { get; }
    public AlertBadge AlertBadge { get; } = new();

    public void SetTooltipText(string text)
    {
        m_LockedState.SetActive(true);
        m_Loading.Content = text;
    }

    /// <summary>`door`: the whole picture, with its light.</summary>
    public void SetIcon(Sprite door) => Node.Get<Panel>()!.Picture = door;

    /// <summary>All pictures are there.</summary>
    public void Show(string count)
    {
        m_LockedState.SetActive(false);
        m_Count.Content = count;
    }
}
