namespace App.Core.CheatPanel.Runtime;

/// The developer's way to a new player.
public interface ICheatDataManager
{
    void FullReset();
}
