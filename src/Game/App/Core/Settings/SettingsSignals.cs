namespace App.Core.Settings;

/// <summary>Opens the settings.</summary>
public sealed class SettingsOpenSignal;

/// <summary>What the open settings show has changed.</summary>
public sealed class UpdateSettingsWindowSignal;
