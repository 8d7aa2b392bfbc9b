using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Currency.External;

namespace App.Core.Businesses;

/// The last step before a business is bought: its name, its price.
public sealed partial class BusinessCreateWindow : WindowView, ISoftCurrencyView
{
    private readonly SoftCurrencyFormatter m_Formatter = new(" ");
    private IEventManager m_EventManager = null!;
    private BusinessRenameController m_Names = null!;
    private BusinessDto m_Business = new();
    private bool m_WasClicked;

    public void Init(IEventManager eventManager, BusinessRenameController names)
    {
        (m_EventManager, m_Names) = (eventManager, names);
        m_Close.OnClick.Set(Close);
        m_Buy.OnClick.Set(CreateBusiness);
        m_RandomName.OnClick.Set(RandomName);
        eventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, SetValue);
    }

    protected override void OnEnabled() => m_WasClicked = false;

    public void UpdateInterface(BusinessDto business)
    {
        m_Business = business;
        m_Head.Picture = Houses.Of(business.Sprite, 0, false) is DrawingSprite house ? new HousePortrait(house) : business.Sprite;
        m_Type.Content = LocalizeStub.Localize(business.DisplayName);
        m_Description.Content = LocalizeStub.Localize(business.Description);
        m_Price.Content = m_Formatter.FormatWithStrip(business.Price);
        m_EventManager.TriggerEvent<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    public void SetValue(BigInteger balance)
    {
        var isEnough = balance >= m_Business.Price;
        m_Price.Color = isEnough ? Look.Sky : Look.Red;
        m_Buy.Interactable = isEnough;
        m_NotEnough.SetActive(!isEnough);
        m_NotEnoughText.Content = string.Format(TranslationManager.TranslateRaw("business/missing", "business"), m_Formatter.Format(m_Business.Price - balance));
    }

    public void Clear() => RandomName();
    public void RandomName() => m_NameField.Text = m_Names.GetRandomName(m_Business.Category);

    public void CreateBusiness()
    {
        if (m_WasClicked) return;
        m_WasClicked = true;
        var name = m_NameField.Text.Trim();
        m_EventManager.TriggerEvent<CompleteCreateBusinessSignal, CreateBusinessInfo>(
            new CreateBusinessInfo(name == "" ? LocalizeStub.Localize(m_Business.DisplayName) : name, m_Business));
    }
}
