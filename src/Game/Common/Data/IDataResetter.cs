namespace Common.Data;

/// Resets the player's progress.
public interface IDataResetter
{
    /// Every record that is resettable starts over, and is written at once.
    void ResetAllData();
}
