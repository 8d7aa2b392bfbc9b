namespace App.Core.Shop;

/// <summary>Tells that nothing can be bought right now.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 800, typeof(ProxyWindowFeaturesController))]
public sealed class ShopNoConnectionController : Component, IControlEntity
{
    [FastPopup("ShopNoInternetWindow", closeOnFadeClick: true)] private ShopNoInternetWindow m_Window = null!;

    public void ShowNoInternetWindow() => m_Window.Open();
}
