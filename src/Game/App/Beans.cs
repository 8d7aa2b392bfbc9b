namespace App;

/// <summary>All services, configurators and saved records of the game, in the order in which they are created and initialised.</summary>
public static class Beans
{
    /// <summary>A class is known here by its name, or by its full one where two share a name.</summary>
    internal static readonly string[] Order =
    [
        "LiveOpsData",
        "SimpleLiveOpsCacheManager",
        "TemplateEvents.EventManager",
        "PelmoWebRequestController",
        "PlayerIdController",
        "UserIdController",
        "SoundData",
        "ReferralData",
        "PlayerCommonData",
        "EventManagerWithContextClean",
        "ZemtarLiveOpsContainer",
        "OffersData",
        "NoAdsOfferData",
        "MainDataManager",
        "Common.Configurators.MainConfigurator",
        "ConfigReader",
        "PurchaseParser",
        "BalanceJsonReader",
        "AnalyticEvents",
        "AnalyticsData",
        "AttributionEventsData",
        "TimerTestData",
        "ConfigLoader",
        "WindowCreator",
        "TutorialData",
        "StocksData",
        "SkipItOfferData",
        "PaymentService",
        "SegmentsContainer",
        "SegmentationData",
        "ExpansionRewardConvertor",
        "SkipItRewardConvertor",
        "RateUsData",
        "RaidData",
        "RaidBotData",
        "QuestsData",
        "ReferralOfferData",
        "NotificationsData",
        "SelectedLanguageData",
        "TransportData",
        "NftData",
        "CollectionsData",
        "InfoScreenData",
        "IncomeData",
        "HapticData",
        "EstatesData",
        "DeeplinkData",
        "InsuranceCurrencyData",
        "LawsuitCurrencyData",
        "SkipItCurrencyData",
        "SoftCurrencyData",
        "CryptoData",
        "ClickerData",
        "FakeUserIdData",
        "CardsData",
        "BusinessesData",
        "AutoClickBlockData",
        "AssetBundleData",
        "Core.MainConfigurator",
        "DailyBonusData",
        "DiamondCurrencyData",
        "GoldCurrencyData",
    ];

    // Facts about classes, the same for every game in the process.
    private static readonly Lazy<(Type[] Known, Type[] Unknown)> s_found = new(Find);

    public static IReadOnlyList<Type> All => [.. s_found.Value.Known, .. s_found.Value.Unknown];

    /// <summary>Declared as beans but missing in the order: they come last.</summary>
    public static IReadOnlyList<Type> Unlisted => s_found.Value.Unknown;

    private static (Type[], Type[]) Find()
    {
        var declared = typeof(Beans).Assembly.GetTypes()
            .Where(type => type != typeof(InjectBeanPostProcessor)
                && (type.IsDefined(typeof(ControllerAttribute), false) || type.IsDefined(typeof(ConfiguratorAttribute), false)))
            .ToLookup(Place);
        return (declared.Where(group => group.Key >= 0).OrderBy(group => group.Key).SelectMany(group => group).ToArray(),
            declared[-1].OrderBy(type => type.FullName, StringComparer.Ordinal).ToArray());
    }

    private static int Place(Type type) => Math.Max(Array.IndexOf(Order, type.FullName), Array.IndexOf(Order, type.Name));
}
