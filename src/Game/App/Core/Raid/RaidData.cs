using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Raid;

/// <summary>The raids on the player, and what the player's own have brought.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class RaidData : IResettableData
{
    /// <summary>Last setting of the live-ops, as are the three that follow.</summary>
    public bool Enabled { get; set; }
    public bool TutorialEnabled { get; set; }
    public List<string> UsedNames { get; private set; } = [];
    public int EnemyInsuranceChance { get; set; }

    /// <summary>History, settled raids first.</summary>
    public List<RaidInfo> Raids { get; set; } = [];
    public bool InfoWindowWasShown { get; set; }
    /// <summary>The first heist has explained itself.</summary>
    public bool CoreInfoWindowWasShown { get; set; }
    /// <summary>Date in Unix seconds; 0 before the first time.</summary>
    public long NextRestoreDate { get; set; }
    /// <summary>Free lawsuits taken since the last restore.</summary>
    public int ClaimedLawsuit { get; set; }
    public BigInteger Loss { get; set; }
    public BigInteger Received { get; set; }
    /// <summary>The player has looked there since something was new.</summary>
    public bool ShopAlertShown { get; set; }
    public bool MainWindowAlertShown { get; set; }

    public void WhenCreateNewData()
    {
        (UsedNames, Raids) = ([], []);
        InfoWindowWasShown = CoreInfoWindowWasShown = false;
        (NextRestoreDate, ClaimedLawsuit) = (0, 0);
        Loss = Received = 0;
    }
}
