/*
 * Draws one employee as a card that a grid can refill with other people. Show writes the person's
 * data and SetChosen the look of a chosen or unchosen card. Both set the name's colour, so the
 * later call wins; EmployeeGrid calls Show first and SetChosen only where people can be chosen.
 */
using System.Numerics;

namespace App.Core.Businesses;

/// <summary>One person: the face, the skill, the wages.</summary>
public sealed class EmployeePanel : Component
{
    /// <summary>Height of what stands below the picture.</summary>
    public const float AboutHeight = 246;

    private static readonly SkiaSharp.SKColor s_chosen = new(0xFF, 0xE2, 0xB8);
    private static readonly Fill s_plate = new(new(0x0B, 0x10, 0x26, 200), new(0x0B, 0x10, 0x26, 200));

    private readonly Image m_Icon;
    private readonly Text m_Name, m_Salary, m_Skill;
    /// <summary>
    /// The check, the empty mark and the filming plate are all anchored at the same corner of the
    /// card.
    /// </summary>
    private readonly Node m_Check, m_Unchecked, m_InProject;
    private readonly AlphaGroup m_Group;

    public EmployeePanel(bool isChoice = false)
    {
        Kit.Thing(out var button, out m_Icon, 366,
            Kit.Paragraph(out m_Name, Look.Value.At(54), align: TextAlign.Left).High(132),
            Kit.Text(out m_Salary, Look.Caption)).Attach(this);
        Button = button;
        Node.Add(Plate(136, Kit.Text(out m_Skill, Look.Value.In(Look.Gold), align: TextAlign.Center)).Named("Skill").At(0, 1, 30, -30));
        Node.Add(Kit.Check(80, Look.GoldFill, Look.DarkText).Free().At(1, 1, -26, -26).Hidden().As(out m_Check));
        Node.Add(Kit.Unchecked(80).Free().At(1, 1, -26, -26).As(out m_Unchecked));
        // Outside a choice the empty mark stays hidden. SetChosen(false) would bring it out, so it
        // is meant for cards built with isChoice.
        m_Unchecked.Marked(Look.Text.WithAlpha(170)).SetActive(isChoice);
        Node.Add(Plate(206, Kit.Text(Look.Caption.In(Look.Gold), align: TextAlign.Center).Says(Cinema.Texts, "movie/filming"))
            .At(1, 1, -30, -30).As(out m_InProject));
        m_Group = Node.Attach(new AlphaGroup());
    }

    public Button Button { get; }
    /// <summary>
    /// Null until the first Show, then whoever the card was last filled with.
    /// </summary>
    public IEmployee? Employee { get; private set; }
    public bool IsChosen { get; private set; }

    /// <summary>Fills the card; a wide one has room for the profession.</summary>
    public void Show(IEmployee employee, bool isWide)
    {
        Employee = employee;
        m_Icon.Sprite = new StageSprite(CinemaLook.Person(employee), CinemaLook.Light(employee), zoom: 1, isBust: true);
        // A wide card has the name on one line and the profession below; a narrow one splits first
        // and second name over the two lines.
        m_Name.Content = isWide ? $"{CinemaLook.Name(employee)}\n{Profession(employee)}" : $"{employee.FirstName}\n{employee.SecondName}";
        (m_Salary.Content, m_Skill.Content) = (CinemaLook.Wages(new BigInteger(employee.Salary) * 100), $"{employee.Skill}");
        // Cards are reused, so the plate, the colour and the opacity are written for both cases;
        // otherwise the next person would keep the marks of one who is filming.
        m_InProject.SetActive(employee.InProject);
        m_Name.Color = employee.InProject ? Look.Red : Look.Text;
        m_Group.Alpha = employee.InProject ? 0.5f : 1;
    }

    private static Node Plate(float width, Node text) => Kit.Frame(s_plate, 44).Free().Sized(width, 88).Holding(text.Fills());

    /// <summary>
    /// Markup makes the profession smaller and dimmer inside the same text as the name.
    /// </summary>
    private static string Profession(IEmployee employee) => $"<size=46><color={Look.Dim.Code()}>{CinemaLook.KindName(employee.GetType())}</color></size>";

    /// <summary>
    /// The grid picks the height by the number of places and adds AboutHeight to get the size of a
    /// cell.
    /// </summary>
    public void SetPictureHeight(float height) => m_Icon.Node.High(height);

    public void SetChosen(bool isChosen)
    {
        // Kept on the card itself: the grid and the selection window read the choice back from
        // here.
        IsChosen = isChosen;
        m_Check.SetActive(isChosen);
        m_Unchecked.SetActive(!isChosen);
        // Everything below is set in both directions, so a card can be marked and cleared any
        // number of times. The name's colour ignores InProject, so red from an earlier Show is
        // replaced.
        Node.Marked(isChosen ? Look.Orange : null);
        (m_Name.Color, m_Salary.Color, m_Skill.Color) = isChosen ? (s_chosen, Look.Orange, Look.Gold) : (Look.Text, Look.Dim, Look.Text);
        var card = Node.Get<Panel>()!;
        (card.Fill, card.Shadow) = isChosen
            ? (new Fill(new(0x6A, 0x40, 0x3C), new(0x34, 0x22, 0x54)), Shadow.Around(Look.Orange))
            : (Look.CardFill, Shadow.Soft(16));
    }
}
