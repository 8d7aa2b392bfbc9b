using App.Core.Clicker.Controller;

namespace App.Core.Tutorial;

/// <summary>The next level of the clicker can be paid.</summary>
public sealed class TutorialClickerReadyUpgradeCondition(ClickerController clicker) : TutorialWhenCondition(() => clicker.IsReadyUpgrade);
