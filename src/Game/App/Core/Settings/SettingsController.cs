namespace App.Core.Settings;

/// The settings window.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 30)]
public sealed class SettingsController : Component, IControlEntity, ISettingsWindowStatus
{
    public bool IsActive { get; private set; }
}
