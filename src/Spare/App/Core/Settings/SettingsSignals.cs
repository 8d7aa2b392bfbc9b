namespace App.Core.Settings;

/// <summary>The switch of the taps that one feels. Settings do not know who does it.</summary>
public sealed class EnableHapticSignal;

public sealed class DisableHapticSignal;

public sealed class OpenSupportSignal;
