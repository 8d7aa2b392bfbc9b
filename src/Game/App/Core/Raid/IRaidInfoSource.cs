namespace App.Core.Raid;

/// <summary>The player's raids in figures.</summary>
public interface IRaidInfoSource
{
    string Loss { get; }
    string Received { get; }
    long InsuranceCount { get; }
}
