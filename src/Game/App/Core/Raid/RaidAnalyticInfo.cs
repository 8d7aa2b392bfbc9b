namespace App.Core.Raid;

/// Why and where the player wants to pay a fine.
public sealed record RaidAnalyticInfo(RaidInfo RaidInfo, string Reason, string Place);
