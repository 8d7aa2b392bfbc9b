namespace App.Core.Items.Signal;

// The tab was switched on, or off.
public sealed class OpenItemsScreenSignal;
public sealed class CloseItemsScreenSignal;
