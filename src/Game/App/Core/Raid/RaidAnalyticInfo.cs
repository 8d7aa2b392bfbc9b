namespace App.Core.Raid;

/// <summary>Why and where the player wants to pay a fine.</summary>
public sealed record RaidAnalyticInfo(RaidInfo RaidInfo, string Reason, string Place);
