namespace App.Core.Settings;

/// <summary>For settings that do not know who does it: the switch of the taps that one feels, and the way to support.</summary>
public sealed class EnableHapticSignal;

public sealed class DisableHapticSignal;

public sealed class OpenSupportSignal;
