using SkiaSharp;

namespace App.Core.Raid;

/// <summary>A safe. Its door opens at once, and what it holds springs out.</summary>
public sealed class RaidSafeAnimations : Component
{
    private readonly Image m_SafeImage, m_QuestObject, m_Shine;
    private readonly Node m_Body;
    private readonly Particles m_Effect;
    private readonly Sprite m_OpenSafeSprite;
    private Sequence? m_MainSeq, m_Pop;

    public RaidSafeAnimations(float side)
    {
        m_OpenSafeSprite = new SceneSprite().With(AssetCatalog.Picture("safe-open"), 0, 0, side).Spark(SKColors.White, 0.84f * side, 0.15f * side, 56);
        Node.Square(side).Holding(
            Kit.Picture(out m_Shine, null, 1.33f * side).Named("Shine").At(0.5f, 0.5f),
            new Node("Body").Square(side).At(0.5f, 0.5f).As(out m_Body).Holding(
                Kit.Picture(out m_SafeImage, null, side).At(0.5f, 0.5f),
                Kit.Picture(out m_QuestObject, null, 0.7f * side).Named("Loot").At(0.5f, 0.5f, up: -0.03f * side)));
        m_Effect = Node.Attach(
            new Particles { Kinds = [(new SparkSprite(Look.Spark), SKColors.White)], Count = 14, Size = new(46), Seconds = 0.7, Speed = 900, Gravity = 600 });
    }

    public SKColor Light { get; private set; }

    /// <summary>Closes the safe, with other loot in it.</summary>
    public void ResetAnimation(Sprite? loot)
    {
        m_MainSeq?.Kill();
        Light = RaidRewardProgressPanel.LightOf(loot);
        (m_SafeImage.Sprite, m_QuestObject.Sprite, m_Shine.Sprite, m_Shine.Alpha) = (AssetCatalog.Picture("safe"), loot, new GlowSprite(Light), 0);
        (m_QuestObject.Node.LocalScale, m_QuestObject.Node.Rotation, m_Body.Rotation, m_Body.AnchoredPosition) = (default, 0, 0, default);
    }

    public void OpenSafeAnimation()
    {
        m_MainSeq?.Kill();
        m_SafeImage.Sprite = m_OpenSafeSprite;
        m_Effect.Play();
        m_Pop = new Sequence()
            .Append(Tween.Scale(m_QuestObject.Node, 1.3f, 0.3))
            .Append(Tween.Scale(m_QuestObject.Node, 0.95f, 0.2).Ease(Ease.InSine))
            .Append(Tween.Scale(m_QuestObject.Node, 1, 0.15).Ease(Ease.OutSine));
        m_MainSeq = new Sequence().Target(this)
            .Append(m_Pop)
            .Join(new Sequence()
                .Append(Tween.Rotate(m_QuestObject.Node, -5, 0.15).Ease(Ease.InOutSine))
                .Append(Tween.Rotate(m_QuestObject.Node, 2, 0.3).Ease(Ease.InOutSine))
                .Append(Tween.Rotate(m_QuestObject.Node, 0, 0.15).Ease(Ease.InOutSine)))
            .Join(new Sequence()
                .Append(Tween.Move(m_Body, new(-10, 0), 0.05).Ease(Ease.InOutSine))
                .Append(Tween.Move(m_Body, default, 0.1).Ease(Ease.InOutSine)))
            .Join(Tween.Rotate(m_Body, 5, 0.1).Ease(Ease.InOutSine).Loops(2, backAndForth: true));
    }

    /// <summary>The safe holds one of three alike. The last one still springs out: it grows from there.</summary>
    public void CompleteQuestAnimation()
    {
        m_Pop?.Kill();
        Tween.Scale(m_QuestObject.Node, 1.3f, 0.4).Ease(Ease.OutBack);
        Tween.Fade(m_Shine, 1, 0.4).Ease(Ease.InOutSine).Target(this);
    }
}
