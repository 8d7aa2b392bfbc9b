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
    private long m_StartDate;
    private long m_EndDate;
    private int m_Percent;

    public long StartDate { get => m_StartDate; set => m_StartDate = value; }
    public long EndDate { get => m_EndDate; set => m_EndDate = value; }
    public int Percent { get => m_Percent; set => m_Percent = value; }
}

/// Bought for one business.
[SavedName("BusinessBoost"), JsonObject(MemberSerialization.Fields)]
public sealed class BusinessBoost : SavedBoost;

/// Bought for all businesses at once.
[SavedName("BusinessTotalBoost"), JsonObject(MemberSerialization.Fields)]
public sealed class BusinessTotalBoost : SavedBoost;
