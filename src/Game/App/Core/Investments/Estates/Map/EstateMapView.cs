using System.Numerics;
using App.Core.UI;

namespace App.Core.Investments.Estates;

/// <summary>The map of one country: the player moves and zooms it, and chooses an estate by its marker.</summary>
public sealed partial class EstateMapView : Component, ILateUpdate
{
    private const float CloseThreshold = 1.5f;
    /// <summary>A low country stands nearer to the head of the window: by this share of the free sea, less this height.</summary>
    private const float ToHead = 0.5f, Spare = 700;

    private readonly Dictionary<string, EstateMapPanel> m_Panels = [];
    private readonly List<CityLabel> m_Cities = [];
    /// <summary>The places of the names from afar, and nearby.</summary>
    private readonly Vector2[]?[] m_NamePlaces = new Vector2[]?[2];
    private EstateMapPanel? m_Selected;
    private bool m_IsClose;
    private float m_ShownZoom;

    public MapZoom Zoom { get; }

    public void Init(EstateCountryDto country, IReadOnlyList<EstateInfo> estates)
    {
        SpawnCities(country.Cities);
        SpawnEstates(estates);
        Zoom.ZoomedClose.Add(OnZoomedClose);
        Zoom.ZoomedFar.Add(OnZoomedFar);
        OnZoomedFar();
        EventManagerWithContextClean.Listen<DisableEstateMapArtSignal>(this, DisableEstateMapArt);
    }

    private void SpawnCities(IEnumerable<EstateCityDto> cities)
    {
        foreach (var city in cities) m_Cities.Add(m_CityLayer.Add(new CityLabel(city)));
    }

    private void SpawnEstates(IEnumerable<EstateInfo> estates)
    {
        // From north to south, so that the southern ones stand in front.
        foreach (var estate in estates.OrderByDescending(estate => estate.Estate.Position.Y))
        {
            var panel = m_Panels[estate.Estate.Id] = m_EstateLayer.Add(new EstateMapPanel(estate, OnEstatePanelClicked));
            panel.UpdateInterface(estate);
        }
    }

    public void UpdateEstate(EstateInfo info) => m_Panels.GetValueOrDefault(info.Estate.Id)?.UpdateInterface(info);

    public void Celebrate(EstateInfo estate) => Celebration.Middle(m_Panels[estate.Estate.Id].Node);

    public void OnChangeCurrency(BigInteger balance)
    {
        foreach (var panel in m_Panels.Values) panel.OnChangeCurrency(balance);
    }

    public void AfterOpen()
    {
        DisableEstateMapArt();
        m_Selected = null;
        m_Scroll.NormalizedPosition = new Vector2(0.5f);
    }

    private void OnEstatePanelClicked(EstateMapPanel panel)
    {
        DisableEstateMapArt();
        m_Selected = panel;
        Show(panel, true);
    }

    private void DisableEstateMapArt()
    {
        if (m_Selected != null) Show(m_Selected, false);
    }

    private void Show(EstateMapPanel panel, bool isShown)
    {
        panel.ToggleArt(isShown);
        if (isShown) panel.Node.SetLast();
        PlaceNames();
    }

    private void OnZoomedClose() => SetZoomedClose(true);
    private void OnZoomedFar() => SetZoomedClose(false);

    private void SetZoomedClose(bool isClose)
    {
        m_IsClose = isClose;
        foreach (var panel in m_Panels.Values) panel.SetZoomedClose(isClose);
        PlaceNames();
    }

    /// <summary>
    /// Names stand out of the way of a chosen marker's picture; one that finds no room beside it does not look out from behind it.
    /// </summary>
    private void PlaceNames()
    {
        var chosen = m_Selected is { IsArtShown: true } ? m_Selected : null;
        var places = chosen != null ? FindNamePlaces(chosen) : m_NamePlaces[m_IsClose ? 1 : 0] ??= FindNamePlaces(null);
        for (var i = 0; i < m_Cities.Count; i++)
        {
            var city = m_Cities[i];
            city.Offset = places[i];
            city.Node.SetActive(chosen == null || city.City.Name != chosen.Estate.Estate.City
                && !EstateMapPanel.HidesByArt((city.City.Position - (Vector2)chosen.Estate.Estate.Position) * m_Land.Size * m_Scroll.CurrentZoom + city.Offset,
                    city.Size));
        }
    }

    /// <summary>Names that do not overlap at the smallest zoom never do.</summary>
    private Vector2[] FindNamePlaces(EstateMapPanel? chosen)
    {
        var scale = m_Land.Size * (m_IsClose ? CloseThreshold : m_Scroll.MinZoom);
        return NamePlaces.Find(
            [.. m_Cities.Select(city => city.City.Position * scale)],
            [.. m_Cities.Select(city => city.Size)],
            EstateMapPanel.SizeOf(m_IsClose),
            scale.X,
            chosen == null ? null : EstateMapPanel.ArtAt((Vector2)chosen.Estate.Estate.Position * scale));
    }

    void ILateUpdate.LateUpdate()
    {
        Zoom.Update(Runtime.FrameTime);
        KeepSizes();
        PlaceLand();
    }

    /// <summary>Markers and names are as large at every zoom.</summary>
    private void KeepSizes()
    {
        if (m_ShownZoom == m_Scroll.CurrentZoom) return;
        m_ShownZoom = m_Scroll.CurrentZoom;
        foreach (var node in m_CityLayer.Children.Concat(m_EstateLayer.Children)) node.LocalScale = new Vector2(1 / m_ShownZoom);
    }

    private void PlaceLand()
    {
        var place = new Vector2(0, ToHead * MathF.Max(0, Node.Height - Spare - m_Land.Height));
        if (m_Land.AnchoredPosition != place) m_Land.AnchoredPosition = place;
    }
}
