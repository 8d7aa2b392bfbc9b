namespace App;

/// <summary>All services, configurators and saved records of the game, in the order in which they are created and initialised.</summary>
public static class Beans
{
    /// <summary>
    /// This order is given, and a new class needs no place in it: all others follow in the order of their names. Where two share a name, the full one stands.
    /// </summary>
    internal static readonly string[] Order =
    [
        "LiveOpsData",
        "SimpleLiveOpsCacheManager",
        "TemplateEvents.EventManager",
        "WindowFacadeServiceHolder",
        "FastWindowFacadeService",
        "FastPopupFacadeService",
        "PelmoWebRequestController",
        "PlayerIdController",
        "UserIdController",
        "SoundData",
        "ReferralData",
        "PlayerCommonData",
        "EventManagerWithContextClean",
        "ZemtarLiveOpsContainer",
        "OffersData",
        "NoAdsPlusOfferData",
        "NoAdsOfferData",
        "NewSomeOfferData",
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
        "TriumphOfferData",
        "SimplicityOfferData",
        "RhythmOfferData",
        "ReferralOfferData",
        "RadianceOfferData",
        "PossibilitiesOfferData",
        "PerfectionOfferData",
        "PaletteOfferData",
        "MomentsOfferData",
        "GraceOfferData",
        "GatesOfferData",
        "ExpansionOfferData",
        "MainChoiceOfferData",
        "ChoiceFirstSecondOfferData",
        "ChoiceFirstThirdOfferData",
        "ChoiceSecondThirdOfferData",
        "ChoiceTrioOfferData",
        "FirstChoiceOfferData",
        "SecondChoiceOfferData",
        "ThirdChoiceOfferData",
        "BeautyOfferData",
        "AchievementsOfferData",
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
    private static readonly Lazy<Type[]> s_all = new(() => typeof(Beans).Assembly.GetTypes()
        .Where(type => type != typeof(InjectBeanPostProcessor)
            && (type.IsDefined(typeof(ControllerAttribute), false) || type.IsDefined(typeof(ConfiguratorAttribute), false)))
        .OrderBy(Place)
        .ThenBy(type => type.FullName, StringComparer.Ordinal)
        .ToArray());

    public static IReadOnlyList<Type> All => s_all.Value;

    private static int Place(Type type)
    {
        var place = Math.Max(Array.IndexOf(Order, type.FullName), Array.IndexOf(Order, type.Name));
        return place < 0 ? Order.Length : place;
    }
}
