using System.Numerics;
using Material.Icons;

namespace App.Core.TopPush;

public sealed partial class TopPushView
{
    /// <summary>On its right the cross of a window stays free, and the shop.</summary>
    private const float Height = 210, PositionYOffset = 150, Beside = Look.Margin + 146 + 12;
    private static readonly Vector2 s_startPosition = new(0, 2 * Height), s_endPosition = new(0, -PositionYOffset);

    private readonly Text m_TitleText, m_DescriptionText;
    private readonly Image m_MainIconImage;
    private readonly Node m_Panel, m_DoneStatus, m_FailedStatus;
    private readonly Button m_PanelButton;
    private readonly AlphaGroup m_ShadowCanvasGroup;

    public TopPushView()
    {
        Node.Named("TopPushPanel").Fills(Look.Margin, 0, Beside);
        var shadow = new Node("Shadow").AtTop(2 * Height, sides: -Beside).Hidden();
        shadow.Attach(new Panel { Fill = new Fill(Look.Night.WithAlpha(160), Look.Night.WithAlpha(0)) });
        m_ShadowCanvasGroup = shadow.Attach(new AlphaGroup { Alpha = 0 });

        m_Panel = Kit.ButtonFrame(out m_PanelButton, Look.PlainFill, Height, Look.CardRadius).Named("Panel").AtTop(Height).Hidden();
        m_Panel.Pivot = new Vector2(0.5f);
        m_PanelButton.GoesPale = false;
        m_Panel.Attach(new Line(Axis.Horizontal) { Padding = new Edges(44, 0), Spacing = 40, AlignAcross = Align.Center });
        m_Panel.Holding(
            Kit.Picture(out m_MainIconImage, null, 140),
            Kit.Column(6, Kit.Text(out m_TitleText, Look.Value), Kit.Text(out m_DescriptionText, Look.Label)).Wide(0).Grow(),
            Kit.Check(80).Named("Done").As(out m_DoneStatus),
            Kit.Icon(MaterialIconKind.CloseCircle, 80, Look.Red).As(out m_FailedStatus));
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
