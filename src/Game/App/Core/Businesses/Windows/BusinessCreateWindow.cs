namespace App.Core.Businesses;

/// <summary>The last step before a business is bought: its name, its price.</summary>
public sealed partial class BusinessCreateWindow : WindowView
{
    private BusinessRenameController m_Names = null!;
    private BusinessDto m_Business = new();

    public void Init(BusinessRenameController names)
    {
        m_Names = names;
        m_Close.OnClick.Set(Close);
        m_Buy.Button.OnClick.Set(CreateBusiness);
        m_RandomName.OnClick.Set(RandomName);
    }

    /// <summary>`gain` is what an hour brings at first, `later` what it can grow to, where that is known.</summary>
    public void UpdateInterface(BusinessDto business, string? gain, string? later)
    {
        m_Business = business;
        m_Head.Picture = Houses.Of(business.Sprite, 0) is DrawingSprite house ? new HousePortrait(house) : business.Sprite;
        m_Type.Content = LocalizeStub.Localize(business.DisplayName);
        m_Description.Content = LocalizeStub.Localize(business.Description);
        m_IncomeFact.SetActive(gain != null);
        m_Income.Content = later == null ? gain ?? "" : $"{gain} · {later}";
        m_Buy.Price = business.Price;
        m_Further.Node.SetActive(business.Price > business.FirstPrice);
        m_Further.Content = TranslationManager.Format("business/further", "business", business.CountOwned(), business.NextFactor);
    }

    public void Clear() => RandomName();
    public void RandomName() => m_NameField.Text = m_Names.GetRandomName(m_Business.Category);

    public void CreateBusiness() => Answer(() =>
    {
        var name = m_NameField.Seen;
        EventManagerWithContextClean.Trigger<CompleteCreateBusinessSignal, CreateBusinessInfo>(
            new CreateBusinessInfo(name == "" ? LocalizeStub.Localize(m_Business.DisplayName) : name, m_Business));
    });
}
