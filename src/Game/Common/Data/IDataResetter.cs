namespace Common.Data;

/// <summary>Resets the player's progress.</summary>
public interface IDataResetter
{
    /// <summary>Every record that is resettable starts over, and is written at once.</summary>
    void ResetAllData();
}
