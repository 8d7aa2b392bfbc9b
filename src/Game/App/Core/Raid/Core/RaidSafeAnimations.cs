using Common.Sound;
using SkiaSharp;

namespace App.Core.Raid;

/// <summary>A safe. Its dial turns, its door opens, and what it holds springs out; when this safe may end the heist, it takes longer.</summary>
public sealed class RaidSafeAnimations : Component
{
    private static readonly SKColor s_spark = new(0xFF, 0xF0, 0xC0);

    private readonly float m_Side;
    private readonly Image m_Safe, m_Loot, m_Shine;
    private readonly Node m_Dial, m_Body;
    private readonly Particles m_Sparks;
    private Sequence? m_Opening;
    private Sprite? m_Open;

    public RaidSafeAnimations(float side)
    {
        m_Side = side;
        Node.Square(side).Holding(
            Kit.Picture(out m_Shine, null, 1.33f * side).Named("Shine").At(0.5f, 0.5f),
            new Node("Body").Square(side).At(0.5f, 0.5f).As(out m_Body).Holding(
                Kit.Picture(out m_Safe, null, side).At(0.5f, 0.5f),
                Kit.Picture(AssetCatalog.Picture("safe-dial"), side * 184 / 512)
                    .Named("Dial")
                    .At(0.5f, 0.5f, up: side * 10 / 512)
                    .As(out m_Dial),
                Kit.Picture(out m_Loot, null, 0.7f * side).Named("Loot").At(0.5f, 0.5f, up: -0.03f * side)));
        m_Sparks = Node.Attach(
            new Particles { Kinds = [(new SparkSprite(s_spark), SKColors.White)], Count = 14, Size = new(46), Seconds = 0.7, Speed = 900, Gravity = 600 });
    }

    public Node Loot => m_Loot.Node;
    public SKColor Light { get; private set; }

    /// <summary>Closed, with something else in it.</summary>
    public void ResetAnimation(RivalSafes safes, Sprite? loot)
    {
        m_Opening?.Kill();
        m_Loot.Sprite = loot;
        Light = RaidRewardProgressPanel.LightOf(loot);
        m_Shine.Sprite = new GlowSprite(Light);
        m_Shine.Alpha = 0;
        (m_Safe.Sprite, m_Open) = (safes.Closed, safes.Open);
        (m_Loot.Node.LocalScale, m_Dial.Rotation, m_Body.Rotation, m_Body.AnchoredPosition) = (default, 0, 0, default);
        m_Dial.SetActive(true);
    }

    /// <summary>`doorOpened` hears when the light falls out, `lootSeen` when the player has seen what lies there.</summary>
    public void OpenSafeAnimation(bool isExciting, Action? doorOpened = null, Action? lootSeen = null)
    {
        m_Opening?.Kill();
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
                .With(m_Open, 0, 0, m_Side)
                .Spark(SKColors.White, 0.84f * m_Side, 0.15f * m_Side, 56);
            m_Sparks.Play();
            Play("sound_coins");
            doorOpened?.Invoke();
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
            .AppendCallback(() => lootSeen?.Invoke());
    }

    /// <summary>The safe holds one of three alike.</summary>
    public void CompleteQuestAnimation()
    {
        Tween.Scale(Loot, 1.3f, 0.4).Ease(Ease.OutBack);
        Fade(1, 0.4);
        m_Sparks.Play();
    }

    private Tween Fade(float alpha, double seconds) =>
        Tween.Fade(m_Shine, alpha, seconds).Ease(Ease.InOutSine).Target(this);
    private static void Play(string sound) => EventManagerWithContextClean.Trigger<PlaySoundSignal, string>(sound);
}
