namespace App.Core.CheatPanel.Runtime;

/// <summary>Counts the frames of a second, evened out.</summary>
public sealed class FpsCounter : Component, IUpdate
{
    private const double Smoothing = 0.1;

    private readonly Text m_Counter;
    private double m_CurrentFps, m_LastFrame;

    public FpsCounter() => Node.Holding(Kit.Text(out m_Counter, Look.Label.In(Look.Green)).Fills());

    void IUpdate.Update()
    {
        var now = Runtime.RealSinceStart;
        var fps = 1 / Math.Max(now - m_LastFrame, 0.0001);
        m_CurrentFps = m_LastFrame == 0 ? 0 : m_CurrentFps == 0 ? fps : m_CurrentFps + (fps - m_CurrentFps) * Smoothing;
        m_LastFrame = now;
        m_Counter.Content = $"FPS [{(int)m_CurrentFps}]";
    }
}
