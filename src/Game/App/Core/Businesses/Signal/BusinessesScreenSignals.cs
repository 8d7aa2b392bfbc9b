namespace App.Core.Businesses.Signal;

// The tab was switched on, or off.
public sealed class OpenBusinessesScreenSignal;
public sealed class CloseBusinessesScreenSignal;
