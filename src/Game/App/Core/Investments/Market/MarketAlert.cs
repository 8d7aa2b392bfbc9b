using App.Core.Alerts;
using App.Core.Currency;

namespace App.Core.Investments.Market;

/// <summary>The "new" mark on a market's tab.</summary>
public static class MarketAlert
{
    /// <summary>On its first visit the mark goes on to the cheapest; that is where one begins.</summary>
    public static void MarkFirst(IEnumerable<TradedInfo> traded, bool isNew)
    {
        foreach (var (i, one) in traded.OrderBy(one => one.IsSoldOut).ThenBy(one => one.Price).Index()) one.IsMarked = isNew && i == 0;
    }

    /// <summary>Shows once the player could buy for the first time, and when there is more than before. A market that has nothing has no mark.</summary>
    public static NewAlertController? Create(string name, NewAlertData data, MarketDto market,
        IEnumerable<TradedInfo> traded, int count, SoftCurrencyController money)
    {
        var threshold = market.AlertCurrencyCondition.IsZero ? traded.Select(one => one.Price).DefaultIfEmpty().Min() : market.AlertCurrencyCondition;
        if (threshold.IsZero) return null;
        var alert = new NewAlertController(new Dictionary<string, INewAlertDataController>
        {
            [name] = new NewAlertDataController(data, new NewAlertSoftCurrencyCondition(money, threshold), count) { StaysMet = true },
        });
        alert.Init();
        return alert;
    }
}
