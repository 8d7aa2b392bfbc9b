using App.Core.Alerts;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>The way to the raccoons and robots, as wide as the list of collections.</summary>
public sealed class NftPanelView : Component
{
    private const float Height = 400;

    private readonly Text m_Count;
    private readonly Panel m_Scene;

    public NftPanelView()
    {
        Kit.ButtonFrame(out var button, Look.Violet, Height, Look.CardRadius).Named("Nft").Attach(this);
        Button = button;
        m_Scene = Node.Get<Panel>()!;
        Node.Holding(Kit.Column(6,
            Kit.Paragraph(Look.Title, align: TextAlign.Left).Says("items_nft_localization", "nft/title"),
            Kit.Text(out m_Count, Look.Heading.In(Look.Text.WithAlpha(200))).Named("Count")).Sized(440, 290).At(0, 1, 59, -60),
            AlertBadge.Node.At(1, 1, 10, 10));
    }

    public Button Button { get; }
    public AlertBadge AlertBadge { get; } = new();

    /// <summary>One of each group looks out.</summary>
    public void Show(Sprite?[] faces, int owned, int total)
    {
        m_Count.Content = $"{owned}/{total}";
        var scene = new SceneSprite()
            .With(new Fill(new SKColor(0x7A, 0x4E, 0xE8), new SKColor(0x3E, 0x3A, 0xB8)))
            .Glow(Look.Pink, 800, 180, 700)
            .Rays(SKColors.White.WithAlpha(40), 800, 260, 1000);
        for (var i = 0; i < faces.Length; i++) scene.With(faces[i], 480 + 395 * i, 10, 440);
        m_Scene.Picture = scene;
    }
}

/// <summary>Slides in with the groups to choose from.</summary>
public sealed class ItemsSubGroupPanelView : WindowView
{
    private readonly Node m_PanelParent;
    private readonly Button m_CloseButton;

    public ItemsSubGroupPanelView()
    {
        Kit.Drawer(Node.Named("ItemsSubGroupPanel"),
            Kit.Text(Look.Title).Says("items_nft_localization", "nft/choose"),
            out m_CloseButton,
            Kit.Row(Look.Gap).Named("Groups").As(out m_PanelParent));
    }

    public void Init(IEnumerable<ItemGroupPanelView> groups)
    {
        m_CloseButton.OnClick.Set(Close);
        foreach (var group in groups)
        {
            m_PanelParent.Add(group.Node.Wide(0).Grow());
            group.Button.OnClick.Add(() => { if (!group.IsLoading) Close(); });
        }
    }
}
