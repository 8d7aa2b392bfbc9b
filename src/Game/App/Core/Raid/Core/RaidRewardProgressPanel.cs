using SkiaSharp;

namespace App.Core.Raid;

/// <summary>Progress of one kind of loot: its pictures light up one by one.</summary>
public sealed class RaidRewardProgressPanel : Component
{
    private const float Height = 200;
    private static readonly Fill s_almost = new(Look.CardFill.From.Mix(Look.Gold, 0.18), Look.CardFill.To.Mix(Look.Gold, 0.08));

    private readonly RaidRewardPanel[] m_RewardPanels;

    public RaidRewardProgressPanel(string name, Sprite? loot, int required)
    {
        Kit.Frame(Look.CardFill, Look.CardRadius, 24).Named(name).High(Height).Wide(0).Grow().Attach(this);
        m_RewardPanels = [.. Enumerable.Range(0, required).Select(_ => new RaidRewardPanel(loot))];
        Node.Holding(Kit.Row(6, Align.Center, [.. m_RewardPanels.Select(panel => panel.Node)]).Fills());
    }

    public static SKColor LightOf(Sprite? loot) => loot is DrawingSprite drawing ? drawing.Light : Look.Gold;

    /// <summary>Lights the first pictures. The kind that lacks one is framed in gold.</summary>
    public void SetProgress(int progress)
    {
        for (var i = 0; i < m_RewardPanels.Length; i++) m_RewardPanels[i].SetActive(i < progress);
        if (progress == m_RewardPanels.Length - 1) Node.Marked(Look.Gold).Filled(s_almost).Get<Panel>()!.Shadow = Shadow.Around(Look.Orange);
    }

    /// <summary>Swells, and stays a little larger than the others.</summary>
    public void Celebrate()
    {
        Node.Marked(Look.Gold);
        Tween.Scale(Node, 1.1f, 0.4).Ease(Ease.OutBack);
    }
}

/// <summary>The picture of one find.</summary>
public sealed class RaidRewardPanel : Component
{
    private const float Side = 120, LootSide = 130;
    private static readonly SKColor s_disableColor = SKColors.White.WithAlpha(128);

    private readonly Image m_Icon, m_Shine;
    private bool m_PreviousActiveValue;

    public RaidRewardPanel(Sprite? loot) => Kit.Frame(Look.WellFill, Side / 2).Square(Side).Holding(
        Kit.Picture(out m_Shine, new GlowSprite(RaidRewardProgressPanel.LightOf(loot)), 1.7f * Side, SKColors.White.WithAlpha(0)).At(0.5f, 0.5f),
        Kit.Picture(out m_Icon, loot, LootSide, s_disableColor).At(0.5f, 0.5f)).Attach(this);

    public void SetActive(bool isActive)
    {
        if (isActive && !m_PreviousActiveValue) ActivateQuestItemAnimation();
        m_PreviousActiveValue = isActive;
    }

    public void ActivateQuestItemAnimation()
    {
        Node.Filled(SKColors.Transparent);
        m_Icon.Alpha = 0.15f;
        Tween.Fade(m_Icon, 1, 0.2).Ease(Ease.InOutSine);
        Tween.Fade(m_Shine, 1, 0.3).Ease(Ease.InOutSine);
    }
}
