using System.Numerics;

namespace App.Core.Businesses;

/// The boosts in a business's saved record, and what they make of its income. The highest percent counts first.
public sealed class BoostList(List<IBusinessBoost> boosts)
{
    private const int SecondsInHour = 3600;

    public IReadOnlyList<IBusinessBoost> All => boosts;
    /// The one that was bought for this business.
    public BusinessBoost? Own => boosts.OfType<BusinessBoost>().LastOrDefault();

    /// False when a boost of that class still runs.
    public bool TryAdd(IBusinessBoost boost, long now)
    {
        DropEnded(now);
        if (boosts.Exists(held => held.GetType() == boost.GetType()))
        {
            Log.Error(null, $"Business contains boost [{boost.GetType().Name}]");
            return false;
        }
        boosts.Add(boost);
        boosts.Sort((a, b) => b.Percent.CompareTo(a.Percent));
        return true;
    }

    /// Answers whether any had ended.
    public bool DropEnded(long now) => boosts.RemoveAll(boost => boost.EndDate < now) > 0;

    public BigInteger Raise(BigInteger hourly, long now) => Raise(hourly, boosts.Where(boost => boost.EndDate >= now));

    /// The income from `start` to `end`. A boost counts until its own end, also when it was bought in between.
    public BigInteger GetOfflineIncome(BigInteger hourly, long start, long end)
    {
        var byEnd = boosts.OrderBy(boost => boost.EndDate).ToArray();
        var (sum, from) = (BigInteger.Zero, start);
        for (var i = 0; i < byEnd.Length && from < end; i++)
        {
            var to = Math.Min(end, byEnd[i].EndDate);
            if (to < from) continue;
            sum += Raise(hourly, byEnd[i..]) * (to - from) / SecondsInHour;
            from = to;
        }
        return from < end ? sum + hourly * (end - from) / SecondsInHour : sum;
    }

    /// A boost enlarges a profit and shrinks a loss.
    private static BigInteger Raise(BigInteger hourly, IEnumerable<IBusinessBoost> boosts)
    {
        var sign = hourly.Sign < 0 ? -1 : 1;
        return boosts.Aggregate(hourly, (income, boost) => income + sign * (income * boost.Percent / 100));
    }
}
