using System.Globalization;
using System.Numerics;

namespace App.Core.Businesses;

/// <summary>
/// The boosts in a business's saved record, and what they make of its income. The highest percent counts first. `refusal` is logged when a second
/// boost of a class comes.
/// </summary>
public sealed class BusinessBoostController(List<IBusinessBoost> boosts, string refusal = "Business contains boost [{0}]")
{
    private const int SecondsInHour = 3600;

    /// <summary>Boost that was bought for this business alone.</summary>
    public BusinessBoost? Boost => boosts.OfType<BusinessBoost>().LastOrDefault();

    /// <summary>Adds a boost; answers false when one of its class still runs.</summary>
    public bool AddBoost(IBusinessBoost boost, long now)
    {
        CheckBoosts(now);
        if (boosts.Exists(held => held.GetType() == boost.GetType()))
        {
            Log.Error(null, string.Format(CultureInfo.InvariantCulture, refusal, boost.GetType().Name));
            return false;
        }
        boosts.Add(boost);
        boosts.Sort((a, b) => b.Percent.CompareTo(a.Percent));
        return true;
    }

    /// <summary>Drops what has ended; answers whether anything had.</summary>
    public bool CheckBoosts(long now) => boosts.RemoveAll(boost => boost.EndDate < now) > 0;

    public BigInteger GetIncome(BigInteger baseIncome, long now) => Raise(baseIncome, boosts.Where(boost => boost.EndDate >= now));

    /// <summary>The income from `start` to `end`. A boost counts until its own end, also when it was bought in between.</summary>
    public BigInteger GetOfflineIncome(BigInteger baseIncome, long start, long end)
    {
        var byEnd = boosts.OrderBy(boost => boost.EndDate).ToArray();
        var (sum, from) = (BigInteger.Zero, start);
        for (var i = 0; i < byEnd.Length && from < end; i++)
        {
            var to = Math.Min(end, byEnd[i].EndDate);
            if (to < from) continue;
            sum += Raise(baseIncome, byEnd[i..]) * (to - from) / SecondsInHour;
            from = to;
        }
        return from < end ? sum + baseIncome * (end - from) / SecondsInHour : sum;
    }

    /// <summary>A boost enlarges a profit and shrinks a loss.</summary>
    private static BigInteger Raise(BigInteger baseIncome, IEnumerable<IBusinessBoost> boosts)
    {
        var sign = baseIncome.Sign < 0 ? -1 : 1;
        return boosts.Aggregate(baseIncome, (income, boost) => income + sign * (income * boost.Percent / 100));
    }
}
