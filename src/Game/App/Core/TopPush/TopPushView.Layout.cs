using System.Numerics;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.TopPush;

public sealed partial class TopPushView
{
    /// <summary>The banner covers the balance. The corner with the shop, and with the button that closes a window, stays free.</summary>
    private const float Height = 146, Corner = 174, SumHeight = 300;
    private static readonly Vector2 s_startPosition = new(-Corner / 2, 2 * Height), s_endPosition = new(-Corner / 2, -150);
    private static readonly Vector2 s_sumStartPosition = new(0, 2 * SumHeight), s_sumPosition = new(0, -256 - SumHeight / 2);
    private static readonly SkiaSharp.SKColor s_mintText = new(0xB9, 0xF5, 0xDC);
    private static readonly Fill s_sumFill = new(new(0x22, 0x7D, 0x5E), new(0x14, 0x48, 0x4C));

    private readonly Text m_TitleText, m_DescriptionText, m_SumText, m_NoteText;
    private readonly Image m_MainIconImage;
    private readonly Node m_Panel, m_Head, m_DoneStatus, m_FailedStatus;
    private readonly Button m_PanelButton;
    private readonly AlphaGroup m_Shadow;

    public TopPushView()
    {
        Node.Named("TopPushPanel").Fills();
        // What lies beside and right below the banner steps back a little.
        var shadow = new Node("Shadow").AtTop(330).Hidden();
        shadow.Attach(new Panel { Fill = new Fill(Look.Night.WithAlpha(150), Look.Night.WithAlpha(0)) });
        m_Shadow = shadow.Attach(new AlphaGroup { Alpha = 0 });

        m_Panel = Kit.ButtonFrame(out m_PanelButton, Look.PlainFill, Height, 70).Named("Panel").AtTop(Height).Hidden();
        m_Panel.Pivot = new Vector2(0.5f);
        m_PanelButton.GoesPale = false;
        var frame = m_Panel.Get<Panel>()!;
        frame.Rim = Look.ButtonRim;
        m_Panel.Attach(new Line(Axis.Horizontal) { Padding = new Edges(24, 0, 40, 0), Spacing = 30, AlignAcross = Align.Center });
        m_Panel.Holding(
            Kit.Picture(out m_MainIconImage, null, 160),
            Kit.Column(0,
                Kit.Row(20,
                    Kit.Text(out m_TitleText, Look.Label).Grow(),
                    Kit.Text(out m_NoteText, Look.Value.In(Look.Gold)).Named("Note")).As(out m_Head),
                Kit.Text(out m_DescriptionText, Look.Caption).High(52),
                Kit.Text(out m_SumText, Look.Figure).Named("Sum").High(124)).Wide(0).Grow(),
            Kit.Check(76).Named("Done").As(out m_DoneStatus),
            Kit.Icon(MaterialIconKind.CloseCircle, 76, Look.Red).As(out m_FailedStatus));
        Node.Holding(shadow, m_Panel);
    }

    private void Configure(TopPushPanelConfig config)
    {
        var (panel, isSum) = (m_Panel.Get<Panel>()!, config.Sum != null);
        m_Panel.SizeDelta = isSum ? new(-2 * Look.Margin, SumHeight) : new(-2 * Look.Margin - Corner, Height);
        m_Head.High(isSum ? 76 : 60);
        (panel.Fill, panel.Shadow) = isSum ? (s_sumFill, Shadow.Around(Look.Green)) : (Look.PlainFill, Shadow.Soft(30));
        m_Panel.Marked(isSum ? Look.Green : null);
        m_TitleText.Style = Look.Label.In(isSum ? s_mintText : Look.Text);
        m_NoteText.Content = config.Note;
        m_MainIconImage.Node.Square(isSum ? 244 : 116);
        m_SumText.Node.SetActive(isSum);
        m_DescriptionText.Node.SetActive(!isSum);
        if (config.Sum is { } sum) m_SumText.ShowSum(sum, Look.Figure.Size, "+");
        m_TitleText.Content = config.Title;
        m_DescriptionText.Content = config.Description;
        m_DescriptionText.Color = config.DescriptionColor;
        m_MainIconImage.Sprite = config.Icon;
        m_MainIconImage.Node.SetActive(config.Icon != null);
        m_DoneStatus.SetActive(config.ShowCheckmark && config.IsDone);
        m_FailedStatus.SetActive(config.ShowCheckmark && !config.IsDone);
    }
}
