namespace App.Core.Settings;

public interface ISettingsWindowStatus
{
    /// The settings are on screen.
    bool IsActive { get; }
}
