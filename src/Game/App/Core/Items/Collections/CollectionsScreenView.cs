namespace App.Core.Items;

/// <summary>All collections as tiles, and below them the raccoons and robots.</summary>
public sealed class CollectionsScreenView : Component
{
    /// <summary>All of them can be seen at once.</summary>
    public const float PanelHeight = 574;

    private readonly ScrollView m_List;
    private readonly Node m_Rows, m_Panels;

    public CollectionsScreenView()
    {
        Node.Named("Collections").Hidden().Holding(Kit.List(out m_List, out m_Rows, 32, new Edges(Look.Margin, 22, Look.Margin, 30)).Fills());
        var panels = new Node("Panels");
        panels.Attach(new Grid { Columns = 2, CellSize = new(647, PanelHeight), Spacing = new(Look.Gap, 32) });
        m_Rows.Add(panels.As(out m_Panels));
    }

    public void SetActive(bool isActive)
    {
        Node.SetActive(isActive);
        if (isActive) m_List.VerticalPosition = 1;
    }

    public void AddPanel(ItemGroupPanelView panel) => m_Panels.Add(panel);
    public void AddWide(Component panel) => m_Rows.Add(panel.Node);
}
