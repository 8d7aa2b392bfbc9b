using Common.Platform;

namespace Common.Analytics;

public enum AnalyticType { ProductAnalytics = 0, AppAnalytics = 1, SocialAnalytics = 2, InstallAttribution = 3, Attribution = 4 }

/// <summary>Builds an event and hands it to its network: `Event("buy").Where("type", "mine").Submit()`.</summary>
public static class AnalyticMaster
{
    private sealed class Submitted { public readonly List<EventNode> Nodes = []; }

    /// <summary>One event on its way.</summary>
    public sealed class EventNode(string id)
    {
        /// <summary>The name of the event; for the attribution network its token.</summary>
        public string EventID { get; } = id;
        public Dictionary<string, object> Parametres { get; } = [];
        public AnalyticType AnalyticsNetwork { get; private set; } = AnalyticType.ProductAnalytics;

        public EventNode Where(string key, object value)
        {
            Parametres.Add(key, value);
            return this;
        }

        public EventNode SetNetwork(AnalyticType network)
        {
            AnalyticsNetwork = network;
            return this;
        }

        public void Submit() => AnalyticMaster.Submit(this);

        public override string ToString() =>
            $"Key: {EventID} In {AnalyticsNetwork}" + string.Concat(Parametres.Select(one => $", [{one.Key}: {one.Value}]"));
    }

    /// <summary>Every event of this run.</summary>
    public static List<EventNode> Logs => Runtime.Current.State<Submitted>().Nodes;

    public static EventNode Event(string id) => new(id);

    public static void Submit(EventNode node)
    {
        Logs.Add(node);
        if (node.AnalyticsNetwork == AnalyticType.ProductAnalytics)
        {
            Log.Info(null, node.EventID);
            PlatformServices.Current.ProductAnalytics.SendEvent(node.EventID, node.Parametres);
        }
        else if (node.AnalyticsNetwork == AnalyticType.Attribution) PlatformServices.Current.Attribution.SendEvent(node.EventID);
    }

    public static void UpdatePlayerProps(IReadOnlyDictionary<string, object> properties) =>
        PlatformServices.Current.ProductAnalytics.SetUserProperties(properties);

    public static void LogLast()
    {
        if (Logs.Count > 0) Log.Info(null, Logs[^1].ToString());
    }
}
