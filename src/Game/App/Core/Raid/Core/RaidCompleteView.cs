using System.Numerics;
using App.Core.Currency;
using App.Core.SkipIt;
using App.Core.UI;
using Common.Advertisement;
using SkiaSharp;

namespace App.Core.Raid;

/// <summary>Three alike: what the player has won, and the way to more.</summary>
public sealed class RaidCompleteView : WindowView
{
    private const float SafeSide = 1140, SumSize = 172, ButtonHeight = 200, NextHeight = 140, Bottom = 52;
    /// <summary>The view slides in from below: the sky reaches so far beyond its upper edge.</summary>
    private const float Above = 200;
    /// <summary>A hand that still taps the safes takes nothing by mistake.</summary>
    private const double SecondsOfRest = 0.6;
    private static readonly Vector2 s_middle = new(Canvas.Units.X / 2, 1170);
    /// <summary>Around the middle of the safe.</summary>
    private static readonly (float X, float Y, float Side, float Angle)[] s_coins =
        [(-540, -350, 160, -18), (-400, -478, 108, 14), (400, -486, 96, -12), (548, -376, 196, 16), (-606, 130, 200, 10), (612, 70, 150, -16)];

    private readonly Text m_Title, m_Description, m_Sum, m_Chance, m_NextText;
    private readonly Image m_Safe;
    private readonly SkipItButton m_GoOn;
    private readonly Button m_Get, m_Next;
    private readonly Particles m_Confetti;
    private readonly RunningFigure m_Figure;
    private double m_ShownAt;

    public RaidCompleteView()
    {
        Node.Named("RaidCompleteView").Stretch();
        var sky = new Node("Sky").Fills(0, -Above);
        sky.Attach(new Panel
        {
            Fill = new Fill(new(0x3A, 0x1D, 0x9E), new(0x14, 0x10, 0x3A)),
            CatchesTaps = true,
            Picture = new SceneSprite()
                .Glow(Look.Pink, s_middle.X, Above + s_middle.Y, 1500)
                .Glow(Look.Pink.WithAlpha(120), s_middle.X, Above + s_middle.Y, 900)
                .Glow(Look.Gold.WithAlpha(90), s_middle.X, Above + s_middle.Y, 900)
                .Rays(SKColors.White.WithAlpha(46), s_middle.X, Above + s_middle.Y, 1900),
        });
        var safe = new Node("Safe").Square(Canvas.Units.X).AtTop(Canvas.Units.X, s_middle.Y - Canvas.Units.X / 2);
        m_Safe = safe.Attach(new Image());
        Node.Holding(
            sky,
            safe,
            Kit.Text(out m_Title, Look.Figure.At(172), align: TextAlign.Center).AtTop(200, 160, Look.Margin),
            Kit.Paragraph(out m_Description, Look.Value).AtTop(140, 338, Look.Margin),
            Kit.Text(out m_Sum, Look.Figure.In(Look.Gold), align: TextAlign.Center).Named("Sum").AtTop(220, 1990, Look.Margin),
            Kit.Row(40, Kit.Text(out m_Chance, Look.Heading.In(Look.Gold), align: TextAlign.Center).Named("Chance").Wide(0).Grow(), Kit.Space().Wide(0))
                .AtBottom(70, Bottom + NextHeight + 30 + ButtonHeight + 16, Look.Margin),
            // Below the last row of safes: a finger that still goes there finds no button in their place.
            Kit.Row(40,
                (m_GoOn = new SkipItButton(ButtonStyle.Reward with { Height = ButtonHeight }) { IsTicketEnough = true }).Node.Named("Go on").Wide(0).Grow(),
                Kit.Button(out m_Get, ButtonStyle.Buy with { Height = ButtonHeight }).Named("Get").Says("raid", "raid/collect").Wide(0).Grow())
                .AtBottom(ButtonHeight, Bottom + NextHeight + 30, Look.Margin),
            Kit.Button(out m_Next, out m_NextText, ButtonStyle.Plain with { Height = NextHeight }).Named("Next").AtBottom(NextHeight, Bottom, Look.Margin));
        m_Confetti = safe.Attach(new Particles
        {
            Kinds = [(AssetCatalog.Picture("coin"), SKColors.White)],
            Count = 18,
            Size = new(90),
            Seconds = 1.6,
            Speed = 2600,
            Direction = 90,
            Spread = 160,
            Gravity = 2600
        });
        m_Figure = new RunningFigure(this, sum => m_Sum.ShowSum(sum, SumSize, "+ "));

        m_GoOn.Init(EventManagerWithContextClean.Trigger<RaidCoreRewardButtonClickSignal>);
        m_Get.OnClick.Set(() => Get(goesOn: false));
        m_Next.OnClick.Set(() => Get(goesOn: true));
    }

    private void Get(bool goesOn)
    {
        if (Runtime.RealSinceStart - m_ShownAt >= SecondsOfRest) EventManagerWithContextClean.Trigger<RaidGetCompleteRewardSignal, bool>(goesOn);
    }

    public override Button BackButton => m_Get;

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        m_ShownAt = Runtime.RealSinceStart;
    }

    public Prize PrizeForGoingOn => new(AssetCatalog.Picture("safe-open"), m_GoOn.Label);

    public void UpdateInterface(RaidResult result)
    {
        var safes = new RivalSafes(result.Enemy.Name);
        m_Title.Content = T(result.IsSecond ? "raid/three_more" : "raid/three_alike");
        m_Description.Content = Describe(result, safes.NameOf(result.Loot));
        m_GoOn.Label = T(result.Status == RaidContinueStatus.LastChance ? "raid/second_chance" : "raid/reward_info_1");
        m_GoOn.IsAllowed = result.Status != RaidContinueStatus.None;
        m_Chance.Content = result.Chance;
        m_Next.Node.SetActive(result.RaidsLeft > 0);
        m_NextText.Content = TranslationManager.Format("raid/next", "raid", result.RaidsLeft);

        m_Safe.Sprite = Full(safes, safes.PictureOf(result.Loot));
        m_Figure.SetAtOnce(result.Reward);
    }

    private static string Describe(RaidResult result, string loot) => result switch
    {
        { IsDoubled: true } => TranslationManager.Format("raid/doubled", "raid", result.Enemy.Name, loot),
        { IsSecond: false, Stolen: { IsZero: false } stolen } => TranslationManager.Format("raid/got_back", "raid", Money.FormatWhole(stolen)),
        { Enemy.HasInsurance: true } => TranslationManager.Format("raid/enemy_insured", "raid", result.Enemy.Name),
        _ => TranslationManager.Format(result.IsSecond ? "raid/took_also" : "raid/arrest_player", "raid", result.Enemy.Name, loot),
    };

    public void Celebrate(BigInteger reward)
    {
        m_Safe.Node.Appear();
        m_Figure.SetAtOnce(0);
        CountUp(reward);
    }

    /// <summary>More than the safe can hold.</summary>
    private static SceneSprite Full(RivalSafes safes, Sprite? loot)
    {
        var middle = Canvas.Units.X / 2;
        var scene = new SceneSprite()
            .With(AssetCatalog.Picture("raid-floor"), 0, middle - 220, Canvas.Units.X)
            .With(safes.Open, middle - SafeSide / 2, middle - SafeSide / 2, SafeSide)
            .Glow(Look.Gold.WithAlpha(190), middle, middle + 20, 400)
            .Standing(loot, middle, middle + 258, 720)
            .Standing(loot, middle - 400, middle + 520, 340).Standing(loot, middle + 390, middle + 530, 420);
        foreach (var (x, y, side, angle) in s_coins) scene.Turned(AssetCatalog.Picture("coin"), middle + x, middle + y, side, angle);
        return scene.Spark(SKColors.White, middle + 330, middle - 390, 120).Spark(SKColors.White, middle - 200, middle - 60, 60);
    }

    /// <summary>Twice as much, and nothing more to be had.</summary>
    public void Double(BigInteger reward)
    {
        m_GoOn.IsAllowed = false;
        m_Chance.Content = "";
        CountUp(reward);
    }

    private void CountUp(BigInteger reward)
    {
        m_Figure.Set(reward, smallest: 0, 1.2);
        m_Confetti.Play();
        Celebration.Large(m_Safe.Node);
    }

    private static string T(string key) => TranslationManager.TranslateRaw(key, "raid");
}
