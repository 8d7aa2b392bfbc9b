using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Controller;
using App.Core.Shop;
using Core.Canvases;

namespace App.Core.Offers;

/// <summary>
/// The special offers, one after the other: a popup when one begins and after each of its pauses, a banner in the shop, its things among the others.
/// </summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 51)]
public sealed class SpecialOffersController : Component, IControlEntity, IRestoreOfferController, IPriorityOfferController, ICooldownOfferController
{
    /// <summary>Names of the twelve: "simplicity_offer" has "SimplicityOfferData", "SimplicityOfferPopup" and "SimplicityOfferBanner".</summary>
    internal static readonly string[] Names =
    [
        "Triumph", "Simplicity", "Rhythm", "Radiance", "Possibilities", "Perfection", "Palette", "Moments", "Grace", "Gates", "Beauty", "Achievements",
    ];

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private PopupCanvas m_PopupCanvas = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private OfferSystemController m_OfferSystem = null!;

    /// <summary>Views by the offer's key, from its first time in this run of the game.</summary>
    private readonly Dictionary<string, Views> m_Views = [];

    private sealed record Views(string WindowKey, SpecialOfferView Popup, SpecialOfferBanner Banner, OfferGoods Goods)
    {
        public IncomeScreenAwaiterConfig? Awaiter { get; set; }
    }

    private static string? NameOf(string offerKey) => Array.Find(Names, name => offerKey == $"{name.ToLowerInvariant()}_offer");
    private static SpecialOfferData DataOf(Offer offer) => (SpecialOfferData)offer.Data;

    public string? GetDataName(string offerKey) => NameOf(offerKey) is { } name ? $"{name}OfferData" : null;
    public void PreInitialize(Offer offer) => m_OfferSystem.GoodsOf(offer).ConfigureItems();

    public void Activate(Offer offer)
    {
        if (!m_Views.TryGetValue(offer.Key, out var views)) m_Views[offer.Key] = views = CreateViews(offer);
        views.Goods.ConfigureRewards(() => views.Popup.Open(() => Fill(offer, views)));
        TryUpdateView(offer, views);
        // A popup that found no moment before comes at once.
        if (!DataOf(offer).OfferShowedOnCooldownEndDate) DataOf(offer).PopupCooldownEndDate = 0;
    }

    private Views CreateViews(Offer offer)
    {
        var name = NameOf(offer.Key);
        var windowKey = $"{name}OfferPopup";
        var popup = m_AssetLoader.InstantiateSync<SpecialOfferView>(windowKey, m_PopupCanvas.GetTransform())!;
        m_WindowsManager.Unregister(windowKey);
        m_WindowsManager.Declare(windowKey)
            .SetIsPopup(true)
            .SetPopIsAllowed(false)
            .AddStatementObserver(WindowsHelper.BuildStatesObserver()
                .AddOnClosed(() => m_ClickerController.IncomeScreenAwaitersManager.OnAwaiterClose(windowKey))
                .Submit())
            .Submit(popup);
        var banner = m_AssetLoader.InstantiateSync<SpecialOfferBanner>($"{name}OfferBanner", m_ShopController.OfferModule.ViewTransform)!;
        banner.Node.SetActive(false);
        return new Views(windowKey, popup, banner, m_OfferSystem.GoodsOf(offer));
    }

    /// <summary>The banner appears as soon as its pictures are there.</summary>
    private void TryUpdateView(Offer offer, Views views)
    {
        if (views.Banner.Node.ActiveSelf || !views.Goods.IsLoaded) return;
        views.Banner.UpdateBanner(offer.Key, views.Goods, offer.Buy, m_OfferSystem.PriceOf(offer));
        views.Banner.Node.SetActive(true);
        m_ShopController.OfferModule.AddBanner(offer.Key, views.Banner);
    }

    public void Deactivate(Offer offer)
    {
        var views = m_Views[offer.Key];
        views.Awaiter?.SetFeatureStatus(false);
        DataOf(offer).OfferShowedOnCooldownEndDate = true;
        HideOfferUi(offer, views);
    }

    private void HideOfferUi(Offer offer, Views views)
    {
        views.Popup.Close();
        views.Banner.Node.SetActive(false);
        m_ShopController.OfferModule.RemoveBanner(offer.Key);
        views.Goods.HideUI();
    }

    /// <summary>The popup waits for its pictures, and until the income screen is free.</summary>
    public bool OnCooldownComplete(Offer offer)
    {
        DataOf(offer).OfferShowedOnCooldownEndDate = false;
        var views = m_Views[offer.Key];
        if (!views.Goods.IsLoaded) return false;
        views.Awaiter = new IncomeScreenAwaiterConfig(
            (int)IncomeScreenAwaiters.SpecialOfferPopup, views.WindowKey, showOnlyOnIncomeScreen: true, () => Fill(offer, views));
        m_ClickerController.IncomeScreenAwaitersManager.TryOpen(views.Awaiter);
        return true;
    }

    private void Fill(Offer offer, Views views)
    {
        views.Popup.Show(offer.Key, views.Goods, m_OfferSystem.PriceOf(offer), offer.Buy);
        // An offer that the player opened himself does not come by itself any more.
        views.Awaiter?.SetFeatureStatus(false);
        DataOf(offer).OfferShowedOnCooldownEndDate = true;
    }

    public void OnDurationTimerTick(Offer offer, string timeLeft)
    {
        var views = m_Views[offer.Key];
        TryUpdateView(offer, views);
        views.Popup.UpdateTimer(timeLeft);
        views.Banner.UpdateTimer(timeLeft);
        views.Goods.UpdateTimer(timeLeft);
    }

    public void Celebrate(Offer offer) => m_Views[offer.Key].Goods.Celebrate(m_Views[offer.Key].Popup.Node);
}
