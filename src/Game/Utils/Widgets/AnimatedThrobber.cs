using SkiaSharp;

namespace Utils;

/// <summary>Dots that chase each other in a circle while something is awaited.</summary>
public sealed class AnimatedThrobber : Component, IUpdate
{
    private const int Dots = 12;
    private const float OpacityStep = 0.1f, MinOpacityCutoff = 0.35f;
    private const double StepDuration = 0.15;

    private readonly Panel[] m_Images = new Panel[Dots];
    private double m_Time;
    private int m_CurrentStep = -1;

    public AnimatedThrobber(float side)
    {
        Node.Square(side);
        var dot = side * 0.14f;
        for (var i = 0; i < Dots; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Dots);
            m_Images[i] = Node.Add(new Node("Dot").Square(dot).At(0.5f, 0.5f, sin * (side - dot) / 2, cos * (side - dot) / 2))
                .Attach(new Panel { Radius = dot / 2, Fill = SKColors.Transparent });
        }
    }

    protected override void OnEnabled() => (m_Time, m_CurrentStep) = (0, -1);

    void IUpdate.Update()
    {
        m_Time += Runtime.FrameTime;
        var step = (int)(m_Time / StepDuration) % Dots;
        if (step == m_CurrentStep) return;
        m_CurrentStep = step;
        for (var i = 0; i < Dots; i++)
        {
            var opacity = 1 - OpacityStep * i;
            m_Images[(step - i + Dots) % Dots].Fill = Look.Text.WithAlpha((byte)(opacity < MinOpacityCutoff ? 0 : opacity * 255));
        }
    }
}
