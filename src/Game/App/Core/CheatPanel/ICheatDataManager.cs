namespace App.Core.CheatPanel.Runtime;

/// <summary>The developer's way to a new player.</summary>
public interface ICheatDataManager
{
    void FullReset();
}
