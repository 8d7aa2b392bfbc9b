using App.Core.Raid;
using Engine;
using Newtonsoft.Json;

namespace Samples;

/// <summary>A safe as in a heist, without one.</summary>
public sealed class SafeSample() : GameSample("A safe opens and its loot lights up among its kind. Then three are alike, and the way to the next heist shines.")
{
    protected override void OnCreated()
    {
        var preview = new RaidPreviewAnimations();
        Stage.Add(preview.Node.Fills());
        Say("the safe opens");
        preview.PlayOpenSafeAnimation();
        CallLater(() =>
        {
            Say("three are alike");
            preview.PlayCompleteQuestAnimation();
        }, 3);
    }
}

/// <summary>Shows the movements of a heist one by one.</summary>
public sealed class RaidPreviewAnimations : Component
{
    private readonly RaidSafeAnimations m_Safe = new(420);
    private readonly RaidRewardProgressPanel m_QuestPanel;
    private readonly AlphaGroup m_Heist;

    public RaidPreviewAnimations()
    {
        var coins = JsonConvert.DeserializeObject<RaidRewardDto>("""{ "id": "small_heist", "icon": "raid_coins" }""")!;
        var safes = new RivalSafes("SafeCat");
        m_QuestPanel = new RaidRewardProgressPanel(coins.Id, safes.PictureOf(coins), "$ 300", required: 1);
        m_Safe.ResetAnimation(safes, safes.PictureOf(coins));
        Node.Add(Kit.Row(60, m_Safe.Node, m_QuestPanel.Node, new RaidHeistAnimation(Look.Gold).Node.As(out var heist)).Fills());
        m_Heist = heist.Attach(new AlphaGroup { Alpha = 0 });
    }

    public void PlayOpenSafeAnimation() => m_Safe.OpenSafeAnimation(isExciting: true, lootSeen: () => m_QuestPanel.Light(1));

    public void PlayCompleteQuestAnimation()
    {
        m_Safe.CompleteQuestAnimation();
        m_QuestPanel.Celebrate();
        Tween.Fade(m_Heist, 1, 0.3).Ease(Ease.InOutSine).Target(this);
    }
}

/// <summary>A glow that comes and goes as long as it can be seen.</summary>
public sealed class RaidHeistAnimation : Component
{
    private readonly Image m_Glow;
    private Tween? m_Sequence;

    public RaidHeistAnimation(SkiaSharp.SKColor color) => Kit.Picture(out m_Glow, new GlowSprite(color), 300).Attach(this);

    protected override void OnEnabled()
    {
        m_Glow.Alpha = 0;
        m_Sequence = Tween.Fade(m_Glow, 1, 1.5).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Target(this);
    }

    protected override void OnDisabled() => m_Sequence?.Kill();
}
