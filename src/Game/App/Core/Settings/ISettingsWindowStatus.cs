namespace App.Core.Settings;

public interface ISettingsWindowStatus
{
    /// <summary>The settings are on screen.</summary>
    bool IsActive { get; }
}
