using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Investments.Stocks;
using App.Core.Items;
using App.Core.Raid;

namespace App.Core.Tutorial;

/// <summary>What the hints of the first hour are, in the order of its minutes.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class TutorialSteps : Component
{
    private const string HintKey = "Hint";

    [Inject] private TutorialCanvas m_Canvas = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private SoftCurrencyController m_Money = null!;
    [Inject] private ClickerController m_Clicker = null!;
    [Inject] private BusinessesController m_Businesses = null!;
    [Inject] private StocksController m_Stocks = null!;
    [Inject] private TransportController m_Transport = null!;
    [Inject] private RaidController m_Raids = null!;

    private TutorialGuide m_Guide = null!;

    /// <summary>The tab bar starts locked when the first of these is done and the second is not. No hint needs that now.</summary>
    public TutorialStep? LockAfter { get; set; }
    public TutorialStep? LockUntil { get; set; }

    public IReadOnlyList<TutorialStep> Create()
    {
        m_Guide = m_Canvas.GetTransform().Add(new TutorialGuide(m_AssetLoader.InstantiateSync<TutorialHint>(HintKey, m_Canvas.GetTransform())!));
        return
        [
            // The hand stays for the levels that bring the first business sooner.
            Step("level",
                new TutorialClickerReadyUpgradeCondition(m_Clicker),
                () => m_Clicker.Level >= ClickerController.LevelsBeforeBusiness || m_Businesses.Count > 0,
                "ClickerView/Level"),
            Step("business", When(() => m_Businesses.CanOpenBusiness && m_Money.IsEnough(m_Businesses.LowestPrice)), () => m_Businesses.Count > 0,
                "BusinessesToggle", "BusinessesView/Businesses/Foot/Create"),
            Step("upgrade",
                When(() => FirstWorkshop is { } first && m_Money.IsEnough(first.GetUpgradePrice())),
                () => m_Businesses.GetBusinesses<LevelledBusiness>(business => business.CurrentLevel > 0 || business.IsUpgrading).Any(),
                "BusinessesToggle", "Panels/BusinessCard", "Price button/Upgrade"),
            // Whoever has just paid for the second business looks at that first.
            Proposal("share", When(() => m_Businesses.Count > 1 && m_Money.IsEnough(2000 * m_Stocks.LowestPrice)), () => !m_Stocks.GetOwnedStocksValue().IsZero,
                "InvestmentsToggle", "StocksToggle", "StocksView/List/Rows/Panels/*", "StockInfoWindow/Frame/Row/Buy"),
            // A thing earns nothing, so it has to be a small part of the money.
            Proposal("thing",
                When(() => m_Transport.GetLowestPrice(ItemsConstants.CarsName) is { } price && m_Money.IsEnough(10 * price)),
                () => m_Transport.GetOwnedItems().Any(),
                "ItemsToggle", "TransportToggle", "Transport/List/Rows/Panels/cars"),
            Step("raid", new TutorialRaidCondition(m_Raids, m_Clicker), () => m_Raids.WasShown, "Raids"),
        ];
    }

    /// <summary>The hand leads to the first card. That business may be one without levels.</summary>
    private LevelledBusiness? FirstWorkshop => m_Businesses.Newest as LevelledBusiness;

    private static TutorialWhenCondition When(Func<bool> holds) => new(holds);

    /// <summary>`way`: what the player taps one after the other. On other screens the hint says nothing: the player has other plans.</summary>
    private TutorialStep Step(string key, TutorialCondition condition, Func<bool> isDone, params string[] way) =>
        Step(key, condition, isDone, () => m_Guide.IsIgnored, way);

    /// <summary>Comes once: whoever has read it and spends the money on something else does not want it.</summary>
    private TutorialStep Proposal(string key, TutorialCondition condition, Func<bool> isDone, params string[] way) =>
        Step(key, condition, isDone, () => m_Guide.IsIgnored || m_Guide.WasRead && !condition.Check(), way);

    private TutorialStep Step(string key, TutorialCondition condition, Func<bool> isDone, Func<bool> isIgnored, string[] way)
    {
        var finder = new TutorialFinderByPath(way) { FirstScreen = nameof(ClickerView), IsWanted = condition.Check };
        return new(key)
        {
            Conditions = [condition],
            CompleteTrigger = new TutorialDoneTrigger(isDone, isIgnored),
            StartActions = [
                new TutorialHighlightAction(m_Guide, finder),
                new TutorialHandClickAction(m_Guide),
                new TutorialHintAction(m_Guide, $"tutor/{key}")
            ],
        };
    }
}
