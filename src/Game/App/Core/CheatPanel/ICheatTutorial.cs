namespace App.Core.CheatPanel.Runtime;

/// <summary>The developer's way to see all hints again.</summary>
public interface ICheatTutorial
{
    void ResetStepsData();
}
