using System.Numerics;
using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Controller;
using App.Core.Shop;
using App.Core.UI;
using Common.Advertisement.Signals;
using Common.Purchaser;
using Utils.Timer;

namespace App.Core.SkipIt;

/// <summary>Offers tickets when none are left, with longer and longer pauses.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 700, typeof(ProxyWindowFeaturesController))]
public sealed class SkipItOfferController : Component, IControlEntity
{
    private const string PopupKey = "SkipItOfferView";

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private SkipItCurrencyController m_Tickets = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private ProductsController m_ProductsController = null!;
    [Inject] private LotBuyStrategy m_LotBuyStrategy = null!;
    [FastPopup(PopupKey, closeOnFadeClick: false, onClosed: nameof(OnPopupClosed))] private SkipItOfferView m_View = null!;

    private SkipItOfferDto m_Dto = new();
    private SkipItOfferData m_Data = null!;
    private IncomeScreenAwaiterConfig? m_Awaiter;

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<SkipItOfferData>();
        if (m_ConfigLoader.LoadConfig<SkipItOfferDto>("SkipItOfferConfig", out var dto)) m_Dto = dto;
        if (m_Dto.GetCooldown(0) == null) return OperationStatus.Done;
        m_EventManager.Subscribe<ChangeSkipItCurrencySignal, BigInteger>(this, OnChangeSkipItCount);
        m_EventManager.Subscribe<RewardVideoShownSignal, string>(this, OnRewardVideoShown);
        return OperationStatus.Done;
    }

    /// <summary>Every change of the total begins the pauses anew.</summary>
    private void OnChangeSkipItCount(BigInteger count)
    {
        m_Data.ViewedCount = 0;
        // Who has got some while the offer waited needs none.
        m_Awaiter?.SetFeatureStatus(count <= 0);
        if (count > 0) return;
        if (m_ClickerController.IsWindowActive) TryOpenPopup();
        // On another screen the last ticket was spent on something under way: the pause does not count.
        else OpenPopup();
    }

    private void TryOpenPopup()
    {
        if (m_Tickets.Value > 0) return;
        if (m_Data.NextShowDate == SkipItOfferData.Never) m_Data.NextShowDate = TimeMaster.UnixNow;
        if (IsTime) OpenPopup();
    }

    private void OnRewardVideoShown(string place)
    {
        if (m_Tickets.Value > 0) return;
        if (m_Dto.SkipPlaces.Contains(place)) Log.Info(null, $"Skip It Offer Skip Place: [{place}]");
        else if (IsTime) OpenPopup();
    }

    private bool IsTime
    {
        get
        {
            var left = m_Data.NextShowDate - TimeMaster.UnixNow;
            if (left > 0) Log.Info(null, $"Skip It Offer Time to show [{left} s.]");
            return left <= 0;
        }
    }

    private void OpenPopup()
    {
        // On a day when all packs were taken there is nothing to offer.
        if (m_ProductsController.GetProductsByType(m_View.Packs.ProductType).All(pack => m_ProductsController.GetSecondsToWait(pack.Id) > 0)) return;
        m_Awaiter = new IncomeScreenAwaiterConfig((int)IncomeScreenAwaiters.SkipItPopup, PopupKey, showOnlyOnIncomeScreen: false,
            () => m_ShopController.ShowPacks(m_View.Packs, Buy), SetNextShowDate);
        m_ClickerController.IncomeScreenAwaitersManager.TryOpen(m_Awaiter);
    }

    private void SetNextShowDate() => m_Data.NextShowDate = TimeMaster.UnixNow + m_Dto.GetCooldown(m_Data.ViewedCount++)!.Value;

    private void OnPopupClosed() => m_ClickerController.IncomeScreenAwaitersManager.OnAwaiterClose(PopupKey);

    private void Buy(ProductDto product, ShopLotView pack) => m_LotBuyStrategy.Buy(product.Id, product.Type, () =>
    {
        m_Tickets.Add(m_ProductsController.GetLot(product.Id).Object?.Amount ?? 0, SkipItType.Free);
        Celebration.LargeWithTickets(pack.Node);
        m_View.Close();
    });
}
