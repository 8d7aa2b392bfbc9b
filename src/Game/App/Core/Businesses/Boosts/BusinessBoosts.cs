using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// More income for a while. A business holds one of each class at most.
public interface IBusinessBoost
{
    long StartDate { get; set; }
    long EndDate { get; set; }
    int Percent { get; set; }
}

[JsonObject(MemberSerialization.Fields)]
public abstract class SavedBoost : IBusinessBoost
{
    public long StartDate { get; set; }
    public long EndDate { get; set; }
    public int Percent { get; set; }
}

/// Bought for one business.
[SavedName("BusinessBoost"), JsonObject(MemberSerialization.Fields)]
public sealed class BusinessBoost : SavedBoost;

/// Bought for all businesses at once.
[SavedName("BusinessTotalBoost"), JsonObject(MemberSerialization.Fields)]
public sealed class BusinessTotalBoost : SavedBoost;
