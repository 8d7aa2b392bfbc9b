using System.Numerics;
using App.Core.Currency;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The window of a merged kind: its own world above, the next stage below.</summary>
public sealed class StagedBusinessView : BusinessWindow, ISoftCurrencyView
{
    private const string Texts = "staged", TimeMultiplierString = "4";
    private const float Horizon = 1350, StageTop = 1420, FactHeight = 95, UpgradeHeight = 170;
    /// <summary>Room that the world gets when no stage follows.</summary>
    private const float RoomAtTheEnd = 330;

    private static readonly Fill s_growing = new(Look.Red, Look.Orange, 0), s_complete = new(Look.Gold, Look.Orange, 0);

    /// <summary>The smaller settlements: from which stage on, and where.</summary>
    private static readonly (int Stage, float X, float Ground, float Side)[] s_outposts =
        [(4, 1300, 1264, 290), (2, 140, 1272, 320)];

    private readonly string m_Category;
    private readonly Image m_World = new();
    private readonly StepBar m_Steps;
    private readonly Text m_Stage, m_Next, m_Description, m_Balance, m_After;
    private readonly Node m_Sky, m_NextLabel, m_Facts, m_AfterThat;
    private readonly PriceButton m_Upgrade;

    public StagedBusinessView(string category) : base(category + "Window", category, LightOf(category), tellsBalance: false)
    {
        m_Category = category;
        var world = Node.Add(new Node("World").Fills());
        world.Attach(m_World);
        world.SetFirst();
        Content.Holding(
            new Node("Sky").As(out m_Sky),
            Kit.Column(4,
                Kit.Row(20,
                    Kit.Text(Look.Heading).Says(Texts, "staged/stage").Grow(),
                    Kit.Text(out m_Stage, Look.Figure.At(136))),
                Kit.Steps(out m_Steps, s_growing, height: 56)).Named("Stage"),
            (IncomeView = new BusinessIncomeView()).Node,
            Kit.Card(Look.CardFill, new Edges(53, 44), 24,
                Kit.Column(0,
                    Kit.Text(Look.Label.In(Look.Orange)).Says(Texts, "staged/next").As(out m_NextLabel),
                    Kit.Paragraph(out m_Next, Look.Title, align: TextAlign.Left),
                    Kit.Paragraph(out m_Description, Look.Answer, align: TextAlign.Left)),
                Kit.Well(Kit.Column(10,
                    Kit.Row(20,
                        Kit.Text(Look.Label).Says(Texts, "balance", "{0}:").Grow(),
                        Kit.Text(out m_Balance, Look.Value, align: TextAlign.Right)).Named("Balance"),
                    Kit.Row(20,
                        Kit.Text(Look.Label).Says(Texts, "staged/after", "{0}:").Grow(),
                        Kit.Text(out m_After, Look.Value, align: TextAlign.Right)).As(out m_AfterThat)).Grow()).As(out m_Facts),
                (UpgradeTimer = new UpgradeTimerView(UpgradeHeight, out var faster, skipText: null)
                {
                    TimeFormat = TimeLocalizer.Format,
                    IsTruncated = true,
                }).Node,
                (m_Upgrade = new PriceButton(ButtonStyle.Buy with { Height = UpgradeHeight }, Texts, "staged/build")).Node.Named("Upgrade"))
            .Named("Next stage").As(out var next));
        next.Add(faster.High(UpgradeHeight));
        // The card of the next stage lies in the evening light of the business's world.
        next.Add(new Node("Light").Free().Fills().As(out var light)).SetFirst();
        light.Attach(new Mask { Radius = Look.CardRadius });
        light.Add(Kit.Picture(new GlowSprite(LightOf(category).WithAlpha(130)), 1100).At(0, 1, -330, 480));
        m_Steps.Track = Look.PlainFill;
        // At the last stage these texts hold the name that the player gave, in which no sign is a mark.
        m_Next.ReadsMarks = m_After.ReadsMarks = false;
        MarkWhenAvailable(m_Upgrade, MaterialIconKind.ArrowUpBold);
        m_Upgrade.Button.OnClick.ReplaceAll(Raise<StartUpgradeStagedBusinessSignal, StagedBusiness>);
        UpgradeTimer.Init(Raise<BoostUpgradeStagedBusinessSignal, StagedBusiness>);
        this.FollowBalance();
    }

    /// <summary>Light of the kind: that of its house, as everywhere.</summary>
    private static SKColor LightOf(string category) =>
        AssetCatalog.Picture("category_" + category.ToLowerInvariant()) is DrawingSprite house ? house.Light : MergeBusinessUtility.GetColor(category);

    public void SetValue(BigInteger value) => m_Balance.Content = Money.Format(value);

    public void Show(StagedBusiness business)
    {
        UpdateStage(business);
        UpdateStageInfo(business);
        UpdateUpgradeStatus(business);
    }

    private void UpdateStage(StagedBusiness business)
    {
        var (stage, count, lower) = (business.Stage + 1, business.Dto.Upgrades.Length, business.IsLastStage ? RoomAtTheEnd : 0);
        m_World.Sprite = World(business, lower);
        m_Sky.High(StageTop - Look.BelowTitle + lower);
        (m_Steps.Count, m_Steps.Done, m_Steps.Fill) = (count, stage, business.IsLastStage ? s_complete : s_growing);
        m_Stage.Color = business.IsLastStage ? Look.Gold : Look.Text;
        m_Stage.Content = $"{stage}<size=66><color=#D8C8E8> / {count}</color></size>";
    }

    /// <summary>The next stage and the one after it; at the end what the business has become.</summary>
    private void UpdateStageInfo(StagedBusiness business)
    {
        var (stage, stages) = (business.Stage, business.Dto.Upgrades);
        var final = TranslationManager.Format(business.Dto.FinalTitle, Texts, business.GetDisplayName());
        m_Next.Content = business.IsLastStage ? final : LocalizeStub.Localize(stages[stage + 1].Name);
        m_Next.Style = business.IsLastStage ? Look.Title : Look.Figure;
        m_Description.Content = business.IsLastStage
            ? LocalizeStub.Localize(business.Dto.FinalDescription)
            : TranslationManager.Format("staged/gain", Texts, LocalizeStub.Localize(stages[stage + 1].Description), Money.FormatWithStrip(business.UpgradeGain));
        m_NextLabel.SetActive(!business.IsLastStage);
        m_AfterThat.SetActive(!business.IsLastStage);
        m_Facts.High(business.IsLastStage ? FactHeight : 2 * FactHeight);
        m_After.Content = stage + 2 < stages.Length ? LocalizeStub.Localize(stages[stage + 2].Name) : final;
        m_Upgrade.Price = business.Current.UpgradePrice;
    }

    private void UpdateUpgradeStatus(StagedBusiness business)
    {
        m_Description.Node.SetActive(!business.IsUpgrading);
        m_Upgrade.Node.SetActive(!business.IsLastStage && !business.IsUpgrading);
        UpgradeTimer!.SkipText = TranslationManager.Format("reward/speed_up", Texts, TimeMultiplierString);
        UpgradeTimer.CanSkip = !business.Data.UpgradeBoosted;
    }

    private SceneSprite World(StagedBusiness business, float lower)
    {
        var (horizon, shore) = (Horizon + lower, Horizon + 350 + lower);
        var (light, scene, (width, height)) = (LightOf(m_Category), new SceneSprite(), (Canvas.Units.X, Canvas.Units.Y));
        if (m_Category == MarsColonizationConstants.Name)
        {
            scene.With(new Fill(new(0x1A, 0x10, 0x48), new(0x3A, 0x16, 0x36)))
                .With(AssetCatalog.Picture("world-mars"), -45, 318 + lower, 1530, 1307)
                .Glow(new SKColor(0xFF, 0xD0, 0x8A, 170), width / 2, 1050 + lower, 760);
            // More outposts stand on the planet with each stage.
            foreach (var (stages, x, ground, side) in s_outposts)
                if (business.Stage >= stages) scene.Standing(Houses.Of(business.Type.Sprite, business.Progress), x, ground + lower, side);
        }
        else
        {
            scene.With(new Fill(new(0x1A, 0x16, 0x50), light.Mix(new SKColor(0xFF, 0xB0, 0xC8), 0.3)))
                .With(AssetCatalog.Picture("street-moon"), 80, 290, 250)
                .With(AssetCatalog.Picture("street-town"), 0, horizon - 560, width, 560)
                .Glow(light.Mix(SKColors.White, 0.45).WithAlpha(200), width / 2, 980 + lower, 950)
                .With(new FillSprite(new Fill(new(0x35, 0x41, 0x8C), new(0x17, 0x1E, 0x49))), 0, horizon, width, shore - horizon)
                .Spark(Look.Gold, 200, 560, 60).Spark(Look.Text, 840, 420, 48);
        }
        return scene.Standing(business.Picture, width / 2, horizon + 20, 1100 + lower / 2)
            .With(new FillSprite(new Fill(Look.Night.WithAlpha(0), Look.Night)), 0, shore - 340, width, 341)
            .With(new FillSprite(Look.Night), 0, shore, width, height - shore);
    }
}
