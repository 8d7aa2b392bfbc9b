using System.Numerics;
using App.Core.Currency;
using App.Core.SkipIt;
using App.Core.UI;
using SkiaSharp;

namespace App.Core.Raid;

/// Three alike: what the player has won, and what he can do for more.
public sealed class RaidCompleteView : WindowView
{
    private const float SafeSide = 1140, SumSize = 172;
    /// Who still taps the safes takes nothing by mistake.
    private const double SecondsOfRest = 0.6;
    private static readonly Vector2 s_middle = new(Canvas.Units.X / 2, 1050);
    private static readonly (float X, float Y, float Side)[] s_coins =
        [(-530, -360, 156), (-400, -470, 108), (410, -480, 96), (552, -380, 192), (-608, 160, 200), (616, 100, 148), (-490, 450, 132), (516, 420, 168)];

    private readonly Text m_Title, m_Description, m_Sum;
    private readonly Image m_Safe;
    private readonly ShortcutButton m_GoOn;
    private readonly Button m_Get;
    private readonly Particles m_Confetti;
    private readonly RunningFigure m_Figure;
    private double m_ShownAt;

    public RaidCompleteView()
    {
        Node.Named("RaidCompleteView").Stretch();
        Node.Attach(new Panel
        {
            Fill = new Fill(new(0x3A, 0x1D, 0x9E), new(0x14, 0x10, 0x3A)), CatchesTaps = true,
            Picture = new SceneSprite().Glow(Look.Pink.WithAlpha(230), s_middle.X, s_middle.Y, 1400).Glow(Look.Gold.WithAlpha(90), s_middle.X, s_middle.Y, 900).Rays(SKColors.White.WithAlpha(46), s_middle.X, s_middle.Y, 1900),
        });
        var safe = new Node("Safe").Square(Canvas.Units.X).AtTop(Canvas.Units.X, s_middle.Y - Canvas.Units.X / 2);
        m_Safe = safe.Attach(new Image());
        Node.Holding(
            safe,
            Kit.Text(out m_Title, Look.Figure.At(172), align: TextAlign.Center).AtTop(200, 160, Look.Margin),
            Kit.Paragraph(out m_Description, Look.Value).AtTop(140, 360, Look.Margin),
            Kit.Text(out m_Sum, Look.Figure.In(Look.Gold), align: TextAlign.Center).Named("Sum").AtTop(220, 1770, Look.Margin),
            Kit.Column(80,
                (m_GoOn = new ShortcutButton(ButtonStyle.Reward with { Height = 200 }) { IsTicketEnough = true }).Node.Named("Go on"),
                Kit.Button(out m_Get, ButtonStyle.Buy with { Height = 228 }).Named("Get").Says("raid", "raid/collect")).AtBottom(508, 280, Look.Margin).As(out var buttons));
        // One that goes leaves the other in its place.
        buttons.Get<Line>()!.AlignAlong = Align.End;
        m_Confetti = safe.Attach(new Particles { Kinds = [(AssetCatalog.Picture("coin"), SKColors.White)], Count = 18, Size = new(90), Seconds = 1.6, Speed = 2600, Direction = 90, Spread = 160, Gravity = 2600 });
        m_Figure = new RunningFigure(this, sum => m_Sum.ShowSum(sum, SumSize, "+ "));
    }

    public void Init(Action goOn, Action collect)
    {
        m_GoOn.Init(goOn);
        m_Get.OnClick.Set(() =>
        {
            if (Runtime.RealSinceStart - m_ShownAt >= SecondsOfRest) collect();
        });
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        m_ShownAt = Runtime.RealSinceStart;
    }

    public void UpdateInterface(BigInteger reward, EnemyPlayerInfo enemy, RaidContinueStatus status, RaidRewardDto loot, bool isSecond)
    {
        m_Title.Content = T(isSecond ? "raid/three_more" : "raid/three_alike");
        m_Description.Content = enemy.HasInsurance
            ? TranslationManager.Format("raid/enemy_insured", "raid", enemy.Name)
            : TranslationManager.Format("raid/arrest_player", "raid", enemy.Name, T("raid/" + loot.Id));
        m_GoOn.Label = status == RaidContinueStatus.LastChance ? T("raid/second_chance") : TranslationManager.Format("raid/reward_info_1", "raid", 100);
        m_GoOn.IsAllowed = status != RaidContinueStatus.None;

        m_Safe.Sprite = Coins(new SceneSprite().With(AssetCatalog.Picture("safe-open"), (Canvas.Units.X - SafeSide) / 2, (Canvas.Units.X - SafeSide) / 2, SafeSide)
            .Glow(Look.Gold.WithAlpha(150), Canvas.Units.X / 2, Canvas.Units.X / 2 + 40, 330)
            .With(AssetCatalog.Picture(loot.Icon), Canvas.Units.X / 2 - 300, Canvas.Units.X / 2 - 290, 600)
            .Spark(SKColors.White, Canvas.Units.X / 2 + 330, 330, 110).Spark(Look.Gold, Canvas.Units.X / 2 - 560, 620, 60).Spark(SKColors.White, Canvas.Units.X / 2 + 240, 960, 70));
        m_Figure.SetAtOnce(reward);
    }

    public void Celebrate(BigInteger reward)
    {
        m_Safe.Node.Appear();
        m_Figure.SetAtOnce(0);
        CountUp(reward);
    }

    private static SceneSprite Coins(SceneSprite scene)
    {
        foreach (var (x, y, side) in s_coins) scene.With(AssetCatalog.Picture("coin"), Canvas.Units.X / 2 + x - side / 2, Canvas.Units.X / 2 + y - side / 2, side);
        return scene;
    }

    /// Twice as much, and nothing more to be had.
    public void Double(BigInteger reward)
    {
        m_GoOn.IsAllowed = false;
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
