namespace App.Core.Clicker.Awaiters;

/// <summary>A popup with what is done before and after it opens, without a place in the queue.</summary>
public sealed class ClickerAwaiterContainer(string windowKey, Action? updateWindowAction = null, Action? onOpenedAction = null)
{
    public string WindowKey { get; } = windowKey;
    public Action? UpdateWindowAction { get; } = updateWindowAction;
    public Action? OnOpenedAction { get; } = onOpenedAction;
}
