namespace Common.ApplicationQuit.Signals;

/// <summary>The game can be seen again: timers go on and catch up.</summary>
public sealed class GetFocusSignal;

/// <summary>The game was minimised, hidden or is closing: timers rest. The whole state is saved right after.</summary>
public sealed class LostFocusSignal;
