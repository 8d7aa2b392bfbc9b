using App.Core.Alerts;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>The way to the raccoons and robots, as wide as the list of collections. It is locked until all their pictures are there.</summary>
public sealed class NftPanelView : Component
{
    private const float Height = 400;

    private readonly Text m_Count, m_Loading;
    private readonly Node m_LockedState;

    public NftPanelView()
    {
        Kit.ButtonFrame(out var button, Look.Violet, Height, Look.CardRadius).Named("Nft").Attach(this);
        Button = button;
        Node.Holding(
            Kit.Column(6,
                Kit.Text(Look.Figure, ItemsConstants.NftName.ToUpperInvariant()),
                Kit.Text(out m_Count, Look.Heading.In(Look.Text.WithAlpha(200))).Named("Count")).Sized(440, 290).At(0, 1, 59, -60),
            Kit.Frame(Look.Night.WithAlpha(190), Look.CardRadius).Named("Loading").Hidden().As(out m_LockedState).Fills()
                .Holding(Kit.Paragraph(out m_Loading, Look.Label.In(Look.Text)).Fills(40)),
            AlertBadge.Node.At(1, 1, 10, 10));
    }

    public Button Button { get; }
    public AlertBadge AlertBadge { get; } = new();

    /// <summary>Pictures that look out of the panel, one for each group.</summary>
    public void SetIcons(Sprite?[] icons)
    {
        var scene = new SceneSprite()
            .With(new Fill(new SKColor(0x7A, 0x4E, 0xE8), new SKColor(0x3E, 0x3A, 0xB8)))
            .Glow(Look.Pink, 800, 180, 700)
            .Rays(SKColors.White.WithAlpha(40), 800, 260, 1000);
        for (var i = 0; i < icons.Length; i++) scene.With(icons[i], 480 + 395 * i, 10, 440);
        Node.Get<Panel>()!.Picture = scene;
    }

    public void SetCount(string count) => m_Count.Content = count;

    public void SetLockedState(bool isLocked, string tooltip = "")
    {
        m_LockedState.SetActive(isLocked);
        m_Loading.Content = tooltip;
    }
}

/// <summary>Slides in with the groups to choose from.</summary>
public sealed class ItemsSubGroupPanelView : WindowView
{
    private readonly Node m_PanelParent;
    private readonly Button m_CloseButton;

    public ItemsSubGroupPanelView() => Kit.Drawer(Node.Named("ItemsSubGroupPanel"),
        Kit.Row(28,
            Kit.Picture(AssetCatalog.Picture("icon_items_nft_panel"), 150),
            Kit.Text(Look.Title, TranslationManager.Format("items/select_type", ItemsConstants.LocalizationKey, ItemsConstants.NftName.ToUpperInvariant()) + ":")),
        out m_CloseButton,
        Kit.Row(Look.Gap).Named("Groups").As(out m_PanelParent));

    public void Init(IEnumerable<ItemGroupPanelView> groups)
    {
        m_CloseButton.OnClick.ReplaceAll(Close);
        foreach (var group in groups)
        {
            m_PanelParent.Add(group.Node.Wide(0).Grow());
            group.Button.OnClick.Add(Close);
        }
    }
}
