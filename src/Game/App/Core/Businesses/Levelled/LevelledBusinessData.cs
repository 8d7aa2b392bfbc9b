using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses.Levelled;

/// What is saved of one business that climbs a ladder of levels.
[JsonObject(MemberSerialization.Fields)]
public abstract class LevelledBusinessData(string companyType, string name) : BusinessData(companyType, name)
{
    private bool m_UpgradeIsProgress;

    /// Index into the levels.
    public int Level { get; set; }
    public override bool IsUpgrading { get => m_UpgradeIsProgress; set => m_UpgradeIsProgress = value; }
}

[SavedName("TextileData"), JsonObject(MemberSerialization.Fields)]
public sealed class TextileData(string companyType, string name) : LevelledBusinessData(companyType, name)
{
    public override string GetCategory() => Textile.FeatureName;
}

[SavedName("CateringData"), JsonObject(MemberSerialization.Fields)]
public sealed class CateringData(string companyType, string name) : LevelledBusinessData(companyType, name)
{
    public override string GetCategory() => Catering.FeatureName;
}
