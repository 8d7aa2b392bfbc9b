/*
 * Sells a chosen number of new employees of one kind. Prepare sets the kind and starts the count
 * at 0, SetValue takes in the balance, and both lead to ShowPrice. The limit and the price are
 * computed on demand from m_Type, m_Balance and the business, so they follow changes in any of
 * these.
 */
using System.Numerics;
using App.Core.Currency;
using App.Core.UI;

namespace App.Core.Businesses;

/// <summary>Hires several new people of a kind for money, as many as there are places.</summary>
public sealed class CinemaQuickHiringWindow : FurtherWindow<Cinema>, ISoftCurrencyView
{
    private const int MaxCount = 100;

    private readonly Text m_Kind, m_Capacity, m_PriceText;
    private readonly Image m_Icon;
    private readonly CountField m_Count;
    private readonly Button m_Hire;
    private Type m_Type = typeof(NoviceActor);
    private BigInteger m_Balance;

    public CinemaQuickHiringWindow()
    {
        var style = ButtonStyle.Buy with { Height = 210 };
        Kit.Page(Node.Named("CinemaQuickHiringWindow"), Look.Violet,
            Kit.Text(out m_Kind, Look.Title),
            out var close,
            Kit.Picture(out m_Icon, null, 1334),
            Kit.Paragraph(out m_Capacity, Look.Heading.In(Look.Dim)),
            (m_Count = new CountField(() => Most)).Node.High(190));
        Node.Add(Kit.Footer(Kit.Button(out m_Hire, out m_PriceText, style).Named("Hire")));
        m_Hire.Node.Add(Kit.Text(style.Label).Says(Cinema.Texts, "movie/hire")).SetFirst();
        close.OnClick.ReplaceAll(Close);
        m_Count.OnChanged = ShowPrice;
        m_Count.Field.MainButton = m_Hire;
        m_Hire.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<HireCinemaEmployeesSignal, HireEmployeesInfo>(
            new(Business, m_Type, (int)m_Count.Count, Price)));
        // Stands last, so that SetValue finds the count field and the price text already built.
        this.FollowBalance();
    }

    private BigInteger PriceOfOne => Business.People[m_Type].HirePrice;
    private BigInteger Price => PriceOfOne * m_Count.Count;
    /// <summary>
    /// Whole people the balance pays for, cut to the free places and to 100. A balance of 1050 at a
    /// price of 200 gives 5, and with 3 free places 3. The price must not be 0 and the free places
    /// not negative, or the division or the clamp throws.
    /// </summary>
    private BigInteger Most => BigInteger.Clamp(m_Balance / PriceOfOne, 0, Math.Min(MaxCount, Business.FreePlaces));

    public void Prepare(Type kind)
    {
        // Comes first, because PriceOfOne and the limit look up the kind through m_Type.
        m_Type = kind;
        var person = EmployeeCreator.Sample(kind);
        m_Kind.Content = CinemaLook.KindName(kind, isList: true);
        m_Icon.Sprite = new StageSprite(CinemaLook.Person(person), CinemaLook.Light(person));
        var skill = Business.People[kind];
        m_Capacity.Content = TranslationManager.Format(
            "movie/buy_team", Cinema.Texts, Business.FreePlaces, MaxCount, skill.MinSkill, skill.MaxSkill, Money.Format(PriceOfOne));
        m_Count.Show(0);
        ShowPrice();
    }

    public void SetValue(BigInteger balance)
    {
        m_Balance = balance;
        // A hidden window only remembers the balance; Prepare draws the price when it is opened.
        if (!IsActive) return;
        // A smaller balance lowers the limit, so the count is checked before the price is drawn
        // from it.
        m_Count.CheckMost();
        ShowPrice();
    }

    private void ShowPrice()
    {
        m_PriceText.Content = m_Count.Count.IsZero ? "$ 0" : Money.Format(Price);
        m_Hire.Interactable = m_Count.Count > 0;
    }
}
