using App.Core.Raid;

namespace App.Core.Shop;

/// The shop: one window with a page for each kind of goods.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 70)]
public sealed class ShopController : Component, IControlEntity
{
    [FastWindow("ShopWindow", onClosed: nameof(OnShopClosed))] private ShopWindow m_Window = null!;
    private Action? m_OnClose;

    public LawsuitClaimPanel LawsuitClaimPanel => m_Window.RaidPage.ClaimPanel;

    public OperationStatus Initing()
    {
        m_Window.Init();
        return OperationStatus.Done;
    }

    /// `onClose` is called once.
    public void OpenShop(int page, Action onClose)
    {
        m_OnClose = onClose;
        m_Window.Open();
    }

    public void SetActiveRaidShop(bool isActive) => m_Window.RaidPage.Node.SetActive(isActive);

    private void OnShopClosed()
    {
        m_OnClose?.Invoke();
        m_OnClose = null;
    }
}
