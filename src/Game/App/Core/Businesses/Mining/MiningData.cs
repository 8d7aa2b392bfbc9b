using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses.Mining;

/// What is saved of a mine. Stocks are in hundredths.
[SavedName("MiningData"), JsonObject(MemberSerialization.Fields)]
public sealed class MiningData(string companyType, string name) : BusinessData(companyType, name)
{
    private bool m_UpgradeInProgress;
    private BigInteger m_Capitalization, m_Diamonds, m_Gold;
    private bool m_IsNewData = true;

    /// From 1.
    public int Level { get; set; } = 1;
    public override bool IsUpgrading { get => m_UpgradeInProgress; set => m_UpgradeInProgress = value; }
    public BigInteger Capitalization { get => m_Capitalization; set => m_Capitalization = value; }
    public BigInteger Diamonds { get => m_Diamonds; set => m_Diamonds = value; }
    public BigInteger Gold { get => m_Gold; set => m_Gold = value; }
    public bool IsNewData => m_IsNewData;

    public void Fill(BigInteger diamonds, BigInteger gold, BigInteger capitalization) =>
        (m_Diamonds, m_Gold, m_Capitalization, m_IsNewData) = (diamonds, gold, capitalization, false);

    public override string GetCategory() => Mining.FeatureName;
}
