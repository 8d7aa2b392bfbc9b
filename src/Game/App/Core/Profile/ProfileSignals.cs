namespace App.Core.Profile;

// The tab was switched on, or off.
public sealed class OpenProfileSignal;
public sealed class CloseProfileSignal;
