using App.Core.Currency;
using App.Core.UI;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>The jewels of a house: those that are made, and those that wait for a buyer.</summary>
public sealed class JewelryProjectsView : FurtherWindow<Jewelry>
{
    private const float Below = 90;

    private readonly PooledScrollRectController m_List = new(padding: new Edges(0, 0, 0, Look.Gap + Look.MainButton + Below));
    private readonly Node m_Nothing;

    public JewelryProjectsView()
    {
        Kit.Page(Node.Named("JewelryProjectsView"), Look.Pink,
            Kit.Row(32, Kit.Text(Look.Title).Says(Jewelry.Texts, "gem/jewels").Wide(0).Grow(), new BalancePill().Node),
            out var close,
            m_List.Node.Named("Jewels").Grow(),
            Kit.Nothing(
                AssetCatalog.Picture("icon_jewel_silver_ring"),
                Kit.Paragraph(Look.Heading.In(Look.Dim)).Says(Jewelry.Texts, "gem/none"),
                Make(out var makeFirst)).As(out m_Nothing));
        m_List.Node.Get<ScrollView>()!.Content!.Add(Make(out var makeNext).AtBottom(Look.MainButton, Below));
        close.OnClick.ReplaceAll(Close);
        foreach (var make in new[] { makeFirst, makeNext })
            make.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenStartJewelryProjectWindowSignal, Jewelry>(Business));
        m_List.PreInitialize(
            new Dictionary<Type, Func<PooledView>> { [typeof(SellProjectPanel)] = () => new SellProjectPanel() },
            view => InitProjectPanel((SellProjectPanel)view),
            poolStartSize: 8);

        static Node Make(out Button button) =>
            Kit.Button(out button, ButtonStyle.Buy, icon: MaterialIconKind.Plus).Named("Make").Says(Jewelry.Texts, "gem/make");
    }

    private void InitProjectPanel(SellProjectPanel panel) => panel.Init(
        () => EventManagerWithContextClean.Trigger<BoostJewelryProjectClickSignal, BoostJewelryProjectInfo>(new(Business, panel.ProjectData.ProjectIndex)),
        () => Celebration.Sale(
            panel.Node,
            () => EventManagerWithContextClean.Trigger<SellJewelrySignal, SellJewelryProjectInfo>(new(Business, panel.ProjectData.ProjectIndex)),
            wasMadeForIt: true));

    public void Prepare() => m_List.ResetPosition();

    /// <summary>Lists the jewels; what is ready first stands first.</summary>
    public override void Show()
    {
        m_List.Replace(
            Business.Projects.OrderBy(project => project.EndDate).Select(project => new ProjectEntry(project, Business.GetProjectIcon(project.ProjectName))),
            keepsPlaces: IsActive);
        m_Nothing.SetActive(Business.Projects.Count == 0);
        m_List.Node.SetActive(Business.Projects.Count > 0);
    }

    public override void ShowTime()
    {
        foreach (var panel in m_List.GetActiveElements().OfType<SellProjectPanel>()) panel.UpdateTimer();
    }
}

public sealed class ProjectEntry(ProjectData project, Sprite? icon) : PooledData(typeof(SellProjectPanel))
{
    public ProjectData Project { get; } = project;
    public Sprite? Icon { get; } = icon;

    /// <summary>A jewel keeps its view while others are sold: a second tap is not meant for the next one.</summary>
    public override bool Equals(object? other) => other is ProjectEntry entry && entry.Project == Project;
    public override int GetHashCode() => Project.GetHashCode();
}
