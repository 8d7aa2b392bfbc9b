/*
 * Fills one shared ProfileInfo from the feature controllers and hands it to the profile window and
 * to callers of GetProfileInfo. Initing makes the window, hidden, then the alert controller, then
 * subscribes to the signals that drive the rest. Opening recalculates all figures before the
 * window is shown. Balance, crypto and stock signals then refresh just their own part, and only
 * while the window is active, whereas alert updates run whether it is open or not.
 */
using System.Numerics;
using App.Core.Alerts;
using App.Core.Businesses;
using App.Core.Cards;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;
using App.Core.Items;
using App.Core.Offers.Referral;
using Common.Analytics;
using Common.ReferralSystem;
using Core.Canvases;

namespace App.Core.Profile;

/// <summary>Shows the player's worth and where it came from. Every figure is asked of the feature that has it.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 990)]
public sealed class ProfileController : Component, IControlEntity, IProfileInfoSource, ICardHolder
{
    private const string ViewKey = "ProfileWindow";
    private const int SiblingIndex = 1;

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private MainCanvas m_MainCanvas = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private BusinessesController m_BusinessesController = null!;
    [Inject] private StocksController m_StocksController = null!;
    [Inject] private CryptoController m_CryptoController = null!;
    [Inject] private EstateController m_EstateController = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private TransportController m_TransportController = null!;
    [Inject] private CollectionsController m_CollectionsController = null!;
    [Inject] private NftController m_NftController = null!;
    [Inject] private IAnalyticsEventsProfile m_Analytics = null!;
    [Inject] private List<IProfileNewAlertContainer> m_NewAlertContainers = null!;
    [Inject] private List<IProfileAvailableAlertContainer> m_AvailableAlertContainers = null!;
    [Inject] private List<IReferralOfferStatus> m_ReferralOffers = null!;
    [Inject] private ReferralController m_ReferralController = null!;

    /// <summary>
    /// The one instance is overwritten in place by every calculation. GetProfileInfo returns it
    /// uncopied, so a caller that keeps it sees later figures, not a snapshot.
    /// </summary>
    private readonly ProfileInfo m_Info = new();
    private ProfileWindow m_Window = null!;
    private ProfileAlertController m_AlertController = null!;

    /// <summary>
    /// Usable only after Initing has made the window.
    /// </summary>
    public MainCardView PlayerCard => m_Window.CardView;

    /// <summary>
    /// Recalculates first, because the figures are not kept up to date while the window is hidden.
    /// It does not touch the window.
    /// </summary>
    public ProfileInfo GetProfileInfo()
    {
        CalculateAllInfo();
        return m_Info;
    }

    public OperationStatus Initing()
    {
        m_Analytics.SetProfileInfoSource(this);
        // The order matters from here: the alert controller takes AlertTabs from the window, and
        // some subscriptions below bind to methods of the alert controller, so both must exist
        // before them.
        m_Window = m_AssetLoader.InstantiateSync<ProfileWindow>(ViewKey, m_MainCanvas.GetTransform())!;
        m_Window.Node.SiblingIndex = SiblingIndex;
        // Stays hidden until OpenProfileSignal; the handlers of balance and prices return early
        // until then.
        m_Window.SetActive(false);
        m_AlertController = new ProfileAlertController(m_NewAlertContainers, m_AvailableAlertContainers, m_EventManager, m_Window.AlertTabs);

        m_EventManager.Subscribe<SecondPassedWithCurrencyChangedSignal>(this, m_AlertController.UpdateAlertStatuses);
        m_EventManager.Subscribe<OpenProfileSignal>(this, OpenProfile);
        m_EventManager.Subscribe<CloseProfileSignal>(this, CloseProfile);
        // The amount that comes with the signal is ignored; the handler reads the balance from the
        // currency controller together with the earnings.
        m_EventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, _ => OnBalanceChanged());
        m_EventManager.Subscribe<CryptoPriceChangedSignal>(this, OnCryptoPriceChanged);
        m_EventManager.Subscribe<StocksPriceChangedSignal>(this, OnStocksPriceChanged);
        m_EventManager.Subscribe<UpdateProfileNewAlertStatusSignal>(this, m_AlertController.UpdateNewAlertStatuses);
        m_EventManager.Subscribe<UpdateProfileAvailableAlertSignal>(this, UpdateAvailableAlerts);
        return OperationStatus.Done;
    }

    /// <summary>
    /// Sets the first marks without waiting for a signal. It needs the alert controller that
    /// Initing made.
    /// </summary>
    public OperationStatus PostInit()
    {
        m_AlertController.UpdateAlertStatuses();
        return OperationStatus.Done;
    }

    // ---- the screen

    private void OpenProfile()
    {
        // Filled before it is shown, since changes of balance and prices were skipped while it was
        // hidden and the old figures would otherwise appear.
        ConfigureProfileWindow();
        m_Window.SetActive(true);
        m_Window.AfterOpen();
    }

    private void CloseProfile() => m_Window.SetActive(false);

    private void ConfigureProfileWindow()
    {
        CalculateAllInfo();
        m_Window.UpdateInterface(m_Info);
        // The button's status asks whether at least one referral offer is enabled, while the badge
        // below gets the number of offers with an active alert. With two enabled offers and one
        // active alert that is true and 1.
        m_Window.UpdateInviteReferralButtonStatus(m_ReferralOffers.Exists(offer => offer.IsEnabled));
        m_Window.AlertTabs.SetAvailableAlertStatus("referral_offer", m_ReferralOffers.Count(offer => offer.AvailableAlertActive));
    }

    /// <summary>
    /// Refreshes the tab's mark and then the whole window, even a hidden one, because the referral
    /// button and its badge are set only in ConfigureProfileWindow.
    /// </summary>
    private void UpdateAvailableAlerts()
    {
        m_AlertController.UpdateAvailableAlertStatuses();
        ConfigureProfileWindow();
    }

    private void OnBalanceChanged()
    {
        // Nothing is lost by leaving early: OpenProfile calculates everything anew.
        if (!m_Window.IsActive) return;
        CalculateEarningsInfo();
        m_Window.UpdateEarnings(m_Info);
        // The total is a sum worked out on reading from the parts in m_Info. Balance and business
        // capitalization are two of them and have just been refreshed, so it must be drawn again.
        m_Window.UpdateTotalValue(m_Info);
    }

    /// <summary>
    /// Only the crypto part is asked for again; the other parts of the total keep the values of
    /// their last calculation.
    /// </summary>
    private void OnCryptoPriceChanged()
    {
        if (!m_Window.IsActive) return;
        CalculateCryptoValueInfo();
        m_Window.UpdateCryptoValue(m_Info.CryptoValue);
        m_Window.UpdateTotalValue(m_Info);
    }

    private void OnStocksPriceChanged()
    {
        if (!m_Window.IsActive) return;
        CalculateStocksValueInfo();
        m_Window.UpdateStocksValue(m_Info.StocksValue);
        m_Window.UpdateTotalValue(m_Info);
    }

    // ---- the figures

    private void CalculateAllInfo()
    {
        // These three calls cover the figures that also change on their own signals; everything
        // below them is refreshed only here. A new figure that must follow a signal while the
        // window is open belongs in one of the three.
        CalculateEarningsInfo();
        CalculateCryptoValueInfo();
        CalculateStocksValueInfo();
        m_Info.RealEstateValue = m_EstateController.GetOwnedEstateValue();
        m_Info.BusinessesCount = m_BusinessesController.Count;
        m_Info.RealEstateCount = m_EstateController.GetOwnedEstateCount();
        m_Info.CompaniesBoughtOutCount = m_StocksController.GetBoughtOutCompaniesCount();
        m_Info.TransportValue = m_TransportController.GetOwnedItemsValue();
        m_Info.CollectionsValue = m_CollectionsController.GetOwnedItemsValue();
        // The counts take one category each, while TransportValue above comes from one call for
        // the owned items, so the value need not match what is counted here.
        m_Info.CarsCount = m_TransportController.GetOwnedCategoryCount(ItemsConstants.CarsName);
        m_Info.AircraftCount = m_TransportController.GetOwnedCategoryCount(ItemsConstants.PlanesName);
        m_Info.YachtsCount = m_TransportController.GetOwnedCategoryCount(ItemsConstants.ShipsName);
        m_Info.CollectiblesCount = m_CollectionsController.GetOwnedItemsCount();
        m_Info.CompletedCollectionsCount = m_CollectionsController.GetCompletedCollectionsCount();
        m_Info.NftCount = m_NftController.GetOwnedItemsCount();
        m_Info.TradingEarnings = m_StocksController.TotalTradingEarnings;
        m_Info.CryptoEarnings = m_CryptoController.TotalTradingEarnings;
        m_Info.FriendsCount = m_ReferralController.ReferralsCount;
    }

    /// <summary>
    /// Balance and capitalization are parts of the net worth; the other figures here are income and
    /// do not enter the total.
    /// </summary>
    private void CalculateEarningsInfo()
    {
        m_Info.Balance = m_SoftCurrencyController.Value;
        m_Info.CurrentBusinessIncome = m_BusinessesController.GetIncomePerHour();
        m_Info.BusinessEarnings = m_BusinessesController.TotalIncome;
        m_Info.BusinessCapitalization = m_BusinessesController.GetTotalCapitalization();
        m_Info.ClickerEarnings = m_ClickerController.TotalEarnings;
        m_Info.RealEstateEarnings = m_EstateController.TotalIncome;
        m_Info.DividendsEarnings = m_StocksController.TotalDividendsIncome;
    }

    /// <summary>
    /// Coins and NFTs make one figure: coins worth 500 and NFTs worth 200 show as 700. NFTs are
    /// therefore in the total through CryptoValue and must not be added to it again.
    /// </summary>
    private void CalculateCryptoValueInfo() => m_Info.CryptoValue = m_CryptoController.GetOwnedCryptoValue() + m_NftController.GetOwnedNftsValue();
    private void CalculateStocksValueInfo() => m_Info.StocksValue = m_StocksController.GetOwnedStocksValue();
}
