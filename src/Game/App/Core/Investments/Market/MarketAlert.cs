using App.Core.Alerts;
using App.Core.Currency;

namespace App.Core.Investments.Market;

/// <summary>The "new" mark on a market's tab.</summary>
public static class MarketAlert
{
    /// <summary>Made for a market that trades something. The mark shows once the balance is enough, and when there is more to buy than before.</summary>
    public static NewAlertController? Create(string name, NewAlertData data, MarketDto market,
        IEnumerable<TradedInfo> traded, int count, SoftCurrencyController money)
    {
        var threshold = market.AlertCurrencyCondition.IsZero ? traded.Select(one => one.Price).DefaultIfEmpty().Min() : market.AlertCurrencyCondition;
        if (threshold.IsZero) return null;
        var alert = new NewAlertController(new Dictionary<string, INewAlertDataController>
        {
            [name] = new NewAlertDataController(data, new NewAlertSoftCurrencyCondition(money, threshold), count),
        });
        alert.Init();
        return alert;
    }
}
