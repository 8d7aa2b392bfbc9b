namespace App.Core.Settings;

/// <summary>Opens the settings.</summary>
public sealed class SettingsOpenSignal;

/// <summary>Asks the open settings to show themselves anew.</summary>
public sealed class UpdateSettingsWindowSignal;
