using SkiaSharp;

namespace Common.Windows;

/// Shows windows of the older kind one at a time over a shared backdrop; a closed one gives way to the one before it.
public sealed class WindowsController : Component, IPointerClick
{
    private const double FadeTime = 0.6;

    private readonly Stack<Window> m_ShowStack = [];
    private readonly Image m_Background;
    private Tween? m_Fade;

    public WindowsController(params ReadOnlySpan<Window> windows)
    {
        Node.Stretch();
        m_Background = Node.Attach(new Image { Color = SKColors.Transparent });
        foreach (var window in windows)
        {
            Node.Add(window).Node.SetActive(false);
            window.OnBecomeShow.Add(AtBecomeShow);
            window.OnBecomeHide.Add(AtBecomeHide);
            window.OnEndHide.Add(AtEndHide);
        }
    }

    public Window? ActiveWindow { get; private set; }

    private void AtBecomeShow(Window window)
    {
        var covered = ActiveWindow;
        ActiveWindow = window;
        FadeTo(window.Config.BackAlpha);
        if (covered == null || covered == window) return;
        m_ShowStack.Push(covered);
        // The two never move at the same time.
        window.Node.SetActive(false);
        covered.TempHide(window.TempUnhide);
    }

    private void AtBecomeHide(Window window) => FadeTo(m_ShowStack.TryPeek(out var next) ? next.Config.BackAlpha : 0);

    private void AtEndHide(Window window)
    {
        ActiveWindow = m_ShowStack.TryPop(out var next) ? next : null;
        next?.TempUnhide();
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (ActiveWindow is { Config.AllowBackClose: true }) ActiveWindow.Hide();
    }

    private void FadeTo(float alpha)
    {
        m_Background.CatchesTaps = alpha > 0;
        m_Fade?.Kill();
        m_Fade = Tween.To(() => m_Background.Alpha, value => m_Background.Alpha = value, alpha, FadeTime).Target(this);
    }
}
