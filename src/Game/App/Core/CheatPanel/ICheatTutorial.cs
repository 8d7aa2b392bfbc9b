namespace App.Core.CheatPanel.Runtime;

/// The developer's way to see all hints again.
public interface ICheatTutorial
{
    void ResetStepsData();
}
