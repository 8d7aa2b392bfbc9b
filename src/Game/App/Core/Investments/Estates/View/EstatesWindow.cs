using System.Numerics;
using App.Core.Currency;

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
    private Tween? m_Move;
    private bool m_IsFirst;

    public void Init(IEventManager eventManager, AssetLoader assetLoader)
    {
        (m_EventManager, m_AssetLoader) = (eventManager, assetLoader);
        m_Close.OnClick.Set(Close);
        m_ToSale.OnClick.Set(() => m_MainToggles[2].IsOn = true);
        m_ZoomIn.AddHoldListener(() => { if (!m_ZoomOut.IsHeld) m_Map?.Zoom.StartButtonZoomIn(); });
        m_ZoomOut.AddHoldListener(() => { if (!m_ZoomIn.IsHeld) m_Map?.Zoom.StartButtonZoomOut(); });
        foreach (var sheet in Sheets) sheet.OnShown.Set(MakeRoom);
        m_Blocker.OnTap.Set(OnTapBesideSheet);
        m_BottomToggles[1].OnChanged.Add(isList => ShowMap(!isList));
        foreach (var toggle in m_MainToggles) toggle.OnChanged.Add(isOn => { if (isOn) ShowList(); });
        m_Sorts.OnChanged = ShowList;
        this.FollowBalance();
        eventManager.Subscribe<OpenEstateInfoPanelSignal, EstateInfo>(this, OpenPanel);
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (!isActive) CloseSheets();
    }

    public override bool TryGoBack()
    {
        var isSheetOpen = Sheets.Any(sheet => sheet.IsShown);
        CloseSheets();
        return isSheetOpen;
    }

    // ---- content

    /// <summary>
    /// The estates of a country in the order of the configuration; also after each deal. `isFirst`: the player has none anywhere, and is told how to begin.
    /// </summary>
    public void UpdateInterface(IReadOnlyList<EstateInfo> estates, bool isFirst)
    {
        m_IsFirst = isFirst;
        ShowHint();
        m_Estates = estates;
        ShowList();
        if (estates.Count > 0 && m_Maps.TryGetValue(estates[0].Country.Name, out var map))
            foreach (var estate in estates) map.UpdateEstate(estate);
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
        m_Map?.Node.Add(m_Blocker);
        m_Map?.OnChangeCurrency(m_Balance);
    }

    public void AfterOpen()
    {
        m_BottomToggles[m_Map == null ? 1 : 0].IsOn = true;
        m_MainToggles[0].IsOn = true;
        m_Map?.AfterOpen();
        m_Sorts.Reset();
        ShowList();
        m_Scroll.NormalizedPosition = new Vector2(0, 1);
    }

    /// <summary>As if the player had tapped its marker.</summary>
    public void Choose(EstateInfo estate) => m_Map?.Choose(estate);

    public void SetValue(BigInteger balance)
    {
        m_Balance = balance;
        if (!IsActive) return;
        foreach (var panel in m_Panels.Shown) panel.SetValue(balance);
        m_Map?.OnChangeCurrency(balance);
    }

    public void SetAvailableAlertStatuses(IReadOnlyList<EstateAvailableAlertConfig> configs)
    {
        bool IsMarked(EstateInfo estate) => configs.Any(config => config.EstateInfo == estate);
        foreach (var panel in m_Panels.Shown) panel.SetAvailableAlertStatus(IsMarked(panel.Estate));
        m_Map?.SetAvailableAlertStatuses(IsMarked);
    }

    // ---- list

    /// <summary>Until the player chooses, from the cheapest, by what they cost at first: nothing moves when something is built.</summary>
    private void ShowList()
    {
        var estates = m_Sorts.Sort(m_Estates.Where(estate => m_MainToggles[1].IsOn ? estate.IsOwned : !m_MainToggles[2].IsOn || !estate.IsOwned)
            .OrderBy(estate => estate.Estate.Price)).ToArray();
        m_Panels.Show(estates, (panel, estate) => panel.UpdateInterface(estate, m_Balance));
        m_NoneOwned.SetActive(estates.Length == 0 && !m_MainToggles[2].IsOn);
        m_AllOwned.SetActive(estates.Length == 0 && m_MainToggles[2].IsOn);
        m_EventManager.TriggerEvent<Alerts.UpdateEstateAvailableAlertSignal>();
    }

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

    /// <summary>The map moves out of the sheet's way.</summary>
    private void MakeRoom()
    {
        var sheet = Array.Find(Sheets, sheet => sheet.IsShown);
        m_Blocker.Node.SetActive(sheet != null);
        ShowHint();
        m_Move?.Kill();
        m_Move = Tween.To(() => m_Room.OffsetMin, offset => m_Room.OffsetMin = offset, new Vector2(0, sheet?.Node.Height ?? 0), 0.35)
            .Ease(Ease.OutCubic)
            .Target(this);
    }

    private void ShowHint() => m_Hint.SetActive(m_IsFirst && !Sheets.Any(sheet => sheet.IsShown));

    private void OnTapBesideSheet(Vector2 place)
    {
        CloseSheets();
        // The tap may have been meant for another marker.
        Runtime.Pointer.HitAt(place)?.GetInParents<EstateMapPanel>()?.OnClicked();
    }

    void IUpdate.Update()
    {
        if (m_Map == null || m_ZoomIn.IsHeld == m_ZoomOut.IsHeld) return;
        if (m_ZoomIn.IsHeld) m_Map.Zoom.OnZoomInHeld(Runtime.FrameTime);
        else m_Map.Zoom.OnZoomOutHeld(Runtime.FrameTime);
    }
}
