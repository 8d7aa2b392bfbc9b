using System.Numerics;
using Material.Icons;

namespace App.Core.TopPush;

public sealed partial class TopPushView
{
    private const float Height = 214, SumHeight = 300;
    private static readonly Vector2 s_StartPosition = new(0, 2 * SumHeight), s_EndPosition = new(0, -150), s_SumPosition = new(0, -256);
    private static readonly SkiaSharp.SKColor s_MintText = new(0xB9, 0xF5, 0xDC);
    private static readonly Fill s_SumFill = new(new(0x22, 0x7D, 0x5E), new(0x14, 0x48, 0x4C));

    private readonly Text m_TitleText, m_DescriptionText, m_SumText, m_NoteText;
    private readonly Image m_MainIconImage;
    private readonly Node m_Panel, m_DoneStatus, m_FailedStatus;
    private readonly Button m_PanelButton;
    private readonly AlphaGroup m_Shadow;

    public TopPushView()
    {
        Node.Named("TopPushPanel").Fills();
        // Darkens the top of the screen, so that the banner stands out from what lies below.
        var shadow = new Node("Shadow").AtTop(700).Hidden();
        shadow.Attach(new Panel { Fill = new Fill(Look.Night, Look.Night.WithAlpha(0)) });
        m_Shadow = shadow.Attach(new AlphaGroup { Alpha = 0 });

        m_Panel = Kit.ButtonFrame(out m_PanelButton, Look.PlainFill, Height, 70).Named("Panel").AtTop(Height, sides: Look.Margin).Hidden();
        m_PanelButton.GoesPale = false;
        var frame = m_Panel.Get<Panel>()!;
        frame.Rim = Look.ButtonRim;
        m_Panel.Attach(new Line(Axis.Horizontal) { Padding = new Edges(24, 0, 50, 0), Spacing = 36, AlignAcross = Align.Center });
        m_Panel.Holding(
            Kit.Picture(out m_MainIconImage, null, 160),
            Kit.Column(0,
                Kit.Row(20, Kit.Text(out m_TitleText, Look.Heading).Grow(), Kit.Text(out m_NoteText, Look.Value.In(Look.Gold)).Named("Note")).High(76),
                Kit.Text(out m_DescriptionText, Look.Label).High(66),
                Kit.Text(out m_SumText, Look.Figure).Named("Sum").High(124)).Wide(0).Grow(),
            Kit.Check(96).Named("Done").As(out m_DoneStatus),
            Kit.Icon(MaterialIconKind.CloseCircle, 84, Look.Red).As(out m_FailedStatus));
        Node.Holding(shadow, m_Panel);
    }

    private void Configure(TopPushPanelConfig config)
    {
        var (panel, isSum) = (m_Panel.Get<Panel>()!, config.Sum != null);
        m_Panel.High(isSum ? SumHeight : Height);
        (panel.Fill, panel.Shadow) = isSum ? (s_SumFill, Shadow.Around(Look.Green)) : (Look.PlainFill, Shadow.Soft(30));
        m_Panel.Marked(isSum ? Look.Green : null);
        m_TitleText.Style = isSum ? Look.Label.In(s_MintText) : Look.Heading;
        m_NoteText.Content = config.Note;
        m_MainIconImage.Node.Square(isSum ? 244 : 168);
        m_SumText.Node.SetActive(isSum);
        m_DescriptionText.Node.SetActive(!isSum);
        if (config.Sum is { } sum) CountUp(sum);
        m_TitleText.Content = config.Title;
        m_DescriptionText.Content = config.Description;
        m_DescriptionText.Color = config.DescriptionColor;
        m_MainIconImage.Sprite = config.Icon;
        m_MainIconImage.Node.SetActive(config.Icon != null);
        m_DoneStatus.SetActive(config.ShowCheckmark && config.IsDone);
        m_FailedStatus.SetActive(config.ShowCheckmark && !config.IsDone);
    }
}
