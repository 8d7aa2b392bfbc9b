using App.Core.Currency;
using SkiaSharp;

namespace App.Core.Businesses;

/// The window of a merged kind: its own world above, the next stage below.
public sealed class StagedBusinessView : BusinessWindow
{
    private const string Texts = "staged";
    private const float SceneHeight = 1400, Ground = 1105;

    private readonly string m_Category;
    private readonly Panel m_Scene;
    private readonly StepBar m_Steps;
    private readonly Text m_Stage, m_Next, m_Description, m_After;
    private readonly Node m_NextLabel, m_AfterPanel;
    private readonly PriceButton m_Upgrade;

    public StagedBusinessView(string category) : base(category + "Window", category, LightOf(category))
    {
        m_Category = category;
        m_Scene = Kit.Scene(null, LightOf(category), SceneHeight).As(out var scene).Get<Panel>()!;
        Content.Holding(
            scene.Holding(
                Kit.Row(20, Kit.Text(Look.Heading).Says(Texts, "staged/stage").Grow(), Kit.Text(out m_Stage, Look.Figure)).AtBottom(130, 96, 56),
                Kit.Steps(out m_Steps, new Fill(Look.Red, Look.Orange, 0), height: 56).AtBottom(56, 36, 50)),
            (IncomeView = new BusinessIncomeView()).Node,
            Kit.Card(Look.CardFill, new Edges(53, 44), 24,
                Kit.Text(Look.Label.In(Look.Orange)).Says(Texts, "staged/next").As(out m_NextLabel),
                Kit.Paragraph(out m_Next, Look.Title, align: TextAlign.Left),
                Kit.Paragraph(out m_Description, Look.Body, align: TextAlign.Left),
                Kit.Fact(Kit.Text(Look.Label).Says(Texts, "staged/after"), out m_After).As(out m_AfterPanel),
                (m_Upgrade = new PriceButton(ButtonStyle.Buy with { Height = 228 }, Texts, "staged/build")).Node.Named("Upgrade"),
                (UpgradeTimer = new UpgradeTimerView(Texts, "staged/faster")).Node).Named("Next stage"));
        MarkWhenAvailable(m_Upgrade.Button.Node);
    }

    /// That of its house, as everywhere.
    private static SKColor LightOf(string category) =>
        AssetCatalog.Picture("category_" + category.ToLowerInvariant()) is DrawingSprite house ? house.Light : MergeBusinessUtility.GetColor(category);

    private StagedBusiness Staged => (StagedBusiness)Business!;

    public override void Init(IEventManager eventManager)
    {
        base.Init(eventManager);
        m_Upgrade.Button.OnClick.Set(() => eventManager.TriggerEvent<StartUpgradeStagedBusinessSignal, StagedBusiness>(Staged));
        UpgradeTimer!.Init(() => eventManager.TriggerEvent<BoostUpgradeStagedBusinessSignal, StagedBusiness>(Staged));
    }

    public void Show(StagedBusiness business)
    {
        var (stage, stages) = (business.Stage, business.Dto.Upgrades);
        m_Scene.Picture = World(business);
        (m_Steps.Count, m_Steps.Done) = (stages.Length, stage + 1);
        m_Stage.Content = $"{stage + 1}<size=66><color=#D8C8E8> / {stages.Length}</color></size>";
        var final = string.Format(LocalizeStub.Localize(business.Dto.FinalTitle), Formatter.FormatWithStrip(business.GetTotalIncome()));
        m_Next.Content = business.IsLastStage ? final : LocalizeStub.Localize(stages[stage + 1].Name);
        m_Description.Content = LocalizeStub.Localize(business.IsLastStage ? business.Dto.FinalDescription : stages[stage + 1].Description);
        m_NextLabel.SetActive(!business.IsLastStage);
        m_AfterPanel.SetActive(stage + 2 < stages.Length && !business.IsUpgrading);
        if (stage + 2 < stages.Length) m_After.Content = LocalizeStub.Localize(stages[stage + 2].Name);
        m_Upgrade.Node.SetActive(!business.IsLastStage && !business.IsUpgrading);
        m_Upgrade.Price = business.Current.PriceInCents;
        UpgradeTimer!.CanSkip = !business.Data.UpgradeBoosted;
    }

    private SceneSprite World(StagedBusiness business)
    {
        var (light, scene) = (LightOf(m_Category), new SceneSprite());
        if (m_Category == "MarsColonization")
            scene.With(AssetCatalog.Picture("world-mars"), -152, 0, 1638, SceneHeight).Glow(new SKColor(0xFF, 0xD0, 0x8A, 150), 667, 860, 640);
        else
        {
            scene.With(new Fill(new(0x1A, 0x16, 0x50), light.Mix(new SKColor(0xFF, 0xB0, 0xC8), 0.3)))
                .With(AssetCatalog.Picture("street-moon"), 60, 70, 250)
                .With(AssetCatalog.Picture("street-town"), 0, Ground - 519, 1334, 519)
                .Glow(light.Mix(SKColors.White, 0.45).WithAlpha(200), 667, 760, 900)
                .With(new FillSprite(new Fill(new(0x35, 0x41, 0x8C), new(0x17, 0x1E, 0x49))), 0, Ground, 1334, SceneHeight - Ground);
        }
        return scene.Standing(business.Picture, 667, Ground + 20, 1060).Spark(Look.Gold, 180, 300, 60).Spark(Look.Text, 1120, 480, 48);
    }
}
