using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Controller;
using App.Core.Shop;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// <summary>
/// The special offers, one after the other: a popup when one begins and after each of its pauses, a banner in the shop, its things among the others.
/// </summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 992, typeof(ProxyWindowFeaturesController))]
public sealed class SpecialOffersController : Component, IControlEntity, IRestoreOfferController, IPriorityOfferController, ICooldownOfferController
{
    private const string PopupKey = "SpecialOfferPopup", Texts = "offers_inapp_localization";

    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private OfferSystemController m_OfferSystem = null!;
    // It comes while one taps: only its own buttons close it.
    [FastPopup(PopupKey, closeOnFadeClick: false)] private SpecialOfferView m_View = null!;

    private readonly SpecialOfferBanner m_Banner = new();
    private IncomeScreenAwaiterConfig? m_Awaiter;
    private OfferGoods? m_Goods;
    private Offer? m_Offer;

    public OperationStatus Initing()
    {
        m_ShopController.OfferModule.ViewTransform.Add(m_Banner).Node.SetActive(false);
        return OperationStatus.Done;
    }

    public bool Owns(OfferDto offer) => true;

    public void Activate(Offer offer)
    {
        m_Offer = offer;
        m_Goods = m_OfferSystem.GoodsOf(offer);
        m_Goods.Show(() => m_View.Open(ShowPopup));
        ShowBanner();
    }

    /// <summary>As soon as its pictures are there.</summary>
    private void ShowBanner()
    {
        if (m_Banner.Node.ActiveSelf || m_Offer is not { } offer || m_Goods is not { IsLoaded: true }) return;
        m_Banner.UpdateBanner(offer.Key, m_Goods, offer.Buy, m_OfferSystem.PriceOf(offer));
        m_Banner.Node.SetActive(true);
        m_ShopController.OfferModule.AddBanner(offer.Key, m_Banner);
    }

    public void Deactivate(Offer offer)
    {
        m_Awaiter?.SetFeatureStatus(false);
        m_View.Close();
        m_Banner.Node.SetActive(false);
        m_ShopController.OfferModule.RemoveBanner(offer.Key);
        m_Goods?.Hide();
        (m_Offer, m_Goods) = (null, null);
    }

    /// <summary>The popup waits for its pictures, and until the player taps nothing.</summary>
    public bool OnCooldownComplete(Offer offer)
    {
        if (m_Goods is not { IsLoaded: true }) return false;
        m_Awaiter?.SetFeatureStatus(false);
        m_Awaiter = new IncomeScreenAwaiterConfig((int)IncomeScreenAwaiters.SpecialOfferPopup, PopupKey, showOnlyOnIncomeScreen: true, ShowPopup);
        offer.Data.IsPopupWaiting = true;
        m_ClickerController.IncomeScreenAwaitersManager.TryOpen(m_Awaiter);
        return true;
    }

    public void OnDurationTimerTick(Offer offer, string timeLeft)
    {
        ShowBanner();
        m_View.UpdateTimer(timeLeft);
        m_Banner.UpdateTimer(timeLeft);
        m_Goods?.UpdateTimer(timeLeft);
    }

    public void Celebrate(Offer offer) => OfferGoods.Celebrate(offer.Dto, m_View.Node);

    private void ShowPopup()
    {
        if (m_Offer is not { } offer || m_Goods == null) return;
        m_View.Show(offer.Key, m_Goods, m_OfferSystem.PriceOf(offer), offer.Buy);
        // A popup that waits to be shown has been seen now.
        m_Awaiter?.SetFeatureStatus(false);
        offer.Data.IsPopupWaiting = false;
    }
}
