using System.Numerics;
using App.Core.Currency;
using App.Core.UI;

namespace App.Core.Investments.Estates;

/// <summary>The estates of one country: on its map, or as a list.</summary>
public sealed partial class EstatesWindow : WindowView, ISoftCurrencyView, IUpdate
{
    private readonly Dictionary<string, EstateMapView> m_Maps = [];
    private readonly ShortList<EstatePanel> m_Panels;
    private IReadOnlyList<EstateInfo> m_Estates = [];
    private IEventManager m_EventManager = null!;
    private AssetLoader m_AssetLoader = null!;
    private EstateMapView? m_Map;
    private BigInteger m_Balance;
    private EstateInfo? m_New;

    public void Init(IEventManager eventManager, AssetLoader assetLoader)
    {
        (m_EventManager, m_AssetLoader) = (eventManager, assetLoader);
        m_Close.OnClick.ReplaceAll(() =>
        {
            UpdateAvailableAlerts();
            Close();
        });
        m_ZoomIn.AddHoldListener(() => { if (!m_ZoomOut.IsHeld) m_Map?.Zoom.StartButtonZoomIn(); });
        m_ZoomOut.AddHoldListener(() => { if (!m_ZoomIn.IsHeld) m_Map?.Zoom.StartButtonZoomOut(); });
        m_BottomToggles[1].OnChanged.Add(isList => ShowMap(!isList));
        foreach (var toggle in m_MainToggles) toggle.OnChanged.Add(isOn => { if (isOn) ArrangeList(); });
        m_Sorts.OnChanged = ArrangeList;
        this.FollowBalance();
        eventManager.Subscribe<OpenEstateInfoPanelSignal, EstateInfo>(this, OpenPanel);
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (isActive) CelebrateNew();
        else CloseSheets();
    }

    public override bool TryGoBack()
    {
        var isSheetOpen = Sheets.Any(sheet => sheet.IsShown);
        CloseSheets();
        return isSheetOpen;
    }

    // ---- content

    /// <summary>Shows the estates of a country, in the order of the configuration; also after each deal.</summary>
    public void UpdateInterface(IReadOnlyList<EstateInfo> estates)
    {
        m_Estates = estates;
        ShowList(keepsPlaces: true);
        if (estates.Count > 0 && m_Maps.TryGetValue(estates[0].Country.Name, out var map))
        {
            foreach (var estate in estates) map.UpdateEstate(estate);
            map.OnChangeCurrency(m_Balance);
        }
    }

    public void SetCountry(EstateCountryDto country)
    {
        m_Title.Content = country.DisplayName;
        m_Flag.Sprite = country.IconSprite;
        if (country.Map != "" && !m_Maps.ContainsKey(country.Name) && m_AssetLoader.InstantiateSync<EstateMapView>(country.Map, m_MapsParent) is { } made)
        {
            made.Init(country, m_Estates);
            m_Maps[country.Name] = made;
        }
        m_Map = m_Maps.GetValueOrDefault(country.Name);
        foreach (var map in m_Maps.Values) map.Node.SetActive(map == m_Map);
        m_Map?.OnChangeCurrency(m_Balance);
    }

    public void AfterOpen()
    {
        m_BottomToggles[m_Map == null ? 1 : 0].IsOn = true;
        m_MainToggles[0].IsOn = true;
        m_Map?.AfterOpen();
        m_Sorts.Reset();
        ArrangeList();
        m_Scroll.NormalizedPosition = new Vector2(0, 1);
    }

    /// <summary>The estate was bought: light runs over it, as soon as it can be seen.</summary>
    public void Celebrate(EstateInfo estate)
    {
        m_New = estate;
        if (IsActive) CelebrateNew();
    }

    private void CelebrateNew()
    {
        var estate = m_New;
        m_New = null;
        // Another country may be shown by now.
        if (estate == null || !m_Estates.Contains(estate)) return;
        if (!m_ListPage.ActiveSelf) m_Map?.Celebrate(estate);
        // Among those for sale it has no row any more.
        else if (m_Panels.Shown.FirstOrDefault(panel => panel.Estate == estate) is { } row) Celebration.Middle(row.Node);
    }

    public void SetValue(BigInteger balance)
    {
        m_Balance = balance;
        if (!IsActive) return;
        foreach (var panel in m_Panels.Shown) panel.SetValue(balance);
        m_Map?.OnChangeCurrency(balance);
    }

    public void SetAvailableAlertStatuses(IReadOnlyList<EstateAvailableAlertConfig> configs)
    {
        foreach (var panel in m_Panels.Shown) panel.SetAvailableAlertStatus(configs.Any(config => config.EstateInfo == panel.Estate));
    }

    // ---- list

    private void ArrangeList() => ShowList(keepsPlaces: false);

    /// <summary>The cheapest first, until the player chooses. Prices without upgrades count, so that nothing moves when something is built.</summary>
    private void ShowList(bool keepsPlaces)
    {
        EstateInfo[] estates = [.. m_Sorts.Sort(m_Estates.Where(estate => m_MainToggles[1].IsOn ? estate.IsOwned : !m_MainToggles[2].IsOn || !estate.IsOwned)
            .OrderBy(estate => estate.Estate.Price))];
        m_Panels.Show(estates, (panel, estate) => panel.UpdateInterface(estate, m_Balance), keepsPlaces);
        m_NoneOwned.SetActive(estates.Length == 0 && !m_MainToggles[2].IsOn);
        m_AllOwned.SetActive(estates.Length == 0 && m_MainToggles[2].IsOn);
        UpdateAvailableAlerts();
    }

    private void UpdateAvailableAlerts() => m_EventManager.TriggerEvent<Alerts.UpdateEstateAvailableAlertSignal>();

    // ---- map

    private EstateSheet[] Sheets => [m_BuyPanel, m_InfoPanel];

    private void ShowMap(bool isShown)
    {
        CloseSheets();
        m_MapPage.SetActive(isShown);
        m_ListPage.SetActive(!isShown);
    }

    private void CloseSheets()
    {
        foreach (var sheet in Sheets) sheet.OnCloseButtonClicked();
    }

    private void OpenPanel(EstateInfo estate)
    {
        EstateSheet sheet = estate.IsOwned ? m_InfoPanel : m_BuyPanel;
        sheet.UpdateInterface(estate);
        sheet.ShowPanel();
    }

    void IUpdate.Update()
    {
        if (m_Map == null || m_ZoomIn.IsHeld == m_ZoomOut.IsHeld) return;
        if (m_ZoomIn.IsHeld) m_Map.Zoom.OnZoomInHeld(Runtime.FrameTime);
        else m_Map.Zoom.OnZoomOutHeld(Runtime.FrameTime);
    }
}
