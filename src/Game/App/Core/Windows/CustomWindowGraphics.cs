namespace App.Core.Windows;

/// <summary>Makes a window of any object.</summary>
public sealed class CustomWindowGraphics(Node node) : IWindowGraphics
{
    public Node Node => node;
    public SignalEventsProducer? SignalEvents { get; set; }

    public void SetActive(bool isActive)
    {
        if (node.Alive()) node.SetActive(isActive);
    }

    public void SetCloseButton(Button button) => button.OnClick.Add(() => SignalEvents?.ProduceCloseSignal());
}
