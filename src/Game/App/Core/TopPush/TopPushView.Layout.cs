using System.Numerics;
using Material.Icons;

namespace App.Core.TopPush;

public sealed partial class TopPushView
{
    private const float Height = 230;
    private static readonly Vector2 s_StartPosition = new(0, 2 * Height), s_EndPosition = new(0, -80);

    private readonly Text m_TitleText, m_DescriptionText;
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

        m_Panel = Kit.ButtonFrame(out m_PanelButton, Look.WindowFill, Height, 70).Named("Panel").AtTop(Height, sides: 64).Hidden();
        m_PanelButton.GoesPale = false;
        var frame = m_Panel.Get<Panel>()!;
        frame.Rim = Look.ButtonRim;
        m_Panel.Attach(new Line(Axis.Horizontal) { Padding = new Edges(36, 0, 46, 0), Spacing = 40, AlignAcross = Align.Center });
        m_Panel.Holding(
            Kit.Picture(out m_MainIconImage, null, 160),
            Kit.Column(8,
                Kit.Text(out m_TitleText, Look.Heading.At(58)).High(74),
                Kit.Text(out m_DescriptionText, Look.Label).High(62)).Grow(),
            Kit.Icon(MaterialIconKind.CheckCircle, 84, Look.Green).As(out m_DoneStatus),
            Kit.Icon(MaterialIconKind.CloseCircle, 84, Look.Red).As(out m_FailedStatus));
        Node.Holding(shadow, m_Panel);
    }

    private void Configure(TopPushPanelConfig config)
    {
        m_TitleText.Content = config.Title;
        m_DescriptionText.Content = config.Description;
        m_DescriptionText.Color = config.DescriptionColor;
        m_MainIconImage.Sprite = config.Icon;
        m_MainIconImage.Node.SetActive(config.Icon != null);
        m_DoneStatus.SetActive(config.ShowCheckmark && config.IsDone);
        m_FailedStatus.SetActive(config.ShowCheckmark && !config.IsDone);
    }
}
