using SkiaSharp;

namespace App.Core.InfoScreen;

public sealed partial class InfoScreen
{
    private static readonly SKColor s_numberColor = new(0x4A, 0x3A, 0xC8);

    /// <summary>Width to height of the drawings.</summary>
    private const float Shape = 4 / 3f;

    private readonly Text m_Title;
    private readonly InfoScreenStepView[] m_Steps;

    /// <summary>Rows are lower when there are more than three.</summary>
    public InfoScreen(int steps)
    {
        m_Steps = [.. Enumerable.Range(1, steps).Select(number => MakeStep(number, steps > 3 ? 420 : 512))];
        Kit.Popup(Node, Canvas.Units.X - 2 * Look.Margin,
        [
            Kit.Paragraph(out m_Title, Look.Question),
            Kit.Column(30, [.. m_Steps.Select(step => step.Node)]).Named("Steps"),
            Kit.Foot,
            Kit.Button(out var close, ButtonStyle.Brand with { Height = 210 }).Named("CloseButton").Says("info_screens", "info_screen/close"),
        ]);
        Frame.Get<Panel>()!.Glow = Look.Violet.WithAlpha(90);
        close.OnClick.ReplaceAll(() => RunOnce(Close));
    }

    private static InfoScreenStepView MakeStep(int number, float height)
    {
        var picture = Kit.Frame(Look.NightFill, 44).Sized(MathF.Max(620, Shape * (height - 40)), height).Named("Picture");
        var node = Kit.Frame(Look.PlainFill, Look.CardRadius, 16).Named("Step" + number);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(20, 20, 44, 20), Spacing = 44, AlignAcross = Align.Center });
        node.Holding(
            picture,
            Kit.Paragraph(out var text, Look.Value.In(Look.Text).At(60), align: TextAlign.Left).Wide(0).Grow(),
            Kit.Frame(SKColors.White, 46, 12).Named("Number").Square(92).Free().At(0, 1, -10, 10)
                .Holding(Kit.Text(Look.Value.In(s_numberColor), $"{number}", TextAlign.Center).Fills()));
        return new InfoScreenStepView(node, picture.Get<Panel>()!, text);
    }
}
