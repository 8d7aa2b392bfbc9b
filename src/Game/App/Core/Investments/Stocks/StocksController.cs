using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Investments.Market;
using App.Core.Raid;
using App.Core.UI;
using App.Core.UI.Utility;
using Common.Advertisement;
using Common.Analytics;
using Common.Analytics.AttributionEvents;

namespace App.Core.Investments.Stocks;

/// <summary>The share market: its companies, buying and selling. What shares pay and what a raid does to them stand in files of their own.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 170, typeof(ProxyWindowFeaturesController))]
public sealed partial class StocksController : Component, IControlEntity, IIncome, IRaidEntity, IInvestmentToggleObserver, IInvestmentsNewAlertContainer
{
    public const string FeatureName = "Stocks";
    public const string ViewKey = "StocksView";
    public const string DtoKey = "StocksDto";
    private const int ViewSiblingIndex = 1;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IconController m_IconController = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private InvestmentsController m_InvestmentsController = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;
    [Inject] private AttributionEventsController m_AttributionEventsController = null!;

    [FastWindow("StockInfoWindow")] private StockInfoWindow m_InfoWindow = null!;
    [FastWindow("StockBuyWindow")] private StockBuyWindow m_BuyWindow = null!;
    [FastWindow("StockSellWindow")] private StockSellWindow m_SellWindow = null!;

    private readonly Random m_Random = Runtime.NewRandom();
    private readonly Dictionary<string, StockInfo> m_StockInfos = [];
    private StocksData m_Data = null!;
    private StocksDto m_Dto = new();
    private PriceWalk m_Walk = null!;
    private StocksView m_View = null!;
    private NewAlertController? m_AlertController;

    // ---- what other features read

    public int Id => 0;
    public BigInteger TotalDividendsIncome => m_Data.TotalDividendsIncome;
    public BigInteger TotalTradingEarnings => m_Data.TotalTradeIncome;
    public IReadOnlyCollection<StockInfo> Companies => m_StockInfos.Values;
    public BigInteger GetOwnedStocksValue() => m_StockInfos.Values.Aggregate(BigInteger.Zero, (sum, info) => sum + info.Portfolio);
    public int GetBoughtOutCompaniesCount() => m_StockInfos.Values.Count(info => info.IsSoldOut);
    /// <summary>Values all shares at the prices from which their companies set out last, so that the sum is calmer than the market.</summary>
    public BigInteger GetAllStocksPrice() => m_Data.Stocks.Aggregate(BigInteger.Zero, (sum, stock) => sum + new BigInteger(stock.StartPrice) * stock.Count);

    public string AlertName => FeatureName;
    public bool GetNewAlertStatus() => m_AlertController?.GetNewAlertStatus(FeatureName) ?? false;

    // ---- start-up

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(ViewKey);
        m_AssetLoader.RequestToLoadAddressableAsset<TextAsset>(DtoKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_View = m_AssetLoader.InstantiateSync<StocksView>(ViewKey, m_InvestmentsController.GetTransform())!;
        m_View.Node.SiblingIndex = ViewSiblingIndex;
        m_View.Init(m_EventManager);
        m_View.Node.SetActive(false);
        m_InfoWindow.Init(m_EventManager);
        m_BuyWindow.Init(m_EventManager, m_SoftCurrencyController);
        m_SellWindow.Init(m_EventManager);

        m_Data = m_DataManager.GetData<StocksData>();
        // Without its configuration the market has no companies, and everybody is told so.
        if (m_ConfigLoader.LoadConfig<StocksDto>(DtoKey, out var dto)) m_Dto = dto;
        m_Walk = new PriceWalk(m_Dto, m_Random);
        foreach (var company in m_Dto.Stocks) AddCompany(company);
        m_InvestmentsController.RegisterObserver(this);
        m_AlertController = MarketAlert.Create(FeatureName, m_Data.NewAlertData, m_Dto, m_StockInfos.Values, m_Data.Stocks.Count, m_SoftCurrencyController);

        m_EventManager.Subscribe<StockClickSignal, StockInfo>(this, OpenInfoWindow);
        m_EventManager.Subscribe<StartBuyStockSignal, string>(this, StartBuy);
        m_EventManager.Subscribe<StartSellStockSignal, string>(this, StartSell);
        m_EventManager.Subscribe<BuyStockSignal, TransactionStockInfo>(this, BuyStock);
        m_EventManager.Subscribe<SellStockSignal, TransactionStockInfo>(this, SellStock);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        UpdateInterface();
        return OperationStatus.Done;
    }

    private void AddCompany(StockDto company)
    {
        var stock = m_Data.Stocks.Find(stock => stock.Company == company.Company);
        if (stock == null)
        {
            stock = PriceWalk.CreateRecord<Stock>(company);
            stock.Company = company.Company;
            m_Data.Stocks.Add(stock);
        }
        m_Walk.Start(stock, company);
        m_StockInfos[company.Company] = new StockInfo(stock, company, () => LoadIcon(company.Icon));
    }

    private Sprite? LoadIcon(string key)
    {
        var icon = m_IconController.LoadSprite(key);
        if (icon == null) Log.Error(null, $"Icon {key} not exist in adressables");
        return icon;
    }

    // ---- the screen and its windows

    public void SetActiveView(bool isActive)
    {
        m_View.Node.SetActive(isActive);
        if (isActive)
        {
            m_View.AfterOpen();
            return;
        }
        m_AlertController?.SetAlertStatusOnClick(FeatureName);
        m_EventManager.TriggerEvent<UpdateInvestmentsNewAlertStatusSignal>();
    }

    private void UpdateInterface()
    {
        m_View.UpdateInterface(m_StockInfos.Values);
        if (m_InfoWindow is { IsActive: true, StockInfo: { } shown }) m_InfoWindow.UpdateInterface(shown, m_View.FilterMode);
        if (m_BuyWindow is { IsActive: true, StockInfo: { } bought }) m_BuyWindow.UpdateInterface(bought, isOpen: false);
        if (m_SellWindow is { IsActive: true, StockInfo: { } sold }) m_SellWindow.UpdateInterface(sold, isOpen: false);
        ShowLock();
    }

    private void OpenInfoWindow(StockInfo info) => m_InfoWindow.Open(() => m_InfoWindow.UpdateInterface(info, m_View.FilterMode));

    private void StartBuy(string company)
    {
        var info = m_StockInfos[company];
        m_BuyWindow.UpdateInterface(info, isOpen: true);
        ShowLock();
        m_BuyWindow.Open(() => m_BuyWindow.UpdateInterface(info, isOpen: false));
    }

    private void StartSell(string company)
    {
        var info = m_StockInfos[company];
        m_SellWindow.UpdateInterface(info, isOpen: true);
        m_SellWindow.Open(() => m_SellWindow.UpdateInterface(info, isOpen: false));
    }

    // ---- trade

    private void BuyStock(TransactionStockInfo order)
    {
        var info = m_StockInfos[order.CompanyName];
        if (!m_SoftCurrencyController.Spend(order.Count * info.Price))
        {
            m_BuyWindow.AllowTrade();
            return;
        }
        info.Stock.Count += (long)order.Count;
        info.Stock.LastPrice = info.Price;
        FinishTrade(m_BuyWindow, AnalyticsInfo.BuyStock);
        m_EventManager.TriggerEvent<CompleteBuyStocksSignal, TransactionStockInfo>(order);
    }

    private void SellStock(TransactionStockInfo order)
    {
        var info = m_StockInfos[order.CompanyName];
        if (info.Held < order.Count)
        {
            m_SellWindow.AllowTrade();
            return;
        }
        Celebration.Sale(m_SellWindow.Node, () => m_SoftCurrencyController.Add(order.Count * info.Price));
        info.Stock.Count -= (long)order.Count;
        m_Data.TotalTradeIncome += order.Count * (info.Price - info.LastPrice);
        info.Stock.LastPrice = info.Price;
        FinishTrade(m_SellWindow, AnalyticsInfo.SellStock);
        m_AttributionEventsController.TrySendEvent(AttributionEventsConstants.TargetSharesSellIncome, m_Data.TotalTradeIncome / 100);
    }

    private void FinishTrade(TradeWindow window, string reason)
    {
        window.Close();
        UpdateInterface();
        m_InterstitialController.ShowInterstitial(AnalyticsInfo.StockPlace, reason);
    }
}
