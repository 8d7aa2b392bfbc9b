using Common.Sound;
using SkiaSharp;

namespace App.Core.Raid;

/// <summary>A safe. Its dial turns, its door opens, and what it holds springs out; the more hangs on it, the longer it takes.</summary>
public sealed class RaidBlockView : Component
{
    public const float Side = 431;
    private const float SafeSide = 0.94f * Side, LootSide = 0.7f * SafeSide;
    private static readonly SKColor s_spark = new(0xFF, 0xF0, 0xC0);

    private readonly Image m_Safe, m_Loot, m_Shine;
    private readonly Node m_Dial, m_Body;
    private readonly Particles m_Sparks;
    private readonly AlphaGroup m_Group;
    private SKColor m_Light;
    private Sequence? m_Opening;

    public RaidBlockView()
    {
        Kit.ButtonFrame(out var button, Look.CardFill, Side, Look.CardRadius, Shadow.Soft(24)).Named("Safe").Wide(Side).Attach(this);
        button.GoesPale = false;
        Button = button;
        Node.Holding(
            Kit.Picture(out m_Shine, null, 1.25f * Side).Named("Shine").At(0.5f, 0.5f),
            new Node("Body").Square(SafeSide).At(0.5f, 0.5f).As(out m_Body).Holding(
                Kit.Picture(out m_Safe, null, SafeSide).At(0.5f, 0.5f),
                Kit.Picture(out _, AssetCatalog.Picture("safe-dial"), SafeSide * 184 / 512)
                    .Named("Dial")
                    .At(0.5f, 0.5f, up: SafeSide * 10 / 512)
                    .As(out m_Dial),
                Kit.Picture(out m_Loot, null, LootSide).Named("Loot").At(0.5f, 0.5f, up: -0.03f * SafeSide)));
        m_Group = Node.Attach(new AlphaGroup());
        m_Sparks = Node.Attach(
            new Particles { Kinds = [(new SparkSprite(s_spark), SKColors.White)], Count = 14, Size = new(46), Seconds = 0.7, Speed = 900, Gravity = 600 });
    }

    public Button Button { get; }
    public Node Loot => m_Loot.Node;

    public void Close(RaidRewardDto reward)
    {
        m_Opening?.Kill();
        var loot = AssetCatalog.Picture(reward.Icon);
        m_Loot.Sprite = loot;
        m_Light = RaidRewardProgressPanel.LightOf(loot);
        m_Shine.Sprite = new GlowSprite(m_Light);
        m_Shine.Alpha = 0;
        m_Safe.Sprite = AssetCatalog.Picture("safe");
        (m_Loot.Node.LocalScale, m_Dial.Rotation, m_Body.Rotation, m_Body.AnchoredPosition) = (default, 0, 0, default);
        m_Dial.SetActive(true);
        Node.Marked(null);
    }

    /// <summary>`opened` hears when the player sees what it holds.</summary>
    public void Open(bool isExciting, Action opened)
    {
        m_Opening = new Sequence().Target(this);
        if (isExciting)
        {
            Play("sound_safe");
            m_Opening.Append(Tween.Rotate(m_Dial, -260, 0.5).Ease(Ease.InOutSine)).Join(Fade(0.35f, 0.5))
                .Append(Tween.Rotate(m_Dial, 40, 0.35).Ease(Ease.InOutSine)).AppendInterval(0.12);
        }
        else m_Opening.Append(Tween.Rotate(m_Dial, -90, 0.12).Ease(Ease.InSine));
        m_Opening.AppendCallback(() =>
        {
            m_Dial.SetActive(false);
            m_Safe.Sprite = new SceneSprite()
                .With(AssetCatalog.Picture("safe-open"), 0, 0, SafeSide)
                .Spark(SKColors.White, 0.84f * SafeSide, 0.15f * SafeSide, 56);
            Node.Marked(m_Light.WithAlpha(150));
            m_Sparks.Play();
            Play("sound_coins");
        });
        m_Opening
            .Append(new Sequence()
                .Append(Tween.Move(m_Body, new(-10, 0), 0.05).Ease(Ease.InOutSine))
                .Append(Tween.Move(m_Body, default, 0.1).Ease(Ease.InOutSine)))
            .Join(Tween.Rotate(m_Body, 5, 0.1).Ease(Ease.InOutSine).Loops(2, backAndForth: true))
            .Join(Fade(0.8f, 0.3))
            .Join(new Sequence()
                .Append(Tween.Scale(Loot, 1.3f, 0.3))
                .Append(Tween.Scale(Loot, 0.95f, 0.2).Ease(Ease.InSine))
                .Append(Tween.Scale(Loot, 1, 0.15).Ease(Ease.OutSine)))
            .Join(new Sequence()
                .Append(Tween.Rotate(Loot, -5, 0.15).Ease(Ease.InOutSine))
                .Append(Tween.Rotate(Loot, 2, 0.3).Ease(Ease.InOutSine))
                .Append(Tween.Rotate(Loot, 0, 0.15).Ease(Ease.InOutSine)))
            .AppendCallback(opened);
    }

    /// <summary>In the dark stand those on which nothing hangs now.</summary>
    public void SetLit(bool isLit) => Tween.To(() => m_Group.Alpha, alpha => m_Group.Alpha = alpha, isLit ? 1 : 0.35f, 0.25).Target(m_Group);

    /// <summary>One of those that are alike.</summary>
    public void Celebrate()
    {
        Node.Marked(Look.Gold);
        Tween.Scale(Loot, 1.3f, 0.4).Ease(Ease.OutBack);
        Fade(1, 0.4);
        m_Sparks.Play();
    }

    private Tween Fade(float alpha, double seconds) =>
        Tween.To(() => m_Shine.Alpha, value => m_Shine.Alpha = value, alpha, seconds).Ease(Ease.InOutSine).Target(this);
    private static void Play(string sound) => EventManagerWithContextClean.Trigger<PlaySoundSignal, string>(sound);
}
