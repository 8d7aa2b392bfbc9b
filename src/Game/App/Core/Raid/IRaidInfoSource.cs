namespace App.Core.Raid;

/// The player's raids in figures.
public interface IRaidInfoSource
{
    string Loss { get; }
    string Received { get; }
    long InsuranceCount { get; }
}
