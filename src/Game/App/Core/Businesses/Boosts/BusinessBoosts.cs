using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>A rise of the income for a while. A business holds one of each class at most.</summary>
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

/// <summary>Bought for one business.</summary>
[SavedName("BusinessBoost"), JsonObject(MemberSerialization.Fields)]
public sealed class BusinessBoost : SavedBoost;

/// <summary>Bought for all businesses at once.</summary>
[SavedName("BusinessTotalBoost"), JsonObject(MemberSerialization.Fields)]
public sealed class BusinessTotalBoost : SavedBoost;
