using System.Numerics;

namespace App.Core.Items;

/// <summary>The current vehicles in one place by the sea, and the way to all others.</summary>
public sealed class TransportScreenView : Component
{
    private const float SceneHeight = 1238, PanelHeight = 432;

    private readonly ScrollView m_List;
    private readonly Node m_Scene, m_Panels;
    private readonly Dictionary<string, (Button Button, Image Picture)> m_Current = [];

    public TransportScreenView()
    {
        Node.Named("Transport").Holding(Kit.List(out m_List, out var rows, padding: new Edges(Look.Margin, 22, Look.Margin, 60)).Fills());
        var panels = new Node("Panels");
        panels.Attach(new Grid { Columns = 2, CellSize = new(647, PanelHeight), Spacing = new(Look.Gap) });
        rows.Holding(Kit.Scene(AssetCatalog.Picture("vehicles-scene"), Look.Blue, SceneHeight).As(out m_Scene), panels.As(out m_Panels));
        // Drawn from the back to the front.
        Place(ItemsConstants.PlanesName, new(345, 290), 640);
        Place(ItemsConstants.ShipsName, new(960, 560), 660);
        Place(ItemsConstants.BikesName, new(1050, 970), 500);
        Place(ItemsConstants.CarsName, new(395, 970), 740);
    }

    public void SetActive(bool isActive)
    {
        Node.SetActive(isActive);
        if (isActive) m_List.VerticalPosition = 1;
    }

    public void AddPanel(ItemGroupPanelView panel) => m_Panels.Add(panel);

    public void Listen(Action<string> clicked)
    {
        foreach (var (group, (button, _)) in m_Current) button.OnClick.ReplaceAll(() => clicked(group));
    }

    public void UpdateCurrentTransport(string group, Sprite? vehicle)
    {
        if (!m_Current.TryGetValue(group, out var current)) return;
        current.Picture.Sprite = vehicle.InScene(group);
        current.Button.Node.SetActive(vehicle != null);
    }

    private void Place(string group, Vector2 middle, float side)
    {
        var node = m_Scene.Add(new Node(group).Square(side).Hidden()).At(0, 1, middle.X - side / 2, side / 2 - middle.Y);
        m_Current[group] = (node.Attach(new Button()), node.Attach(new Image { CatchesTaps = true }));
    }
}
