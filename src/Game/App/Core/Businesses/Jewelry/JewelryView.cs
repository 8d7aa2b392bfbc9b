using System.Numerics;
using Material.Icons;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The window of all jewelry houses: the finest jewels on their pedestals, the gems below.</summary>
public sealed class JewelryView : BusinessWindow
{
    private const float SceneHeight = 828, FootHeight = 228;

    private readonly Panel m_Scene;
    private readonly Text m_Income, m_IncomeTitle, m_Ready, m_InProgress, m_Sell;
    private readonly Image m_Latest;
    private readonly Slider m_Progress;
    private readonly Node m_Selling, m_Making, m_More;
    private readonly ResourceView[] m_ResourceViews = [.. JewelryLook.Gems.Select(key => new ResourceView(key, isCard: true))];

    public JewelryView() : base("JewelryView", Jewelry.FeatureName, Look.Pink)
    {
        var gems = new Node("Gems").Holding([.. m_ResourceViews.Select(view => view.Node)]);
        gems.Attach(new Grid { Columns = 3, CellSize = new(426, 456), Spacing = new(28) });
        m_Scene = Kit.Scene(null, Look.Pink, SceneHeight).As(out var scene).Get<Panel>()!;
        Content.Holding(
            scene.Holding(Kit.Row(20,
                Kit.Text(out m_IncomeTitle, Look.Label.In(Look.Text)).Grow(),
                Kit.Text(out m_Income, Look.Title.In(Look.Gold)).Named("Ready to sell"),
                Kit.Icon(MaterialIconKind.ChevronRight, 80, Look.Text).As(out m_More)).AtBottom(120, 60, 56),
                Kit.Bar(out m_Progress, Look.GoldFill, 26).AtBottom(26, 36, 56)),
            Kit.Entry(out var projects, 226, Kit.Picture(out m_Latest, null, 170),
                [Kit.Row(30,
                    Kit.Column(0,
                        Kit.Text(Look.Label).Says(Jewelry.Texts, "gem/ready"),
                        Kit.Text(out m_Ready, Look.Heading.In(Look.Green))).Wide(0).Grow(),
                    Kit.Column(0,
                        Kit.Text(Look.Label).Says(Jewelry.Texts, "gem/development"),
                        Kit.Text(out m_InProgress, Look.Heading.In(Look.Gold)))
                        .Wide(0)
                        .Grow())],
                Kit.Icon(MaterialIconKind.ChevronRight, 80, Look.Dim)).Named("Projects"),
            Kit.Row(20, Kit.Text(Look.Heading).Says(Jewelry.Texts, "gem/gems").Grow(),
                Kit.Button(out var buy, ButtonStyle.Plain with { Height = 120 }, icon: MaterialIconKind.Plus).Named("Buy gems").Says(Jewelry.Texts, "gem/buy")),
            gems,
            // One place for both: what is ready is sold first.
            Kit.Button(out var sell, out m_Sell, ButtonStyle.Buy with { Height = FootHeight }).Named("Sell all").Apart(44).As(out m_Selling),
            Kit.Button(out var start, ButtonStyle.Buy with { Height = FootHeight }).Named("Make").Says(Jewelry.Texts, "gem/make").Apart(44).As(out m_Making));
        MainCard = scene;
        MarkWhenAvailable(projects.Node);
        foreach (var way in new[] { projects, scene.Attach(new Button()) })
            way.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenJewelryProjectsWindowSignal, Jewelry>(House));
        buy.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenBuyJewelryResourcesWindowSignal, Jewelry>(House));
        sell.OnClick.Set(() => House.SellAll());
        start.OnClick.Set(() => EventManagerWithContextClean.Trigger<OpenStartJewelryProjectWindowSignal, Jewelry>(House));
    }

    private Jewelry House => (Jewelry)Business!;

    public void Show(Jewelry house)
    {
        var finest = house.Projects.OrderByDescending(project => project.Profit).Select(project => project.ProjectName).ToArray();
        m_Scene.Picture = Show(finest);
        m_Latest.Sprite = new StageSprite(
            finest.Length > 0 ? JewelryLook.Jewel(house.Projects[^1].ProjectName) : AssetCatalog.Picture("icon_jewel_ruby_brooch"),
            Look.Violet);
        ShowSum(house);
        m_Sell.Content = TranslationManager.Format("gem/sell_for", Jewelry.Texts, Money.FormatWithStrip(house.GetProjectedIncome()));
        m_Selling.SetActive(house.ProjectsCompleted > 0);
        m_Making.SetActive(house.ProjectsCompleted == 0);
        m_Ready.Content = $"{house.ProjectsCompleted}";
        m_InProgress.Content = house.ProjectsInProgress == 0 ? "0" : $"{house.ProjectsInProgress} · {house.TimeToNextJewel}";
        foreach (var view in m_ResourceViews) view.UpdateValue(house.Data.GetResource(view.ResourceKey), showUnits: true);
    }

    /// <summary>What is ready, else what is being made; without either the pedestals wait.</summary>
    private void ShowSum(Jewelry house)
    {
        var isReady = house.ProjectsCompleted > 0;
        var sum = isReady ? house.GetProjectedIncome() : house.ComingIncome;
        m_IncomeTitle.Content = !isReady && house.NextReady != null
            ? TranslationManager.Format("gem/ready_in", Jewelry.Texts, house.ComingJewels, house.TimeToNextJewel)
            : TranslationManager.TranslateRaw(isReady ? "gem/to_sell" : house.GetTotalIncome() > 0 ? "gem/all_sold" : "gem/none", Jewelry.Texts);
        m_Progress.Node.SetActive(!isReady && house.NextReady != null);
        m_Progress.Value = house.NextReady?.ProgressAt(TimeMaster.UnixNow) ?? 0;
        m_More.SetActive(sum > 0);
        (m_Income.Content, m_Income.Color) = (sum > 0 ? Money.FormatWithStrip(sum) : "", isReady ? Look.Gold : Look.Text);
    }

    /// <summary>The three finest stand on pedestals.</summary>
    private static SceneSprite Show(string[] jewels)
    {
        var scene = new SceneSprite()
            .With(new Fill(new(0x8A, 0x2C, 0x8C), new(0x3A, 0x1A, 0x60)))
            .Rays(SKColors.White.WithAlpha(30), 667, 420, 1100)
            .Glow(Look.Pink.Mix(SKColors.White, 0.3).WithAlpha(225), 667, 360, 640)
            .With(AssetCatalog.Picture("jewel-pedestals"), 0, 0, 1334, SceneHeight);
        Stand(0, 667, 540, 496);
        Stand(1, 268, 592, 340);
        Stand(2, 1066, 592, 340);
        return scene.Spark(Look.Text, 420, 150, 60).Spark(Look.Text, 940, 90, 72).Spark(Look.Text, 120, 230, 44).Spark(Look.Text, 1230, 260, 44);

        void Stand(int place, float middle, float ground, float side)
        {
            if (place >= jewels.Length) return;
            var jewel = JewelryLook.Jewel(jewels[place]);
            if (jewel is { Foot: < 1 }) scene.Standing(jewel, middle, ground, side);
            // What cannot stand is worn by a bust.
            else
                scene.Standing(AssetCatalog.Picture("jewel-bust"), middle, ground, side)
                    .With(jewel, middle - 0.38f * side, ground - 0.86f * side, 0.76f * side);
        }
    }
}
