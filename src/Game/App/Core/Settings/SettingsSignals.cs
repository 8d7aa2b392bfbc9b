namespace App.Core.Settings;

/// Opens the settings.
public sealed class SettingsOpenSignal;

/// What the open settings show has changed.
public sealed class UpdateSettingsWindowSignal;
