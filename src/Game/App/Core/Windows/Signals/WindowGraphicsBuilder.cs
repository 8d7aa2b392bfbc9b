namespace App.Core.Windows;

/// <summary>Tells where a component has what a window needs.</summary>
public interface IWindowGraphicsBuilder<T> where T : Component
{
    IWindowGraphicsBuilder<T> WithSignalsProducer(Func<T, SignalEventsProducer> query);
    IWindowGraphicsBuilder<T> WithCloseButton(Func<T, Button> query);
    CustomWindowGraphics Submit();
}

internal sealed class GenericWindowGraphicsBuilder<T>(T component) : IWindowGraphicsBuilder<T> where T : Component
{
    private readonly CustomWindowGraphics m_Graphics = new(component.Node);

    public IWindowGraphicsBuilder<T> WithSignalsProducer(Func<T, SignalEventsProducer> query)
    {
        m_Graphics.SignalEvents = query(component);
        return this;
    }

    public IWindowGraphicsBuilder<T> WithCloseButton(Func<T, Button> query)
    {
        m_Graphics.SetCloseButton(query(component));
        return this;
    }

    public CustomWindowGraphics Submit() => m_Graphics;
}
