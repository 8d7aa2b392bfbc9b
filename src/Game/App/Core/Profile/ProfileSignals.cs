namespace App.Core.Profile.Signal;

// The tab was switched on, or off.
public sealed class OpenProfileSignal;
public sealed class CloseProfileSignal;
