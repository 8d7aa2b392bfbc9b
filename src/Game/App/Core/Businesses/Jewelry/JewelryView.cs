using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The window of all jewelry houses: the finest jewels on their pedestals, the gems below.</summary>
public sealed class JewelryView : BusinessWindow
{
    private const float SceneHeight = 720, PedestalsHeight = 828, FootHeight = 228;

    private readonly Panel m_Scene;
    private readonly Text m_Income, m_Ready, m_InProgress;
    private readonly Image m_Latest;
    private readonly Node m_IncomeView;
    private readonly ResourceView[] m_ResourceViews = [.. JewelryLook.Gems.Select(key => new ResourceView(key, isCard: true))];

    public JewelryView() : base("JewelryView", Jewelry.FeatureName, Look.Pink)
    {
        var gems = new Node("Gems").Holding([.. m_ResourceViews.Select(view => view.Node)]);
        gems.Attach(new Grid { Columns = 3, CellSize = new(426, 456), Spacing = new(28) });
        m_Scene = Kit.Scene(null, Look.Pink, SceneHeight).As(out var scene).Get<Panel>()!;
        Content.Holding(
            scene,
            // What can be sold stands on the button that leads to the sale.
            Kit.Entry(out var projects, 334, Kit.Picture(out m_Latest, null, 270),
                [
                    Kit.Column(0,
                        Kit.Text(Look.Label.In(Look.Text)).Says(Jewelry.Texts, "gem/to_sell"),
                        Kit.Text(out m_Income, Look.Title.In(Look.Gold)).Named("Ready to sell")).As(out m_IncomeView),
                    Kit.Row(30, Count("gem/ready", Look.Green, out m_Ready), Count("gem/development", Look.Gold, out m_InProgress)),
                ],
                Kit.Icon(MaterialIconKind.ChevronRight, 80, Look.Dim)).Named("Projects"),
            Kit.Row(20, Kit.Text(Look.Heading).Says(Jewelry.Texts, "gem/gems").Grow(),
                Kit.Button(out var buy, ButtonStyle.Plain with { Height = 120 }, icon: MaterialIconKind.Plus).Named("Buy gems").Says(Jewelry.Texts, "gem/buy")),
            gems,
            Kit.Button(out var start, ButtonStyle.Buy with { Height = FootHeight }).Named("Make").Says(Jewelry.Texts, "gem/make").Apart(44));
        MainCard = scene;
        MarkWhenAvailable(projects.Node);
        projects.OnClick.ReplaceAll(Raise<OpenJewelryProjectsWindowSignal, Jewelry>);
        buy.OnClick.ReplaceAll(Raise<OpenBuyJewelryResourcesWindowSignal, Jewelry>);
        start.OnClick.ReplaceAll(Raise<OpenStartJewelryProjectWindowSignal, Jewelry>);

        static Node Count(string key, SKColor color, out Text count) =>
            Kit.Row(16, Kit.Text(Look.Label).Says(Jewelry.Texts, key, "{0}:"), Kit.Text(out count, Look.Heading.In(color))).Wide(0).Grow();
    }

    public void Show(Jewelry house)
    {
        var finest = house.Projects.OrderByDescending(project => project.Profit).Select(project => house.GetProjectIcon(project.ProjectName)).ToArray();
        m_Scene.Picture = Show(finest);
        m_Latest.Sprite = new StageSprite(
            finest.Length > 0 ? house.GetProjectIcon(house.Projects[^1].ProjectName) : AssetCatalog.Picture("icon_jewel_ruby_brooch"),
            Look.Violet);
        m_IncomeView.SetActive(house.Raid == null);
        m_Income.Content = Money.Format(house.GetProjectedIncome());
        m_Ready.Content = $"{house.ProjectsCompleted}";
        m_InProgress.Content = $"{house.ProjectsInProgress}";
        foreach (var view in m_ResourceViews)
        {
            view.SetSprite(house.Resources.GetResourceIcon(view.ResourceKey));
            view.UpdateValue(house.Data.GetResource(view.ResourceKey), showUnits: true);
        }
    }

    /// <summary>The three finest stand on pedestals.</summary>
    private static SceneSprite Show(Sprite?[] jewels)
    {
        var scene = new SceneSprite()
            .With(new Fill(new(0x8A, 0x2C, 0x8C), new(0x3A, 0x1A, 0x60)))
            .Rays(SKColors.White.WithAlpha(30), 667, 420, 1100)
            .Glow(Look.Pink.Mix(SKColors.White, 0.3).WithAlpha(225), 667, 360, 640)
            .With(AssetCatalog.Picture("jewel-pedestals"), 0, 0, 1334, PedestalsHeight);
        Stand(0, 667, 540, 496);
        Stand(1, 268, 592, 340);
        Stand(2, 1066, 592, 340);
        return scene.Spark(Look.Text, 420, 150, 60).Spark(Look.Text, 940, 90, 72).Spark(Look.Text, 120, 230, 44).Spark(Look.Text, 1230, 260, 44);

        void Stand(int place, float middle, float ground, float side)
        {
            if (place >= jewels.Length) return;
            var jewel = jewels[place] as DrawingSprite;
            if (jewel is { Foot: < 1 }) scene.Standing(jewel, middle, ground, side);
            // Jewels that cannot stand are worn by a bust.
            else
                scene.Standing(AssetCatalog.Picture("jewel-bust"), middle, ground, side)
                    .With(jewel, middle - 0.38f * side, ground - 0.86f * side, 0.76f * side);
        }
    }
}
