namespace App.Core.Raid;

/// <summary>How the player stands with the raiders.</summary>
public enum RaidState
{
    /// <summary>Insurance holds off the next raid.</summary>
    Safe,
    /// <summary>The next raid takes something.</summary>
    Open,
    /// <summary>A fine is to be paid.</summary>
    Robbed,
}
