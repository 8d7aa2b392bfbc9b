using System.Numerics;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>Several new people of a kind, for money.</summary>
public sealed class CinemaQuickHiringWindow : WindowView
{
    private const int MaxCount = 100;

    private readonly Text m_Kind, m_Capacity, m_Count;
    private readonly Image m_Icon;
    private readonly BucketQuantityController m_Quantity;
    private readonly PriceButton m_Hire;
    private Cinema m_Studio = null!;
    private Type m_Type = typeof(NoviceActor);
    private int m_Chosen;

    public CinemaQuickHiringWindow()
    {
        Kit.Window(Node.Named("CinemaQuickHiringWindow"), Kit.Text(out m_Kind, Look.Title), out var close,
            Kit.Row(0, Align.Center, Kit.Picture(out m_Icon, null, 640)),
            Kit.Paragraph(out m_Capacity, Look.Label),
            Kit.Well((m_Quantity = new BucketQuantityController(Kit.Text(out m_Count, Look.Figure, align: TextAlign.Center).Named("Count"), 144)).Node.Wide(0)
                .Grow()).High(190),
            (m_Hire = new PriceButton(ButtonStyle.Buy, Cinema.Texts, "movie/hire")).Node.Named("Hire"));
        close.OnClick.Set(Close);
        m_Quantity.AddMinusCallback(() => Choose(m_Chosen - 1));
        m_Quantity.AddPlusCallback(() => Choose(m_Chosen + 1));
        m_Hire.Button.OnClick.Set(() =>
        {
            var count = m_Chosen;
            m_Chosen = 0;
            m_Studio.HireEmployees(m_Type, count);
            Close();
        });
    }

    public void Prepare(Cinema studio, Type kind)
    {
        (m_Studio, m_Type) = (studio, kind);
        var person = EmployeeCreator.Sample(kind);
        m_Kind.Content = TranslationManager.TranslateRaw(person.LocalizedKey, Cinema.Texts);
        m_Icon.Sprite = new StageSprite(CinemaLook.Person(person), CinemaLook.Light(person));
        m_Capacity.Content = TranslationManager.Format("movie/buy_team", Cinema.Texts, studio.FreePlaces, MaxCount);
        Choose(1);
    }

    private void Choose(int count)
    {
        var most = Math.Min(MaxCount, m_Studio.FreePlaces);
        m_Chosen = Math.Clamp(count, 0, most);
        m_Count.Content = $"{m_Chosen}";
        (m_Hire.Price, m_Hire.IsAllowed) = (new BigInteger(m_Studio.People[m_Type].HirePrice) * 100 * m_Chosen, m_Chosen > 0);
        m_Quantity.SetMinusButtonInteractable(m_Chosen > 0);
        m_Quantity.SetPlusButtonInteractable(m_Chosen < most);
    }
}
