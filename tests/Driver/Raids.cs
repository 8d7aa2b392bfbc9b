using System.Numerics;
using App.Core.Raid;
using Utils.Timer;

namespace Driver;

/// <summary>Raids that come when a test wants them.</summary>
public static class Raids
{
    /// <summary>A raid on that income. It stops so many seconds from now, unless the fine is paid.</summary>
    public static RaidInfo Raid(this GameDriver game, IRaidEntity income, long secondsToLock, BigInteger fine)
    {
        var raid = new RaidInfo
        {
            RaidDate = TimeMaster.UnixNow - 150,
            IncomeLockDate = TimeMaster.UnixNow + secondsToLock,
            Fine = fine,
            LockedEntityKey = income.Key,
            EntityNameLocalizationKey = income.NameLocalizationKey,
            Enemy = new EnemyPlayerInfo { Name = "SafeCat" },
        };
        game.Get<RaidData>().Raids.Add(raid);
        income.RaidLock.Lock(raid);
        return raid;
    }
}
