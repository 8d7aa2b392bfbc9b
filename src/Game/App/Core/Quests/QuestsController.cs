using App.Core.Alerts;

namespace App.Core.Quests;

/// The beginner's tasks. While they run, tickets come from them alone.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 105)]
public sealed class QuestsController : Component, IControlEntity, IClickerAvailableAlertContainer
{
    public bool IsActive { get; private set; }
    /// The reward waits to be taken.
    public bool UpdateAvailableAlerts() => false;
}
