namespace Common.Analytics;

/// <summary>Views of an event in `AnalyticMaster.Logs`.</summary>
public static class EventViews
{
    extension(AnalyticMaster.EventNode node)
    {
        public Dictionary<string, string> StringParameters => node.Parametres.ToDictionary(one => one.Key, one => $"{one.Value}");
        public bool IsProductAnalytics => node.AnalyticsNetwork == AnalyticType.ProductAnalytics;
        public bool IsAppAnalytics => node.AnalyticsNetwork == AnalyticType.AppAnalytics;
        public bool IsSocialAnalytics => node.AnalyticsNetwork == AnalyticType.SocialAnalytics;
        public bool IsInstallAttribution => node.AnalyticsNetwork == AnalyticType.InstallAttribution;
        public bool IsAttribution => node.AnalyticsNetwork == AnalyticType.Attribution;
    }
}
