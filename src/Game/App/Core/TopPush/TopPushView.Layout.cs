using System.Numerics;
using Material.Icons;

namespace App.Core.TopPush;

public sealed partial class TopPushView
{
    /// <summary>A banner fills the free strip above the balance: it covers nothing. Taps reach it up to the edge of the screen and beyond.</summary>
    private const float Strip = 64, Height = 2 * Strip, FromTop = 6;
    private static readonly Vector2 s_startPosition = new(0, Height), s_endPosition = new(0, -FromTop);
    private static readonly TextStyle s_title = new(46, Weight.Bold, Look.Text);

    private readonly Text m_TitleText, m_DescriptionText;
    private readonly Image m_MainIconImage;
    private readonly Node m_Panel, m_DoneStatus, m_FailedStatus;
    private readonly Button m_PanelButton;
    private readonly AlphaGroup m_Shadow;

    public TopPushView()
    {
        Node.Named("TopPushPanel").Fills();
        // It ends with the strip: the title of a screen stays bright.
        var shadow = new Node("Shadow").AtTop(Strip + 2 * FromTop).Hidden();
        shadow.Attach(new Panel { Fill = new Fill(Look.Night.WithAlpha(150), Look.Night.WithAlpha(0)) });
        m_Shadow = shadow.Attach(new AlphaGroup { Alpha = 0 });

        m_Panel = Kit.ButtonFrame(out m_PanelButton, Look.PlainFill, Height, Strip / 2).Named("Panel").AtTop(Height, sides: Look.Margin).Hidden();
        m_Panel.Pivot = new Vector2(0.5f);
        m_PanelButton.GoesPale = false;
        var panel = m_Panel.Get<Panel>()!;
        (panel.Fill, panel.Shadow, panel.Rim) = (SkiaSharp.SKColors.Transparent, default, 0);
        m_Panel.Attach(new Line(Axis.Horizontal) { Padding = new Edges(40, Strip, 40, 0), Spacing = 30, AlignAcross = Align.Center });
        m_Panel.Holding(
            Kit.Frame(Look.PlainFill, Strip / 2, Shadow.Soft(30), Look.ButtonRim).Named("Strip").Free().AtBottom(Strip),
            Kit.Picture(out m_MainIconImage, null, 60),
            Kit.Text(out m_TitleText, s_title),
            Kit.Text(out m_DescriptionText, s_title).Wide(0).Grow(),
            Kit.Check(46).Named("Done").As(out m_DoneStatus),
            Kit.Icon(MaterialIconKind.CloseCircle, 46, Look.Red).As(out m_FailedStatus));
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
