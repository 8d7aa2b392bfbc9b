namespace App.Core.Businesses;

/// <summary>The last step before a business is bought: its name, its price.</summary>
public sealed partial class BusinessCreateWindow : WindowView
{
    private BusinessRenameController m_Names = null!;
    private BusinessDto m_Business = new();

    public void Init(BusinessRenameController names)
    {
        m_Names = names;
        m_Close.OnClick.ReplaceAll(Close);
        m_Buy.Button.OnClick.ReplaceAll(CreateBusiness);
        m_RandomName.OnClick.ReplaceAll(RandomName);
    }

    public void UpdateInterface(BusinessDto business, string description)
    {
        m_Business = business;
        m_Head.Picture = Houses.Of(business.Sprite, 0) is DrawingSprite house ? new HousePortrait(house) : business.Sprite;
        m_Type.Content = LocalizeStub.Localize(business.DisplayName);
        m_Description.Content = description;
        m_Buy.Price = business.Price;
    }

    public void Clear() => RandomName();
    public void RandomName() => m_NameField.Text = m_Names.GetRandomName(m_Business.Category);

    public void CreateBusiness() => RunOnce(() =>
    {
        var name = m_NameField.Seen;
        EventManagerWithContextClean.Trigger<CompleteCreateBusinessSignal, CreateBusinessInfo>(
            new CreateBusinessInfo(name == "" ? LocalizeStub.Localize(m_Business.DisplayName) : name, m_Business));
    });
}
