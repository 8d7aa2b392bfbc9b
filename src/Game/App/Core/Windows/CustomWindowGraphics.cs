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

/// <summary>Makes a window of the object it stands on; these buttons close it.</summary>
public sealed class SimpleWindowGraphics(params Button[] closeButtons) : WindowView
{
    protected override void OnCreated()
    {
        foreach (var button in closeButtons) button.OnClick.Add(Close);
    }

    public void ProduceSignal(string signalKey) => SignalEvents.ProduceSignal(signalKey);
    public void ToForeground() => Node.SetLast();
}
