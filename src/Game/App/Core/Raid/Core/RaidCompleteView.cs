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
    private const float SafeSide = 1140, SumSize = 172;
    /// <summary>The view slides in from below: the sky reaches so far beyond its upper edge.</summary>
    private const float Above = 200;
    private static readonly Vector2 s_middle = new(Canvas.Units.X / 2, 1230);
    /// <summary>Around the middle of the safe.</summary>
    private static readonly (float X, float Y, float Side, float Angle)[] s_coins =
        [(-540, -350, 160, -18), (-400, -478, 108, 14), (400, -486, 96, -12), (548, -376, 196, 16), (-606, 130, 200, 10), (612, 70, 150, -16)];

    private readonly Text m_Title, m_Description, m_ProfitText;
    private readonly Image m_Safe;
    private readonly SkipItButton m_RewardButton;
    private readonly Button m_GetButton;
    private readonly Particles m_Effect;
    private readonly RunningFigure m_Profit;
    private BigInteger m_Reward;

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
            new RaidHeistAnimation(Look.Gold.WithAlpha(150), 1500).Node.AtTop(1500, s_middle.Y - 750, (Canvas.Units.X - 1500) / 2),
            safe,
            Kit.Text(out m_Title, Look.Figure.At(172), align: TextAlign.Center).AtTop(200, 250, Look.Margin),
            Kit.Paragraph(out m_Description, Look.Value).AtTop(140, 428, Look.Margin),
            Kit.Text(out m_ProfitText, Look.Figure.In(Look.Gold), align: TextAlign.Center).Named("Sum").AtTop(220, 2040, Look.Margin),
            // Below the safes: a finger that is still opening them meets neither.
            (m_RewardButton = new SkipItButton(ButtonStyle.Reward with { Height = 180 }) { IsTicketEnough = true }).Node.Named("Go on")
                .AtBottom(180, 282, Look.Margin),
            Kit.Button(out m_GetButton, ButtonStyle.Buy with { Height = 190 }).Named("Get").Says("raid", "raid/collect").AtBottom(190, 60, Look.Margin));
        m_Effect = safe.Attach(new Particles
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
        m_Profit = new RunningFigure(this, sum => m_ProfitText.ShowSum(sum, SumSize, "+ "));
        m_RewardButton.Init(EventManagerWithContextClean.Trigger<RaidCoreRewardButtonClickSignal>);
        m_GetButton.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<RaidGetCompleteRewardSignal>);
    }

    public override Button BackButton => m_GetButton;
    public Prize PrizeForGoingOn => new(AssetCatalog.Picture("safe-open"), m_RewardButton.Label);

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (!isActive) return;
        m_Safe.Node.Appear();
        m_Profit.SetAtOnce(0);
        CountUp();
    }

    public void UpdateInterface(RaidResult result)
    {
        m_Reward = result.Reward;
        m_Title.Content = TranslationManager.TranslateRaw(result.IsSecond ? "raid/three_more" : "raid/three_alike", "raid");
        m_Description.Content = TranslationManager.Format(
            result.Enemy.HasInsurance ? "raid/enemy_insured" : "raid/arrest_player", "raid", result.Enemy.Name, result.Loot.Name);
        m_RewardButton.Label = result.ContinueStatus == RaidContinueStatus.LastChance
            ? TranslationManager.TranslateRaw("raid/second_chance", "raid")
            : TranslationManager.Format("raid/reward_info_1", "raid", 100);
        m_RewardButton.IsAllowed = result.ContinueStatus != RaidContinueStatus.None;
        m_Safe.Sprite = Full(result.Loot.Picture);
        if (IsActive) CountUp();
    }

    private void CountUp()
    {
        m_Profit.Set(m_Reward, smallest: 0, 1.2);
        m_Effect.Play();
        Celebration.Large(m_Safe.Node);
    }

    /// <summary>Safe with more than it can hold.</summary>
    private static SceneSprite Full(Sprite? loot)
    {
        var middle = Canvas.Units.X / 2;
        var scene = new SceneSprite()
            .With(AssetCatalog.Picture("raid-floor"), 0, middle - 220, Canvas.Units.X)
            .With(AssetCatalog.Picture("safe-open"), middle - SafeSide / 2, middle - SafeSide / 2, SafeSide)
            .Glow(Look.Gold.WithAlpha(190), middle, middle + 20, 400)
            .Standing(loot, middle, middle + 258, 720)
            .Standing(loot, middle - 400, middle + 520, 340).Standing(loot, middle + 390, middle + 530, 420);
        foreach (var (x, y, side, angle) in s_coins) scene.Turned(AssetCatalog.Picture("coin"), middle + x, middle + y, side, angle);
        return scene.Spark(SKColors.White, middle + 330, middle - 390, 120).Spark(SKColors.White, middle - 200, middle - 60, 60);
    }
}
