namespace Engine;

/// Draws what changed onto the host's screen.
public sealed class Renderer : IDisposable
{
    private readonly Runtime m_runtime;
    internal Renderer(Runtime runtime) => m_runtime = runtime;

    internal void Changed(Node node) { }
    internal void AllChanged() { }
    internal void Frame() { }
    public void Dispose() { }
}
