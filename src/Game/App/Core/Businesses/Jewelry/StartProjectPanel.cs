using System.Numerics;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>One jewel that can be made: what it needs, what it brings, how long it takes.</summary>
public sealed class StartProjectPanel : Component
{
    private readonly Dictionary<string, ResourceView> m_Needs = [];

    public StartProjectPanel(ProjectDto project, JewelryResourcesDto prices)
    {
        Project = project;
        foreach (var key in project.Resources.Keys) m_Needs[key] = new ResourceView(key, isCard: false);
        var gems = prices.CostOf(project);
        Kit.Entry(out var button, 276,
            Kit.Picture(new StageSprite(JewelryLook.Jewel(project.Name), JewelryLook.JewelLight(project.Name), zoom: 0.96f), 232),
            [
                Kit.Text(Look.Value, LocalizeStub.Localize(project.Name)),
                Kit.Row(30, [.. m_Needs.Values.Select(view => view.Node)]),
                Kit.Text(Look.Label.At(44), TranslationManager.Format("gem/sells", Jewelry.Texts, Money.FormatWithStrip(project.Price)))
            ],
            Kit.Column(4,
                Kit.Text(Look.Value.In(Look.Green), $"+ {Money.FormatWithStrip(project.Price - gems)}", TextAlign.Right),
                Kit.Row(12, Align.End,
                    Kit.Icon(MaterialIconKind.TimerOutline, 48, Look.Dim),
                    Kit.Text(Look.Label, TimeText.Brief(project.Time))))).Named(project.Name).Attach(this);
        Node.Get<Line>()!.Padding = new Edges(16, 0, 36, 0);
        Button = button;
    }

    public ProjectDto Project { get; }
    public Button Button { get; }
    public bool IsEnoughResources => MissingResources.Count == 0;
    public IReadOnlyList<QuickBuyResourceInfo> MissingResources { get; private set; } = [];
    /// <summary>In cents.</summary>
    public BigInteger MissingResourcesPrice { get; private set; }

    public void UpdateInterface(Jewelry house, bool isSelected)
    {
        var missing = new List<QuickBuyResourceInfo>();
        foreach (var (key, needed) in Project.Resources)
        {
            var lacks = needed - house.Data.GetResource(key);
            m_Needs[key].UpdateValue(needed, showUnits: false);
            m_Needs[key].SetColor(lacks > 0 ? Look.Red : Look.Text);
            if (lacks > 0) missing.Add(new QuickBuyResourceInfo(key, JewelryLook.Gem(key), JewelryLook.GemName(key), lacks));
        }
        MissingResources = missing;
        MissingResourcesPrice = house.MissingPriceOf(Project);
        Node.Get<Panel>()!.Fill = isSelected ? new Fill(new(0x4C, 0x3F, 0xB8), new(0x30, 0x2F, 0x90)) : Look.CardFill;
        Node.Marked(isSelected ? Look.Sky : null);
    }
}
