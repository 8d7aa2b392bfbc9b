using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.InfoScreen;
using App.Core.Investments.Stocks;
using App.Core.Quests;
using App.Core.Raid;
using App.Core.UI;
using Common.PlayerCommon;

namespace App.Core.Tutorial;

/// <summary>The hints of the first hour, in the order of its minutes.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class TutorialSteps : Component
{
    private const string HintKey = "Hint";
    /// <summary>Ways from the middle of a target to the tip of the finger.</summary>
    private static readonly Vector2 s_onTab = new(20, 40), s_onRoundButton = new(20, -40), s_onLevel = new(330, -60);
    /// <summary>The way of whoever has to earn first.</summary>
    private static readonly string[] s_coin = ["Clicker/Tap"];

    [Inject] private TutorialCanvas m_Canvas = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private MainCanvasController m_MainCanvasController = null!;
    [Inject] private SoftCurrencyController m_Money = null!;
    [Inject] private ClickerController m_Clicker = null!;
    [Inject] private BusinessesController m_Businesses = null!;
    [Inject] private StocksController m_Stocks = null!;
    [Inject] private RaidController m_Raids = null!;
    [Inject] private RaidCoreController m_Heists = null!;
    [Inject] private PlayerCommonController m_Player = null!;

    private TutorialGuide m_Guide = null!;

    /// <summary>The tabs are locked while the first of these is done and the second is not.</summary>
    public TutorialStep? LockAfter { get; private set; }
    public TutorialStep? LockUntil { get; private set; }
    public bool LocksTabs => LockAfter is { IsComplete: true } && LockUntil is { IsComplete: false };

    private int Level => m_Clicker.Level + 1;
    private bool CanPayBusiness => m_Money.IsEnough(m_Businesses.LowestPrice);
    /// <summary>The businesses in the order of purchase.</summary>
    private IReadOnlyList<IBusiness> Owned => m_Businesses.GetBusinesses<IBusiness>(_ => true);
    private bool HasFilmed => m_Businesses.GetBusinesses<Cinema>(studio => studio.Data.Projects.Count > 0 || !studio.GetTotalIncome().IsZero).Any();
    private bool CanMake(int film) =>
        m_Businesses.GetBusinesses<Cinema>(studio => studio.Films.ElementAtOrDefault(film)?.HasEnoughSpecialists(studio.Staff) == true).Any();
    private LevelledBusiness? FirstWorkshop => Owned.FirstOrDefault() as LevelledBusiness;

    public IReadOnlyList<TutorialStep> Create()
    {
        CreateHint();
        var coin = LockAfter = Step("coin", [], Done(() => Level > 1 || m_Clicker.TotalEarnings >= 12_00), null, s_coin);
        var level = LockUntil = Step("level", [When(() => Level > 1 || m_Clicker.IsReadyUpgrade)], Done(() => Level > 1 || m_Clicker.TotalEarnings >= 60_00),
            s_onLevel, ["ClickerView/Level/Upgrade"], isLit: true);
        var upgrade = Step("upgrade", [When(() => FirstWorkshop is { } first && m_Money.IsEnough(first.GetUpgradePrice()))],
            Done(() => m_Businesses.Count > 1 || m_Businesses.GetBusinesses<LevelledBusiness>(one => one.CurrentLevel > 0 || one.IsUpgrading).Any()),
            s_onTab, ["BusinessesToggle", "Panels/BusinessCard/Button"]);
        return
        [
            coin,
            level,
            Step("quests", [new TutorialCompleteStepCondition(level), When(() => m_Businesses.Count > 0 || !CanPayBusiness)],
                Done(() => m_WindowsManager.HasWindowInStack("QuestsView") || m_DataManager.GetData<QuestsData>().Quests.Values.Any(quest => quest.IsComplete)),
                s_onRoundButton, ["QuestsButton"]),
            Step("save", [When(() => Level >= 5 && m_Businesses.Count == 0 && !CanPayBusiness)], null, null, s_coin),
            Step("business", [When(() => m_Businesses.Count == 0 && CanPayBusiness)], Done(() => m_Businesses.Count > 0),
                s_onTab, ["BusinessesToggle", "BusinessesView/Businesses/Foot/Create"]),
            upgrade,
            Step("back", [When(() => Level < 21 && m_Businesses.Count > 0 && !m_Player.IsFirstLaunch)], null, null, s_coin),
            Step("second", [new TutorialCompleteStepCondition(upgrade), When(() => m_Businesses.Count == 1 && !Has("small_catering"))], null, null, s_coin),
            Step("share", [When(() => m_Businesses.Count == 2 && m_Stocks.GetOwnedStocksValue().IsZero)], null, s_onTab, ["InvestmentsToggle"]),
            Step("raid", [new TutorialRaidCondition(m_Raids, m_Clicker), When(() => Level < 16)], new TutorialRaidTrigger(m_Guide, m_Raids),
                s_onRoundButton, ["Raids"]),
            Step("garage", [When(() => IsEmpty<CarRentalBusiness>(rental => rental.Vehicles.Count == 0 ? rental.Models[0].Price : null))], null,
                s_onTab, ["BusinessesToggle"]),
            Step("quay", [When(() => IsEmpty<Boating>(line => line.Vehicles.Count == 0 ? line.Models[0].Price : null))], null, s_onTab, ["BusinessesToggle"]),
            Step("jewels", [When(() => IsEmpty<Jewelry>(house => house.Projects.Count == 0 ? PriceOfRing(house) : null))], null,
                s_onTab, ["BusinessesToggle"]),
            Step("film", [When(() => IsEmpty<Cinema>(studio => studio.Data.Projects.Count == 0 ? 0 : null))], null, s_onTab, ["BusinessesToggle"]),
            Step("crew", [When(() => Level < 40 && HasFilmed && !CanMake(1) && m_Money.IsEnough(100_000_00))], null, s_onTab, ["BusinessesToggle"]),
            Step("night", [When(() => Level < 40 && HasFilmed && CanMake(1) && !CanMake(2) && m_Money.IsEnough(200_000_00))], null, s_onTab, ["BusinessesToggle"]),
            Step("prizes", [When(() => Level is > 20 and < 40 && !m_Heists.HasSmallPrizes)], null, s_onRoundButton, ["Raids"]),
            Step("factory", [When(() => Level < 21 && m_Businesses.Count >= 3 && !m_Businesses.IsMaxCount && !Has("textile"))], null, null, s_coin),
            Step("places", [When(() => m_Businesses.IsMaxCount && Level < 21)], null, s_onLevel, ["ClickerView/Level/Upgrade"]),
            Step("more_places", [When(() => m_Businesses.IsMaxCount && Level is > 20 and < 27)], null, s_onLevel, ["ClickerView/Level/Upgrade"]),
            Step("room", [When(() => Level > 26 && m_Businesses.IsMaxCount && !Has("film_studio") && CanPay("film_studio"))], null,
                s_onTab, ["BusinessesToggle"]),
            Step("restaurant", [When(() => IsNear("big_catering"))], null, null, s_coin),
            Step("studio", [When(() => IsNear("film_studio"))], null, null, s_coin),
            Step("bank", [When(() => HasFilmed && IsNear("city_bank"))], null, null, s_coin),
            Step("market", [When(() => Level < 60 && Has("city_bank"))], null, null, s_coin),
        ];
    }

    private void CreateHint() =>
        m_Guide = m_Canvas.GetTransform().Add(new TutorialGuide(m_AssetLoader.InstantiateSync<TutorialHint>(HintKey, m_Canvas.GetTransform())!));

    /// <summary>There is room for it, and he has saved a third of its price.</summary>
    private bool IsNear(string companyType) => !Has(companyType) && !m_Businesses.IsMaxCount && CanPay(companyType, part: 3);
    private bool CanPay(string companyType, int part = 1) =>
        m_Businesses.GetBusinessDto(companyType) is { } type && m_Money.IsEnough(type.Price / part);
    private bool Has(string companyType) => Owned.Any(business => business.GetData().GetCompanyType() == companyType);
    /// <summary>His newest business lacks something that he can pay for, and he has not looked inside.</summary>
    private bool IsEmpty<T>(Func<T, BigInteger?> priceOfTheFirst) where T : class, IBusiness => Owned.LastOrDefault() is T newest
        && priceOfTheFirst(newest) is { } price && m_Money.IsEnough(price) && !m_DataManager.GetData<InfoScreenData>().HasShown(newest.Category);
    private static BigInteger? PriceOfRing(Jewelry house) => house.Dto.Projects.FirstOrDefault() is { } ring
        ? house.PriceOf(ring.Resources.ToDictionary(gem => gem.Key, gem => (BigInteger)gem.Value))
        : null;
    private static TutorialWhenCondition When(Func<bool> holds) => new(holds);
    private static TutorialDoneTrigger Done(Func<bool> isDone) => new(isDone);

    /// <summary>
    /// `trigger`: without one a tap on the bubble ends the step, and the conditions have to end by themselves, or the step holds up all others.
    /// `hand`: where its finger is. `way`: what the player taps one after the other.
    /// </summary>
    private TutorialStep Step(string key, TutorialCondition[] conditions, CompleteStepTrigger? trigger, Vector2? hand, string[] way, bool isLit = false)
    {
        var finder = new TutorialFinderByPath(way)
        {
            FirstScreen = nameof(ClickerView),
            IsWanted = () => Array.TrueForAll(conditions, condition => condition.Check()),
        };
        return new(key)
        {
            Conditions = conditions,
            CompleteTrigger = trigger ?? new ClickButtonTrigger(m_Guide),
            StartActions =
            [
                .. isLit ? [new TutorialHighlightAction(m_Guide, finder)] : Array.Empty<TutorialAction>(),
                .. hand is { } offset ? [new TutorialHandClickAction(m_Guide, finder, offset)] : Array.Empty<TutorialAction>(),
                new TutorialHintAction(m_Guide, finder, $"tutor/{key}", showTapToContinueText: trigger is not TutorialDoneTrigger),
            ],
            CompleteActions =
            [
                new TutorialHandClickAction(m_Guide),
                new TutorialHintAction(m_Guide),
                new TutorialCustomAction(() => m_MainCanvasController.SetLock(LocksTabs)),
            ],
        };
    }
}
