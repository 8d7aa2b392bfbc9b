namespace App.Core.Businesses;

/// <summary>Which company of the chosen kind?</summary>
public sealed class BusinessChooseTypeWindow : WindowView
{
    private readonly Node m_PanelsParent;
    private readonly List<BusinessPanel> m_Panels = [];

    public BusinessChooseTypeWindow()
    {
        Kit.Drawer(Node.Named("BusinessChooseTypeWindow"), Kit.Text(Look.Title).Says("business", "business/choose"), out var close,
            HouseCard.Grid(out m_PanelsParent).Named("Types"));
        close.OnClick.Set(Close);
    }

    /// <summary>Panels are kept and filled anew.</summary>
    public void UpdateInterface(IReadOnlyList<BusinessDto> types)
    {
        while (m_Panels.Count < types.Count)
        {
            var panel = m_PanelsParent.Add(new BusinessPanel());
            panel.Button.OnClick.Set(() => EventManagerWithContextClean.Trigger<CreateBusinessSignal, BusinessDto>(panel.Business));
            m_Panels.Add(panel);
        }
        for (var i = 0; i < m_Panels.Count; i++)
        {
            if (i < types.Count) m_Panels[i].UpdateInterface(types[i]);
            m_Panels[i].Node.SetActive(i < types.Count);
        }
    }
}

/// <summary>A company type to choose.</summary>
public sealed class BusinessPanel : HouseCard
{
    public BusinessDto Business { get; private set; } = new();

    public void UpdateInterface(BusinessDto business)
    {
        Business = business;
        Node.Name = business.Name;
        Show(business.Sprite, LocalizeStub.Localize(business.DisplayName), business.Price);
    }
}
