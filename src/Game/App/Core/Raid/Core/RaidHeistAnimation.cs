namespace App.Core.Raid;

/// <summary>A glow that comes and goes as long as it can be seen.</summary>
public sealed class RaidHeistAnimation : Component
{
    private readonly Image m_Glow;
    private Tween? m_Sequence;

    public RaidHeistAnimation(SkiaSharp.SKColor color, float side) => Kit.Picture(out m_Glow, new GlowSprite(color), side).Named("Glow").Attach(this);

    protected override void OnEnabled()
    {
        m_Glow.Alpha = 0;
        m_Sequence = Tween.Fade(m_Glow, 1, 1.5).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Target(this);
    }

    protected override void OnDisabled() => m_Sequence?.Kill();
}
