namespace App.Core.Shop;

/// Tells that nothing can be bought right now.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 800)]
public sealed class ShopNoConnectionController : Component, IControlEntity
{
    [FastPopup("ShopNoInternetWindow", closeOnFadeClick: true)] private ShopNoInternetWindow m_Window = null!;

    public void ShowNoInternetWindow() => m_Window.Open();
}
