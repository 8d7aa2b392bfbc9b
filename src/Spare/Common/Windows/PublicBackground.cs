using SkiaSharp;

namespace Common.Windows;

/// <summary>What is seen behind windows of the older kind. Whoever shows it hears of taps on it.</summary>
public sealed class PublicBackground : Component, IPointerClick
{
    private const double FadeTime = 0.6;

    private readonly Panel m_Back;
    private Tween? m_Fade;

    public PublicBackground()
    {
        m_Back = Node.Stretch().Attach(new Panel { CatchesTaps = true, Alpha = 0, Fill = SKColors.Black });
        Node.SetActive(false);
    }

    public Listeners OnClick { get; } = new();
    public bool AllowCloseClick { get; set; } = true;

    public void SetCustomBack(Fill back) => m_Back.Fill = back;

    /// <summary>From nothing, or from what can be seen now.</summary>
    public void DoAlpha(float alpha, bool fromZero)
    {
        Node.SetActive(true);
        if (fromZero) m_Back.Alpha = 0;
        Fade(alpha, FadeTime);
    }

    public void DoHide(double time) => Fade(0, time).OnComplete(() => Node.SetActive(false));

    private Tween Fade(float alpha, double time)
    {
        m_Fade?.Kill();
        return m_Fade = m_Back.TweenDOFade(alpha, time);
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (AllowCloseClick) OnClick.Raise();
    }
}
