namespace App.Core.Investments.Estates;

/// <summary>Glides to the zoom that was asked for, and tells when the map comes near or goes far away.</summary>
public sealed class MapZoom(PinchScrollRect view, float closeThreshold)
{
    /// <summary>The speed in zoom a second; a short press of a button is worth one step.</summary>
    private const float ButtonSpeed = 1.5f, ButtonStep = 0.5f;
    private const double HoldDelay = 1 / 3.0;

    private float m_Previous = view.MinZoom, m_Target = view.MinZoom;
    private double m_HoldTime;

    public Listeners ZoomedClose { get; } = new();
    public Listeners ZoomedFar { get; } = new();

    public void StartButtonZoomIn() => Step(ButtonStep);
    public void StartButtonZoomOut() => Step(-ButtonStep);
    public void OnZoomInHeld(double frameTime) => Hold(frameTime, 1);
    public void OnZoomOutHeld(double frameTime) => Hold(frameTime, -1);

    /// <summary>Called every frame.</summary>
    public void Update(double frameTime)
    {
        if (view.IsPinching) m_Target = view.CurrentZoom;
        else if (m_Target != view.CurrentZoom)
        {
            var (left, most) = (m_Target - view.CurrentZoom, ButtonSpeed * (float)frameTime);
            SimpleZoom(MathF.Abs(left) <= most ? m_Target : view.CurrentZoom + MathF.CopySign(most, left));
        }
        var (zoom, previous) = (view.CurrentZoom, m_Previous);
        m_Previous = zoom;
        if (zoom >= closeThreshold && previous < closeThreshold) ZoomedClose.Raise();
        else if (zoom < closeThreshold && previous >= closeThreshold) ZoomedFar.Raise();
    }

    /// <summary>Zooms at the middle of the view.</summary>
    public void SimpleZoom(float zoom) => view.SetZoom(zoom, view.Content!.FromWorld(view.Node.ToWorld(view.Node.Rect.Center)));

    private void Step(float step)
    {
        m_HoldTime = 0;
        SetTarget(view.CurrentZoom + step);
    }

    private void Hold(double frameTime, int direction)
    {
        var wasLong = m_HoldTime >= HoldDelay;
        m_HoldTime += frameTime;
        if (m_HoldTime >= HoldDelay) SetTarget((wasLong ? m_Target : view.CurrentZoom) + direction * ButtonSpeed * (float)frameTime);
    }

    private void SetTarget(float zoom) => m_Target = Math.Clamp(zoom, view.MinZoom, view.MaxZoom);
}
