using System.Collections;
using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Income;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Crypto.View;
using App.Core.Investments.Market;
using App.Core.UI;
using Common.Advertisement;
using Common.Analytics;
using Common.ApplicationQuit.Signals;

namespace App.Core.Investments.Crypto;

/// <summary>
/// The coin exchange: its prices, buying and selling. Coins pay nothing by themselves; as an income it only learns how long the player was away.
/// </summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 170, typeof(ProxyWindowFeaturesController))]
public sealed class CryptoController : Component, IControlEntity, IIncome, IInvestmentToggleObserver, IInvestmentsNewAlertContainer
{
    public const string FeatureName = "Crypto";
    public const string ViewKey = "CryptoView";
    public const string DtoKey = "CryptoDtoConfig";
    private const string AtlasKey = "atlas_crypto";
    private const int ViewSiblingIndex = 1;
    private const int TendencyUpdateDelay = 15, MaxCount = PriceWalk.StepTime / TendencyUpdateDelay;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private CryptoCurrencyController m_CryptoCurrencyController = null!;
    [Inject] private InvestmentsController m_InvestmentsController = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;

    [FastWindow("CryptoInfoWindow")] private CryptoInfoWindow m_InfoWindow = null!;
    [FastWindow("CryptoBuyWindow")] private CryptoBuyWindow m_BuyWindow = null!;
    [FastWindow("CryptoSellWindow")] private CryptoSellWindow m_SellWindow = null!;

    private readonly Random m_Random = Runtime.NewRandom();
    private readonly Dictionary<string, CryptoInfo> m_CryptoInfos = [];
    private CryptoData m_Data = null!;
    private CryptoDtoConfig m_Dto = new();
    private PriceWalk m_Walk = null!;
    private CryptoWindowController m_WindowController = null!;
    private NewAlertController? m_AlertController;
    private TaskHandle? m_Market;
    private int m_MinuteCount;

    // ---- what other features read

    public int Id => 2;
    public BigInteger TotalTradingEarnings => m_Data.TotalTradeIncome;
    public BigInteger GetOwnedCryptoValue() => m_CryptoInfos.Values.Aggregate(BigInteger.Zero, (sum, info) => sum + info.Portfolio);
    public string AlertName => FeatureName;
    public bool GetNewAlertStatus() => m_AlertController?.GetNewAlertStatus(FeatureName) ?? false;

    // ---- start-up

    public OperationStatus Initing()
    {
        var view = m_AssetLoader.InstantiateSync<CryptoView>(ViewKey, m_InvestmentsController.GetTransform())!;
        view.Node.SiblingIndex = ViewSiblingIndex;
        m_InfoWindow.Init(m_EventManager);
        m_BuyWindow.Init(m_EventManager, m_SoftCurrencyController);
        m_SellWindow.Init(m_EventManager);

        m_Data = m_DataManager.GetData<CryptoData>();
        Log.Info(null, $"Loading config with name: {DtoKey}");
        // Without its configuration the exchange has no coins, and everybody is told so.
        if (m_ConfigLoader.LoadConfig<CryptoDtoConfig>(DtoKey, out var dto)) m_Dto = dto;
        m_Walk = new PriceWalk(m_Dto, m_Random);
        var atlas = m_AssetLoader.LoadSync<SpriteAtlas>(AtlasKey).Object;
        foreach (var coin in m_Dto.CryptoDtoList) AddCoin(coin, atlas?.GetSprite(coin.Icon));
        m_InvestmentsController.RegisterObserver(this);
        m_CryptoCurrencyController.SetCryptoInfos(m_CryptoInfos);

        m_WindowController = new CryptoWindowController(view, m_EventManager);
        m_WindowController.Init(m_CryptoInfos.Values);
        m_AlertController = MarketAlert.Create(FeatureName, m_Data.NewAlertData, m_Dto, m_CryptoInfos.Values, m_Data.Crypto.Count, m_SoftCurrencyController);
        UpdateView();
        SetActiveView(false);
        StartMarket();
        Subscribe();
        return OperationStatus.Done;
    }

    private void AddCoin(CryptoDto coin, Sprite? icon)
    {
        var crypto = m_Data.Crypto.Find(crypto => crypto.Name == coin.Name);
        if (crypto == null)
        {
            crypto = PriceWalk.CreateRecord<Crypto>(coin);
            crypto.Name = coin.Name;
            m_Data.Crypto.Add(crypto);
        }
        m_Walk.Start(crypto, coin);
        m_CryptoInfos[coin.Name] = new CryptoInfo(crypto, coin, icon);
        m_CryptoInfos[coin.Name].CalculateCryptoInfo();
    }

    private void Subscribe()
    {
        var bus = m_EventManager;
        bus.Subscribe<OpenCryptoMarketSignal, CryptoInfo>(this, info => m_InfoWindow.Open(() => m_InfoWindow.SetMarketState(info)));
        bus.Subscribe<OpenCryptoInfoSignal, CryptoInfo>(this, info => m_InfoWindow.Open(() => m_InfoWindow.SetInfoState(info)));
        bus.Subscribe<StartBuyCryptoSignal, string>(this, StartBuy);
        bus.Subscribe<StartSellCryptoSignal, string>(this, StartSell);
        bus.Subscribe<BuyCryptoSignal, TransactionCryptoInfo>(this, Buy);
        bus.Subscribe<SellCryptoSignal, TransactionCryptoInfo>(this, Sell);
        bus.Subscribe<ChangeCryptoCurrencySignal, TransactionCryptoInfo>(this, _ => UpdateView());
        bus.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, OnMoneyChanged);
        bus.Subscribe<LostFocusSignal>(this, () => StopTask(m_Market));
        bus.Subscribe<GetFocusSignal>(this, StartMarket);
    }

    // ---- the market

    private void StartMarket()
    {
        StopTask(m_Market);
        m_Market = StartTask(Market());
    }

    private IEnumerator Market()
    {
        while (true)
        {
            yield return Wait.RealSeconds(TendencyUpdateDelay);
            if (++m_MinuteCount < MaxCount) continue;
            m_MinuteCount = 0;
            MovePrices();
            foreach (var info in m_CryptoInfos.Values) info.CalculateCryptoInfo();
            UpdateView();
            m_EventManager.TriggerEvent<CryptoPriceChangedSignal>();
        }
    }

    private void MovePrices()
    {
        foreach (var info in m_CryptoInfos.Values) m_Walk.UpdateTendency(PriceWalk.StepTime, info.Crypto, info.CryptoDto);
    }

    public BigInteger GetIncome(bool doUpdates) => 0;
    public BigInteger GetIncomePerHour() => 0;
    public BigInteger InstantIncome(long duration) => 0;
    public void RecordIncome(BigInteger income) { }

    public BigInteger GetOfflineIncome(long now, long lastIncomeDate)
    {
        var steps = PriceWalk.StepsFor(now - lastIncomeDate);
        for (var i = 0; i < steps; i++) MovePrices();
        if (steps > 0) UpdateView();
        return 0;
    }

    // ---- the screen and its windows

    public void SetActiveView(bool isActive)
    {
        m_WindowController.SetActive(isActive);
        if (!isActive || m_AlertController == null) return;
        m_AlertController.SetAlertStatusOnClick(FeatureName);
        m_EventManager.TriggerEvent<UpdateInvestmentsNewAlertStatusSignal>();
    }

    private void UpdateView()
    {
        m_WindowController.UpdateInterface();
        m_WindowController.UpdateMainWalletInfo();
        if (m_InfoWindow is { IsActive: true, CryptoInfo: { } shown }) m_InfoWindow.UpdateInterface(shown);
        if (m_BuyWindow is { IsActive: true, CryptoInfo: { } bought }) m_BuyWindow.UpdateInterface(bought, isOpen: false);
        if (m_SellWindow is { IsActive: true, CryptoInfo: { } sold }) m_SellWindow.UpdateInterface(sold, isOpen: false);
    }

    private void OnMoneyChanged(BigInteger balance)
    {
        if (m_BuyWindow.IsActive) m_BuyWindow.UpdateSoftCurrencyValue(balance);
        if (m_SellWindow.IsActive) m_SellWindow.UpdateSoftCurrencyValue(balance);
    }

    private void StartBuy(string name)
    {
        var info = m_CryptoInfos[name];
        m_BuyWindow.UpdateInterface(info, isOpen: true);
        m_BuyWindow.Open(() => m_BuyWindow.UpdateInterface(info, isOpen: false));
    }

    private void StartSell(string name)
    {
        var info = m_CryptoInfos[name];
        m_SellWindow.UpdateInterface(info, isOpen: true);
        m_SellWindow.Open(() =>
        {
            m_SellWindow.UpdateInterface(info, isOpen: false);
            m_SellWindow.UpdateSoftCurrencyValue(m_SoftCurrencyController.Value);
        });
    }

    // ---- trade

    private void Buy(TransactionCryptoInfo wanted)
    {
        var info = m_CryptoInfos[wanted.CryptoName];
        // Nobody pays for coins that there are not.
        var order = wanted with { Count = BigInteger.Min(wanted.Count, info.Free) };
        if (order.Count.Sign <= 0 || !m_CryptoCurrencyController.Buy(order))
        {
            m_BuyWindow.AllowTrade();
            return;
        }
        FinishTrade(info, m_BuyWindow, AnalyticsInfo.BuyCrypto);
        m_EventManager.TriggerEvent<CompleteBuyCryptoSignal, TransactionCryptoInfo>(order);
    }

    private void Sell(TransactionCryptoInfo order)
    {
        var info = m_CryptoInfos[order.CryptoName];
        var isSold = false;
        Celebration.Sale(m_SellWindow.Node, () => isSold = m_CryptoCurrencyController.Sell(order));
        if (!isSold)
        {
            m_SellWindow.AllowTrade();
            return;
        }
        UpdateTradeIncome(info, order.Count);
        FinishTrade(info, m_SellWindow, AnalyticsInfo.SellCrypto);
    }

    /// <summary>What a sale has brought, beside the price of the last deal.</summary>
    private void UpdateTradeIncome(CryptoInfo info, BigInteger sold) => m_Data.TotalTradeIncome += sold * (info.Price - info.LastPrice);

    private void FinishTrade(CryptoInfo info, TradeWindow window, string reason)
    {
        info.Crypto.LastPrice = info.Price;
        UpdateView();
        window.Close();
        m_InfoWindow.Close();
        m_InterstitialController.ShowInterstitial(AnalyticsInfo.CryptoPlace, reason);
    }
}
