namespace App.Core.Windows;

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
