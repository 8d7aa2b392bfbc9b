namespace App.Core.Raid;

/// <summary>A safe to tap.</summary>
public sealed class RaidBlockView : Component
{
    public const float Side = 431;

    private readonly RaidSafeAnimations m_Safe = new(0.94f * Side);

    public RaidBlockView(int index)
    {
        Kit.ButtonFrame(out var button, Look.CardFill, Side, Look.CardRadius, Shadow.Soft(24)).Named($"Safe {index + 1}").Wide(Side).Attach(this);
        Node.Add(m_Safe.Node.At(0.5f, 0.5f));
        button.GoesPale = false;
        button.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<RadeBlockClickSignal, int>(index));
    }

    /// <summary>Closes the safe, with other loot in it.</summary>
    public void UpdateInterface(RaidRewardDto reward)
    {
        m_Safe.ResetAnimation(reward.Picture);
        Node.Marked(null);
    }

    public void Open()
    {
        m_Safe.OpenSafeAnimation();
        Node.Marked(m_Safe.Light.WithAlpha(150));
    }

    public void PlayCompleteAnimation()
    {
        m_Safe.CompleteQuestAnimation();
        Node.Marked(Look.Gold);
    }
}
