using App.Core.Currency;
using Material.Icons;

namespace App.Core.Businesses;

/// Which company of the chosen kind?
public sealed class BusinessChooseTypeWindow : WindowView
{
    private readonly Button m_Close;
    private readonly Node m_PanelsParent;
    private readonly List<BusinessPanel> m_Panels = [];
    private IEventManager m_EventManager = null!;

    public BusinessChooseTypeWindow() => Kit.Window(Node.Named("BusinessChooseTypeWindow"), Kit.Text(Look.Title).Says("business", "business/choose"), out m_Close,
        Kit.Column(Look.Gap).Named("Types").As(out m_PanelsParent));

    public void Init(IEventManager eventManager)
    {
        m_EventManager = eventManager;
        m_Close.OnClick.Set(Close);
    }

    /// Panels are kept and filled anew.
    public void UpdateInterface(IReadOnlyList<BusinessDto> types)
    {
        while (m_Panels.Count < types.Count)
        {
            var panel = m_PanelsParent.Add(new BusinessPanel());
            panel.Button.OnClick.Set(() => m_EventManager.TriggerEvent<CreateBusinessSignal, BusinessDto>(panel.Business));
            m_Panels.Add(panel);
        }
        for (var i = 0; i < m_Panels.Count; i++)
        {
            if (i < types.Count) m_Panels[i].UpdateInterface(types[i]);
            m_Panels[i].Node.SetActive(i < types.Count);
        }
    }
}

/// A company type to choose.
public sealed class BusinessPanel : Component
{
    private readonly Image m_Picture;
    private readonly Text m_Name, m_Price;
    private readonly Button m_Button;

    public BusinessPanel()
    {
        Node.High(230);
        Node.Holding(Kit.ButtonFrame(out m_Button, Look.CardFill, 230, Look.CardRadius).Fills());
        m_Button.Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(40, 0), Spacing = 40, AlignAcross = Align.Center });
        m_Button.Node.Holding(
            Kit.Picture(out m_Picture, null, 160),
            Kit.Column(4, Kit.Text(out m_Name, Look.Heading), Kit.Text(out m_Price, Look.Label)).Wide(0).Grow(),
            Kit.Icon(MaterialIconKind.ChevronRight, 80, Look.Dim));
    }

    public BusinessDto Business { get; private set; } = new();
    public Button Button => m_Button;

    public void UpdateInterface(BusinessDto business)
    {
        Business = business;
        Node.Name = business.Name;
        m_Picture.Sprite = business.Sprite.OnStage();
        m_Name.Content = LocalizeStub.Localize(business.DisplayName);
        m_Price.Content = new SoftCurrencyFormatter().FormatWithStrip(business.Price);
    }
}
