namespace App.Core.Raid;

/// <summary>A safe to tap.</summary>
public sealed class RaidBlockView : Component
{
    public const float Side = 431;

    private readonly RaidSafeAnimations m_Safe = new(0.94f * Side);
    private readonly AlphaGroup m_Group;

    public RaidBlockView(int index)
    {
        Kit.ButtonFrame(out var button, Look.CardFill, Side, Look.CardRadius, Shadow.Soft(24)).Named($"Safe {index + 1}").Wide(Side).Attach(this);
        Node.Add(m_Safe.Node.At(0.5f, 0.5f));
        m_Group = Node.Attach(new AlphaGroup());
        button.GoesPale = false;
        button.OnClick.Set(() => EventManagerWithContextClean.Trigger<RadeBlockClickSignal, int>(index));
    }

    public Node Loot => m_Safe.Loot;

    public void Close(RivalSafes safes, RaidRewardDto reward)
    {
        m_Safe.ResetAnimation(safes, safes.PictureOf(reward));
        Node.Filled(safes.Shelf).Marked(null);
    }

    /// <summary>`opened` is called when the player has seen what lies there.</summary>
    public void Open(bool isExciting, Action opened) => m_Safe.OpenSafeAnimation(isExciting, () => Node.Marked(m_Safe.Light.WithAlpha(150)), opened);

    /// <summary>In the dark stand those on which nothing hangs now.</summary>
    public void SetLit(bool isLit) => Tween.Fade(m_Group, isLit ? 1 : 0.35f, 0.25);

    public void PlayCompleteAnimation()
    {
        Node.Marked(Look.Gold);
        m_Safe.CompleteQuestAnimation();
    }
}
