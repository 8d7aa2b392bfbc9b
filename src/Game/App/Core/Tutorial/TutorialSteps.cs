using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Investments.Stocks;
using App.Core.Items;
using App.Core.Offers;
using App.Core.Quests;
using App.Core.Raid;
using App.Core.Shop;
using App.Core.SkipIt;
using App.Core.UI;

namespace App.Core.Tutorial;

/// <summary>The hints of the first hours. Of two that could come when the game starts, the upper one does.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class TutorialSteps : Component
{
    private const string HintKey = "Hint";
    /// <summary>Whoever has this many times the price in hand needs no hint to buy the thing.</summary>
    private const int TimesThePrice = 10;
    /// <summary>
    /// Heights of the bubble, from the middle of the screen. Below the street nothing is tapped but the timed offers, which come later than the first hint:
    /// it leaves room for what a tap pays.
    /// </summary>
    private const float BelowStreet = -704, BelowPay = -925;
    /// <summary>Ways from the middle of a target to the tip of the finger.</summary>
    private static readonly Vector2 s_besideWords = new(400, -20), s_onRoundButton = new(70, -20), s_onTickets = new(40, -50), s_onLevel = new(330, -60);
    /// <summary>The way of whoever has to earn first: no hand shows it.</summary>
    private static readonly string[] s_coin = ["Clicker/Tap"];
    private static readonly string[] s_businesses = ["BusinessesToggle"];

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
    [Inject] private LawsuitCurrencyController m_Lawsuits = null!;
    [Inject] private SkipItCurrencyController m_Tickets = null!;
    [Inject] private TransportController m_Vehicles = null!;
    [Inject] private OfferSystemController m_Offers = null!;
    [Inject] private ProductsController m_Products = null!;

    private TutorialGuide m_Guide = null!;

    /// <summary>The tabs are locked while the first of these is done and the second is not.</summary>
    public TutorialStep? LockAfter { get; private set; }
    public TutorialStep? LockUntil { get; private set; }
    public bool LocksTabs => LockAfter is { IsComplete: true } && LockUntil is { IsComplete: false };

    private int Level => m_Clicker.Level + 1;
    private bool CanPayBusiness => m_Money.IsEnough(m_Businesses.LowestPrice);
    /// <summary>The businesses in the order of purchase.</summary>
    private IReadOnlyList<IBusiness> Owned => m_Businesses.GetBusinesses<IBusiness>(_ => true);
    /// <summary>All places are taken, and the shop has no more.</summary>
    private bool IsCrowded => m_Businesses.IsMaxCount && !m_Offers.SellsPlaces;
    /// <summary>He has a third of its price, or his businesses earn all of it within an hour: who spends what he has never holds a third.</summary>
    private bool CanSaveForStudio => CanPay("film_studio", part: 3) || m_Businesses.GetIncomePerHour() >= m_Businesses.GetBusinessDto("film_studio")?.Price;
    private bool CanPayStudio => CanPay("film_studio");
    /// <summary>No level brings more places soon: only by selling a business he makes room for another one.</summary>
    private bool NeedsRoom => Level > 26 && IsCrowded;
    private IEnumerable<Cinema> Studios => m_Businesses.GetBusinesses<Cinema>(_ => true);
    private BigInteger AllFilms => Studios.SelectMany(studio => studio.Data.Projects).Aggregate(BigInteger.Zero, (sum, film) => sum + film.Price);
    private BigInteger ReadyFilms => Studios.Aggregate(BigInteger.Zero, (sum, studio) => sum + studio.GetProjectedIncome());
    /// <summary>The night's films are worth more than all he has.</summary>
    private bool IsPayday => m_Money.Value.Sign >= 0 && ReadyFilms > m_Money.Value && Film(2) is { } film && ReadyFilms >= film.Price;
    /// <summary>Films have brought more than their people cost.</summary>
    private bool HasEarnedWithFilms => Studios.Any(studio => studio.GetTotalIncome().Sign > 0);
    private bool HasFilmed => HasEarnedWithFilms || Studios.Any(studio => studio.Data.Projects.Count > 0);
    private bool HasFree(string item) => m_Products.GetProductsByType(item).Any(pack => m_Products.GetSecondsToWait(pack.Id) == 0);
    /// <summary>A raid brings a part of an hour's income: who holds more than that hour would hardly notice.</summary>
    private bool IsRaidWorthwhile => m_Money.Value <= BigInteger.Max(m_Businesses.GetIncomePerHour(), m_Heists.PrizesGrowFrom);
    private bool HasTicket => m_Tickets.IsEnough(1);
    private bool OwnsCar => m_Vehicles.GetOwnedCategoryCount(ItemsConstants.CarsName) > 0;
    private bool DrivesCar => m_Vehicles.GetCurrentItem(ItemsConstants.CarsName) != null;
    /// <summary>A business earns, and could earn twice as much.</summary>
    private bool CanBoost => Owned.Any(business => business.GetData() is IBoostedData && business.GetIncome() > 0);
    private bool IsBoosted => Owned.Any(business => business.GetData() is IBoostedData { Boosts.Count: > 0 });
    private LevelledBusiness? FirstWorkshop => Owned.FirstOrDefault() as LevelledBusiness;

    public IReadOnlyList<TutorialStep> Create()
    {
        CreateHint();
        var coin = LockAfter = Step("coin", [], Done(() => Level > 1 || m_Clicker.TotalEarnings >= 12_00), s_coin, bubbleAt: BelowPay);
        var level = LockUntil = Step("level", [When(() => Level > 1 || m_Clicker.IsReadyUpgrade)], Done(() => Level > 1 || m_Clicker.TotalEarnings >= 60_00),
            ["ClickerView/Level/Upgrade"], s_onLevel, isLit: true, bubbleAt: BelowPay);
        var upgrade = Step("upgrade", [When(() => FirstWorkshop is { } first && m_Money.IsEnough(first.GetUpgradePrice()))],
            Done(() => m_Businesses.Count > 1 || m_Businesses.GetBusinesses<LevelledBusiness>(one => one.CurrentLevel > 0 || one.IsUpgrading).Any()),
            ["BusinessesToggle", "Panels/BusinessCard/Button"], s_besideWords);
        return
        [
            coin,
            level,
            Step("seized", [When(() => m_Businesses.RaidLock.IsIncomeLocked)], null, ["Raids"], s_onRoundButton,
                about: () => [m_Businesses.RaidLock.LockingRaid?.FineToPay ?? 0]),
            Step("wages", [When(() => m_Money.Value.Sign < 0 && AllFilms.Sign > 0)], null, s_businesses, about: () => [AllFilms]),
            Step("payday", [When(() => IsPayday)], null, s_businesses, about: () => [ReadyFilms]),
            Step("boosts", [When(() => Level > 20 && m_Businesses.Count > 4 && !m_Businesses.RaidLock.IsIncomeLocked && CanBoost && !IsBoosted)],
                new TutorialWishTrigger(m_Guide, () => IsBoosted), s_businesses),
            Step("quests", [new TutorialCompleteStepCondition(level), When(() => m_Businesses.Count > 0 || !CanPayBusiness)],
                Done(() => m_WindowsManager.HasWindowInStack("QuestsView") || m_DataManager.GetData<QuestsData>().Quests.Values.Any(quest => quest.IsComplete)),
                ["QuestsButton"], s_onRoundButton),
            Step("tickets", [When(() => Level is > 2 and < 21 && !HasTicket && HasFree("SkipIt") && (m_Businesses.Count > 1 || m_Businesses.Count == 0 && !CanPayBusiness))],
                new TutorialWishTrigger(m_Guide, () => HasTicket), ["ClickerView/Top/Tickets"], s_onTickets),
            Step("save", [When(() => Level >= 4 && m_Businesses.Count == 0 && !CanPayBusiness)], null, s_coin, about: Of("small_textile")),
            Step("business", [When(() => m_Businesses.Count == 0 && CanPayBusiness)], Done(() => m_Businesses.Count > 0, Celebration.SecondsToWatch),
                ["BusinessesToggle", "BusinessesView/Businesses/Foot/Create"], s_besideWords),
            upgrade,
            SaveFor("second", "small_catering", [new TutorialCompleteStepCondition(upgrade), When(() => m_Businesses.Count == 1)]),
            Step("share", [When(() => m_Businesses.Count == 2 && m_Stocks.Companies.Count > 0 && m_Stocks.GetOwnedStocksValue().IsZero)],
                null, ["InvestmentsToggle"], about: () => [new BigInteger(m_Stocks.Companies.Min(company => company.StockDto.Price) * 100)]),
            Step("raid", [new TutorialRaidCondition(m_Raids, m_Clicker), When(() => Level < 16)], new TutorialRaidTrigger(m_Guide, m_Raids),
                ["Raids"], s_onRoundButton),
            Step("garage", [When(() => IsEmpty<CarRentalBusiness>(rental => rental.Vehicles.Count == 0 ? rental.Models[0].Price : null))],
                null, s_businesses, about: Of("car_hire")),
            Step("quay", [When(() => IsEmpty<Boating>(line => line.Vehicles.Count == 0 ? line.Models[0].Price : null))],
                null, s_businesses, about: Of("shipping_line")),
            Step("jewels", [When(() => !CanSaveForStudio && IsEmpty<Jewelry>(house => house.Projects.Count == 0 ? PriceOfRing(house) : null))],
                null, s_businesses, about: Of("jewelry_house")),
            Step("film", [When(() => IsEmpty<Cinema>(studio => studio.Data.Projects.Count == 0 && CanMake(studio, 0) ? 0 : null))], null, s_businesses),
            Step("door", [When(() => Level < 40 && HasFilmed && (IsAtTheDoor(1) || IsAtTheDoor(2)))], null, s_businesses),
            Step("crew", [When(() => Level < 40 && HasFilmed && !IsAtTheDoor(1) && LacksOnly<ExperiencedActor>(1))], Crew<ExperiencedActor>(1), s_businesses,
                about: Of<ExperiencedActor>(1)),
            Step("night", [When(() => Level < 40 && HasEarnedWithFilms && CanPayCrewFor(2) && !IsAtTheDoor(2))],
                new TutorialWishTrigger(m_Guide, () => Studios.Any(studio => HasCrewFor(studio, 2))), s_businesses, about: Of<Director>(2)),
            Step("more_raids", [When(() => Level < 40 && IsRaidWorthwhile && m_Raids.WasShown && !m_Lawsuits.IsEnoughLawsuit(1) && HasFree("LawsuitCurrency"))], null,
                ["Raids"], s_onRoundButton),
            Step("prizes", [When(() => Level is > 20 and < 40 && IsRaidWorthwhile && !m_Heists.HasSmallPrizes && m_Lawsuits.IsEnoughLawsuit(1))], null,
                ["Raids"], s_onRoundButton),
            SaveFor("factory", "textile", [When(() => Level < 21 && (IsNear("textile") || m_Businesses.Count >= 3 && !m_Businesses.IsMaxCount))]),
            Step("places", [When(() => m_Businesses.IsMaxCount && Level < 21)], null, s_coin),
            Step("more_places", [When(() => IsCrowded && Level is > 20 and < 27)], null, s_coin),
            SaveFor("room", "film_studio", [When(() => NeedsRoom && CanSaveForStudio && !CanPayStudio)]),
            SaveFor("mine", "mine", [When(() => Level > 20 && IsNear("mine") && !CanSaveForStudio)]),
            SaveFor("restaurant", "big_catering", [When(() => IsNear("big_catering") && !CanSaveForStudio)]),
            SaveFor("studio", "film_studio", [When(() => !m_Businesses.IsMaxCount && CanSaveForStudio && !CanPayStudio)]),
            // Without a place he does not see it among the businesses, however rich he is.
            Step("open_studio", [When(() => Level < 40 && !Has("film_studio") && CanPayStudio && (!m_Businesses.IsMaxCount || NeedsRoom))],
                new TutorialWishTrigger(m_Guide, () => Has("film_studio")), s_coin, about: Of("film_studio")),
            SaveFor("bank", "city_bank", [When(() => Has("film_studio") && CanPay("city_bank", times: 2))]),
            SaveFor("club", "basketball_club", [When(() => CanPay("basketball_club", part: 10))]),
            SaveFor("market", "marketplace", [When(() => Level < 60 && Has("city_bank") && CanPay("marketplace", part: 100))]),
            Step("drive", [When(() => Level < 27 && OwnsCar)], new TutorialWishTrigger(m_Guide, () => DrivesCar), ["ItemsToggle"]),
        ];
    }

    private void CreateHint() =>
        m_Guide = m_Canvas.GetTransform().Add(new TutorialGuide(m_AssetLoader.InstantiateSync<TutorialHint>(HintKey, m_Canvas.GetTransform())!));

    /// <summary>There is room for it, and he has saved a third of its price.</summary>
    private bool IsNear(string companyType) => !m_Businesses.IsMaxCount && CanPay(companyType, part: 3);
    private bool CanPay(string companyType, int times = 1, int part = 1) =>
        m_Businesses.GetBusinessDto(companyType) is { } type && m_Money.IsEnough(type.Price * times / part);
    private bool Has(string companyType) => Owned.Any(business => business.GetData().GetCompanyType() == companyType);
    private bool IsRichFor(BigInteger price) => m_Money.IsEnough(price * TimesThePrice);

    /// <summary>A business earns nothing for want of something that he can pay for.</summary>
    private bool IsEmpty<T>(Func<T, BigInteger?> priceOfTheFirst) where T : class, IBusiness => m_Businesses.GetBusinesses<T>(business =>
        priceOfTheFirst(business) is { } price && m_Money.IsEnough(price) && (price.IsZero || !IsRichFor(price))).Any();

    /// <summary>Somebody who would like to work for the studio is all that a film lacks.</summary>
    private bool IsAtTheDoor(int film) => Studios.Any(studio => studio.FreePlaces > 0 && !CanMake(studio, film)
        && studio.Data.HrEmployees.Any(one => CanMake(studio, film, one)));

    /// <summary>People of one kind are all that a film lacks; there is room and money for enough of them, as little as they may know.</summary>
    private bool LacksOnly<T>(int film) where T : Employee, new() => Studios.Any(studio =>
    {
        var (kind, person) = (studio.People[typeof(T)], new T());
        person.Init("", "", 0, kind.MinSkill, "");
        var count = (int)BigInteger.Clamp(m_Money.Value / kind.HirePrice, 0, Math.Max(0, studio.FreePlaces));
        return !CanMake(studio, film) && CanMake(studio, film, [.. Enumerable.Repeat(person, count)]);
    });

    /// <summary>Its people cost about a sixth of what the film brings.</summary>
    private bool CanPayCrewFor(int film) => Film(film) is { } made && m_Money.IsEnough(made.Price / 6);

    private CinemaProjectDto? Film(int film) => Studios.First().Films.ElementAtOrDefault(film);

    /// <summary>Among all its people, busy or not.</summary>
    private static bool HasCrewFor(Cinema studio, int film) => studio.Films.ElementAtOrDefault(film)?.HasEnoughSpecialists(studio.Staff) == true;

    private static bool CanMake(Cinema studio, int film, params IEnumerable<IEmployee> hired) =>
        studio.Films.ElementAtOrDefault(film)?.HasEnoughSpecialists([.. studio.Data.Employees, .. hired]) == true;

    private static BigInteger? PriceOfRing(Jewelry house) => house.Dto.Projects.FirstOrDefault() is { } ring ? house.Resources.CostOf(ring) : null;
    private static TutorialWhenCondition When(Func<bool> holds) => new(holds);
    private static TutorialDoneTrigger Done(Func<bool> isDone, double secondsToWatch = 0) => new(isDone, secondsToWatch);
    private TutorialWishTrigger Crew<T>(int film) where T : Employee =>
        new(m_Guide, () => Studios.Any(studio => CanMake(studio, film) || IsRichFor(studio.People[typeof(T)].HirePrice)));

    private Func<IEnumerable<object>> Of(string companyType) =>
        () => m_Businesses.GetBusinessDto(companyType) is { } type ? m_Businesses.GetPromises(type) : [];
    /// <summary>What the film pays, and what one of those people costs.</summary>
    private Func<IEnumerable<object>> Of<T>(int film) where T : Employee =>
        () => [Studios.First().Films[film].Price, Studios.First().People[typeof(T)].HirePrice];

    /// <summary>A hint to save for a business. It ends by a tap, and for good once the player has one, or the money many times over.</summary>
    private TutorialStep SaveFor(string key, string companyType, TutorialCondition[] conditions) =>
        Step(key, conditions, new TutorialWishTrigger(m_Guide, () => Has(companyType) || CanPay(companyType, TimesThePrice)), s_coin, about: Of(companyType));

    /// <summary>
    /// `trigger`: without one a tap on the bubble ends the step, or three minutes in which it was seen.
    /// `way`: what the player taps one after the other. `finger`: where the hand lies on the last of them.
    /// `about`: what the text names.
    /// </summary>
    private TutorialStep Step(string key, TutorialCondition[] conditions, CompleteStepTrigger? trigger, string[] way,
        Vector2 finger = default, bool isLit = false, float bubbleAt = BelowStreet, Func<IEnumerable<object>>? about = null)
    {
        var finder = new TutorialFinderByPath(way)
        {
            FirstScreen = nameof(ClickerView),
            IsWanted = () => Array.TrueForAll(conditions, condition => condition.Check()),
        };
        return new(key)
        {
            Conditions = conditions,
            CompleteTrigger = trigger ?? new TutorialWishTrigger(m_Guide),
            StartActions =
            [
                .. isLit ? [new TutorialHighlightAction(m_Guide, finder)] : Array.Empty<TutorialAction>(),
                .. way != s_coin ? [new TutorialHandClickAction(m_Guide, finder, finger)] : Array.Empty<TutorialAction>(),
                new TutorialHintAction(m_Guide, finder, $"tutor/{key}", showTapToContinueText: trigger is not TutorialDoneTrigger)
                {
                    Offset = new(0, bubbleAt),
                    Values = about ?? (() => []),
                },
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
