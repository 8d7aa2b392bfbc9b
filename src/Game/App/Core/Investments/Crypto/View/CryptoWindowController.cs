using App.Core.Investments.Crypto.Signal;

namespace App.Core.Investments.Crypto.View;

/// <summary>Fills the exchange's two lists: all coins, and the player's own.</summary>
public sealed class CryptoWindowController(CryptoView window, IEventManager eventManager)
{
    private readonly ShortList<CryptoPanel> m_Panels = new(window.PanelParent, () => new CryptoPanel());
    private IReadOnlyCollection<CryptoInfo> m_CryptoInfos = [];

    public IEnumerable<CryptoPanel> Panels => m_Panels.Shown;

    public void Init(IReadOnlyCollection<CryptoInfo> cryptoInfos)
    {
        m_CryptoInfos = cryptoInfos;
        window.Init(UpdateInterface);
    }

    public void SetActive(bool isActive)
    {
        window.Node.SetActive(isActive);
        if (!isActive) return;
        window.ConfigureOnOpen();
        UpdateInterface();
    }

    public void UpdateInterface()
    {
        CryptoInfo[] shown = [.. window.Sort(m_CryptoInfos.Where(info => !window.IsWallet || info.Held > 0))];
        m_Panels.Show(shown, (panel, info) => panel.Configure(window.IsWallet
            ? eventManager.TriggerEvent<OpenCryptoInfoSignal, CryptoInfo>
            : eventManager.TriggerEvent<OpenCryptoMarketSignal, CryptoInfo>, info, window.IsWallet));
        window.ShowEmpty(shown.Length == 0);
    }

    public void UpdateMainWalletInfo() => window.UpdateInterface(m_CryptoInfos);
}
