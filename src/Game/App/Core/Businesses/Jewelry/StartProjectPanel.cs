using System.Numerics;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>One jewel that can be made: what it needs, what it brings, how long it takes.</summary>
public sealed class StartProjectPanel : Component
{
    private readonly Dictionary<string, ResourceView> m_Needs = [];

    public StartProjectPanel(ProjectDto project, Jewelry house)
    {
        Project = project;
        foreach (var key in project.Resources.Keys)
        {
            m_Needs[key] = new ResourceView(key, isCard: false);
            m_Needs[key].SetSprite(house.Resources.GetResourceIcon(key));
        }
        Kit.Entry(out var button, 276,
            Kit.Picture(new StageSprite(AssetCatalog.Picture(project.Icon), JewelryLook.JewelLight(project.Name), zoom: 0.96f), 232),
            [
                Kit.Row(24,
                    Kit.Text(Look.Value, LocalizeStub.Localize(project.Name)).Wide(0).Grow(),
                    Kit.Text(Look.Value.In(Look.Green), Money.Format(project.Price))),
                Kit.Row(30,
                    [.. m_Needs.Values.Select(view => view.Node),
                    Kit.Space(),
                    Kit.Row(12,
                        Kit.Icon(MaterialIconKind.TimerOutline, 48, Look.Dim),
                        Kit.Text(Look.Label, TimeOf(project.Time)))])
            ]).Named(project.Name).Attach(this);
        Node.Get<Line>()!.Padding = new Edges(16, 0, 36, 0);
        Button = button;
    }

    public ProjectDto Project { get; }
    public Button Button { get; }
    public bool IsEnoughResources => MissingResources.Count == 0;
    public IReadOnlyList<QuickBuyResourceInfo> MissingResources { get; private set; } = [];
    /// <summary>Price of all that is missing, in cents.</summary>
    public BigInteger MissingResourcesPrice { get; private set; }

    public void UpdateInterface(Jewelry house, bool isSelected)
    {
        var missing = new List<QuickBuyResourceInfo>();
        foreach (var (key, needed) in Project.Resources)
        {
            var lacks = needed - house.Data.GetResource(key);
            m_Needs[key].UpdateValue(needed, showUnits: false);
            m_Needs[key].SetColor(lacks > 0 ? Look.Red : Look.Text);
            if (lacks > 0) missing.Add(new QuickBuyResourceInfo(key, house.Resources.GetResourceIcon(key), JewelryLook.GemName(key), lacks));
        }
        MissingResources = missing;
        MissingResourcesPrice = house.PriceOf(missing.ToDictionary(gem => gem.Key, gem => gem.Amount));
        Node.Get<Panel>()!.Fill = isSelected ? new Fill(new(0x4C, 0x3F, 0xB8), new(0x30, 0x2F, 0x90)) : Look.CardFill;
        Node.Marked(isSelected ? Look.Sky : null);
    }

    /// <summary>Whole hours; a short piece has minutes.</summary>
    private static string TimeOf(long seconds) =>
        seconds < 3600 ? TimeExtensions.Unit(seconds / 60, TimeExtensions.Minutes) : TimeExtensions.Unit(seconds / 3600, TimeExtensions.Hours);
}
