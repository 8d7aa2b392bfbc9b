using SkiaSharp;

namespace App.Core.Raid;

/// <summary>Shows the movements of a heist one by one, without a heist.</summary>
public sealed class RaidPreviewAnimations : Component
{
    private readonly RaidSafeAnimations m_Safe = new(420);
    private readonly RaidRewardProgressPanel m_QuestPanel;
    private readonly AlphaGroup m_Canvas;
    private readonly Particles m_RaidCompleteEffect;

    public RaidPreviewAnimations(Sprite? loot)
    {
        m_QuestPanel = new RaidRewardProgressPanel("Quest", loot, required: 1);
        m_Safe.ResetAnimation(loot);
        Node.Add(Kit.Row(60, m_Safe.Node, m_QuestPanel.Node, new RaidHeistAnimation(Look.Gold, 300).Node.As(out var heist)).Fills());
        m_Canvas = heist.Attach(new AlphaGroup { Alpha = 0 });
        m_RaidCompleteEffect = heist.Attach(
            new Particles { Kinds = [(new SparkSprite(Look.Gold), SKColors.White)], Count = 14, Size = new(46), Seconds = 0.7, Speed = 900 });
    }

    public void PlayOpenSafeAnimation()
    {
        m_Safe.OpenSafeAnimation();
        m_QuestPanel.SetProgress(1);
    }

    /// <summary>Three are alike; then the window of the heist comes up.</summary>
    public void PlayCompleteQuestAnimation()
    {
        m_Safe.CompleteQuestAnimation();
        m_QuestPanel.Celebrate();
        m_Canvas.Alpha = 0;
        new Sequence().Target(this)
            .AppendInterval(0.4)
            .AppendCallback(m_RaidCompleteEffect.Play)
            .Append(Tween.Fade(m_Canvas, 1, 0.3).Ease(Ease.InOutSine));
    }
}
