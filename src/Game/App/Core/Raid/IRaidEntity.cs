using System.Numerics;

namespace App.Core.Raid;

/// A kind of income that can be raided.
public interface IRaidEntity
{
    string Key { get; }
    string NameLocalizationKey { get; }
    RaidLock RaidLock { get; }
    BigInteger GetIncomePerHour();
    /// The raid whose fine is to be paid, or none.
    void SetRaidInfo(RaidInfo? raidInfo);
}
