using SkiaSharp;

namespace Common.Platform;

internal sealed partial class ServiceDialog
{
    /// <summary>A button that nobody should press by habit.</summary>
    private static readonly ButtonStyle s_quiet = new(Look.FactFill, Look.Dim, Look.SmallestTap);

    /// <summary>`reading` stands above the buttons, for who has to wait. The button that leaves is quiet then.</summary>
    public ServiceDialog(Sprite? picture, SKColor light, Node? reading = null)
    {
        Node.Stretch();
        Node.Add(new Node("Shade").Fills()).Attach(new Panel { Fill = new SKColor(4, 6, 20, 225), CatchesTaps = true, CoversSides = true });
        Node.Add(Kit.Popup(new Node("Popup"),
        [
            Kit.Message(picture, light,
                Kit.Text(out m_Title, Look.Question, align: TextAlign.Center).Named("Title"),
                Kit.Paragraph(out m_Text, Look.Answer).Named("Text")),
            Kit.Bar(out m_Progress, Look.GoldFill, 36).Hidden(),
            .. reading == null ? Array.Empty<Node>() : [reading],
            Kit.Foot,
            Kit.Button(out m_Accept, out m_AcceptLabel, ButtonStyle.Buy).Named("Accept").Hidden(),
            Kit.Button(out m_Decline, out m_DeclineLabel, reading == null ? ButtonStyle.Plain : s_quiet).Named("Decline").Hidden(),
        ]));
        // The title may hold a name that the player gave: no sign in it is a mark.
        m_Title.ReadsMarks = false;
    }
}
