using System.Numerics;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>Several new people of a kind, for money: as many as there are places, and money.</summary>
public sealed class CinemaQuickHiringWindow : StudioWindow, ISoftCurrencyView
{
    private const int MaxCount = 100;

    private readonly Text m_Kind, m_Capacity;
    private readonly Image m_Icon;
    private readonly CountField m_Count = new(144);
    private readonly PriceButton m_Hire;
    private Type m_Type = typeof(NoviceActor);
    private BigInteger m_Balance;

    public CinemaQuickHiringWindow()
    {
        Kit.Window(Node.Named("CinemaQuickHiringWindow"), Kit.Text(out m_Kind, Look.Title), out var close,
            Kit.Row(0, Align.Center, Kit.Picture(out m_Icon, null, 640)),
            Kit.Paragraph(out m_Capacity, Look.Label),
            m_Count.Node,
            (m_Hire = new PriceButton(ButtonStyle.Buy, Cinema.Texts, "movie/hire")).Node.Named("Hire"));
        close.OnClick.Set(Close);
        m_Count.OnChanged = ShowPrice;
        m_Hire.Button.OnClick.Set(() =>
        {
            if (m_Count.Count > 0)
                EventManagerWithContextClean.Trigger<HireCinemaEmployeesSignal, HireEmployeesInfo>(new(Studio, m_Type, m_Count.Count, Price * m_Count.Count));
        });
        this.FollowBalance();
    }

    /// <summary>Of one.</summary>
    private BigInteger Price => Studio.People[m_Type].HirePrice;

    public void Prepare(Cinema studio, Type kind)
    {
        (Studio, m_Type) = (studio, kind);
        var person = EmployeeCreator.Sample(kind);
        m_Kind.Content = TranslationManager.TranslateRaw(person.LocalizedKey, Cinema.Texts);
        m_Icon.Sprite = new StageSprite(CinemaLook.Person(person), CinemaLook.Light(person));
        m_Capacity.Content = TranslationManager.Format("movie/buy_team", Cinema.Texts, studio.FreePlaces, MaxCount);
        Choose(1);
    }

    public void SetValue(BigInteger balance)
    {
        m_Balance = balance;
        if (IsActive) Choose(m_Count.Count);
    }

    private void Choose(int count)
    {
        var affordable = BigInteger.Clamp(m_Balance / BigInteger.Max(1, Price), 0, MaxCount);
        m_Count.Show(count, Math.Min((int)affordable, Studio.FreePlaces));
        ShowPrice();
    }

    /// <summary>Who cannot pay for one reads what one costs.</summary>
    private void ShowPrice()
    {
        var isPoor = m_Balance < Price && Studio.FreePlaces > 0;
        (m_Hire.Price, m_Hire.IsAllowed) = (Price * (isPoor ? 1 : m_Count.Count), isPoor || m_Count.Count > 0);
    }
}
