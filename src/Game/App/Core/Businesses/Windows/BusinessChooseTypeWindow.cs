namespace App.Core.Businesses;

/// <summary>The choice of a company of one kind.</summary>
public sealed class BusinessChooseTypeWindow : WindowView
{
    private readonly ShortList<BusinessPanel> m_Panels;

    public BusinessChooseTypeWindow()
    {
        Kit.Popup(Node.Named("BusinessChooseTypeWindow"), Canvas.Units.X,
            Kit.Header(Kit.Text(Look.Title).Says("business", "business/choose"), out var close),
            HouseCard.Grid(out var cards).Named("Types"));
        m_Panels = new(cards, () => new BusinessPanel());
        close.OnClick.ReplaceAll(Close);
    }

    public void UpdateInterface(IReadOnlyList<BusinessDto> types) =>
        m_Panels.Show(types, (panel, type) => panel.UpdateInterface(type));
}

/// <summary>A company type to choose.</summary>
public sealed class BusinessPanel : HouseCard
{
    public void UpdateInterface(BusinessDto business)
    {
        Button.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<CreateBusinessSignal, BusinessDto>(business));
        Node.Name = business.Name;
        Show(business.Sprite, LocalizeStub.Localize(business.DisplayName), business.Price);
    }
}
