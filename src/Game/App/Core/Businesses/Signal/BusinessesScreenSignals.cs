namespace App.Core.Businesses;

// The tab was switched on, or off.
public sealed class OpenBusinessesScreenSignal;
public sealed class CloseBusinessesScreenSignal;
