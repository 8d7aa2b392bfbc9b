using App.Core.Currency;
using App.Core.Raid;

namespace App.Core.Businesses;

/// <summary>The jewels that a house can make: the chosen one is begun, or its missing gems are bought first.</summary>
public sealed class StartJewelryProjectView : FurtherWindow<Jewelry>
{
    /// <summary>Height of the two buttons that cover the end of the list.</summary>
    private const float Footer = 590;

    private readonly Button m_Start;
    private readonly ScrollView m_ScrollRect;
    private readonly Node m_Rows;
    private readonly RaidPanel m_RaidPanel = new("fine_business", "business");
    private readonly PriceButton m_Replenish;
    private readonly ResourceView[] m_ResourceViews = [.. JewelryLook.Gems.Select(key => new ResourceView(key, isCard: false))];
    private readonly List<StartProjectPanel> m_Panels = [];
    private JewelryDto? m_Shown;
    private StartProjectPanel? m_Selected;

    public StartJewelryProjectView()
    {
        var stock = new Node("Gems");
        stock.Attach(new Panel { Fill = Look.WellFill, Radius = 56 });
        stock.Attach(new Grid { Columns = 3, CellSize = new(416, 96), Spacing = new(16, 0), Padding = new Edges(30, 16, 10, 16) });
        stock.Holding([.. m_ResourceViews.Select(view => view.Node)]);
        Kit.Page(
            Node.Named("StartJewelryProjectView"),
            Look.Violet,
            Kit.Row(32, Kit.Text(Look.Title).Says(Jewelry.Texts, "gem/new").Wide(0).Grow(), new BalancePill().Node),
            out var close,
            stock, m_RaidPanel.Node,
            Kit.List(out m_ScrollRect, out m_Rows, 26, new Edges(0, 0, 0, Footer + Look.Gap)));
        Node.Add(Kit.Footer(
            (m_Replenish = new PriceButton(ButtonStyle.Brand with { Height = 180 }, Jewelry.Texts, "gem/buy")).Node.Named("Replenish"),
            Kit.Button(out m_Start, ButtonStyle.Buy with { Height = 210 }).Named("Start").Says(Jewelry.Texts, "gem/start")));
        close.OnClick.ReplaceAll(Close);
        m_Start.OnClick.ReplaceAll(StartSelected);
        m_Replenish.Button.OnClick.ReplaceAll(() =>
        {
            if (m_Selected == null) return;
            EventManagerWithContextClean.Trigger<OpenQuickBuyPopupSignal, QuickBuyPopupInfo>(
                new(Business, m_Selected.MissingResources, m_Selected.MissingResourcesPrice));
        });
    }

    /// <summary>Lists what the house can make, with nothing chosen.</summary>
    public void Prepare()
    {
        m_ScrollRect.VerticalPosition = 1;
        if (m_Shown != Business.Dto)
        {
            m_Shown = Business.Dto;
            foreach (var panel in m_Panels) panel.Node.Destroy();
            m_Panels.Clear();
            m_Panels.AddRange(Business.Dto.Projects.Select(MakePanel));
        }
        m_Selected = null;
    }

    private StartProjectPanel MakePanel(ProjectDto project)
    {
        var panel = m_Rows.Add(new StartProjectPanel(project, Business));
        panel.Button.OnClick.ReplaceAll(() =>
        {
            m_Selected = panel;
            m_ScrollRect.Reveal(panel.Node, below: Footer + Look.Gap);
            Show();
        });
        return panel;
    }

    public override void Show()
    {
        foreach (var view in m_ResourceViews)
        {
            view.SetSprite(Business.Resources.GetResourceIcon(view.ResourceKey));
            view.UpdateValue(Business.Data.GetResource(view.ResourceKey), showUnits: true);
        }
        foreach (var panel in m_Panels) panel.UpdateInterface(Business, isSelected: panel == m_Selected);
        m_RaidPanel.UpdateRaidInfo(Business.Raid);
        var lacks = m_Selected is { IsEnoughResources: false };
        m_Replenish.Price = lacks ? m_Selected!.MissingResourcesPrice : 0;
        m_Replenish.IsAllowed = lacks;
        m_Start.Interactable = m_Selected is { IsEnoughResources: true } && Business.Raid == null;
    }

    private void StartSelected()
    {
        if (m_Selected == null) return;
        Close();
        EventManagerWithContextClean.Trigger<TryStartJewelryProjectSignal, StartJewelryProjectInfo>(new(Business, m_Selected.Project));
    }
}
