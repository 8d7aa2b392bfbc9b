using System.Numerics;

namespace App.Core.Raid;

/// <summary>A kind of income that can be raided.</summary>
public interface IRaidEntity
{
    string Key { get; }
    string NameLocalizationKey { get; }
    RaidLock RaidLock { get; }
    BigInteger GetIncomePerHour();
}
