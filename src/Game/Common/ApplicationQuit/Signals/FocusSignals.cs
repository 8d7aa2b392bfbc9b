namespace Common.ApplicationQuit.Signals;

/// The game can be seen again: timers go on and catch up.
public sealed class GetFocusSignal;

/// The game was minimised, hidden or is closing: timers rest. The whole state is saved right after.
public sealed class LostFocusSignal;
