using System.Numerics;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.TopPush;

public sealed partial class TopPushView
{
    /// <summary>A banner fills the free strip above the balance: it covers nothing. Taps reach it up to the edge of the screen and beyond.</summary>
    private const float Strip = 64, Height = 2 * Strip, FromTop = 6, SumHeight = 300;
    private static readonly Vector2 s_startPosition = new(0, Height), s_endPosition = new(0, -FromTop), s_sumPosition = new(0, -256 - SumHeight / 2);
    private static readonly SkiaSharp.SKColor s_mintText = new(0xB9, 0xF5, 0xDC);
    private static readonly TextStyle s_title = new(46, Weight.Bold, Look.Text);
    private static readonly Fill s_sumFill = new(new(0x22, 0x7D, 0x5E), new(0x14, 0x48, 0x4C));

    private readonly Text m_TitleText, m_DescriptionText, m_SumText, m_NoteText, m_PartsText;
    private readonly Image m_MainIconImage;
    private readonly Node m_Panel, m_Strip, m_Head, m_DoneStatus, m_FailedStatus;
    private readonly Line m_Line;
    private readonly Button m_PanelButton;
    private readonly AlphaGroup m_Shadow, m_Visibility;

    public TopPushView()
    {
        Node.Named("TopPushPanel").Fills();
        // It ends with the strip: the title of a screen stays bright.
        var shadow = new Node("Shadow").AtTop(Strip + 2 * FromTop).Hidden();
        shadow.Attach(new Panel { Fill = new Fill(Look.Night.WithAlpha(150), Look.Night.WithAlpha(0)) });
        m_Shadow = shadow.Attach(new AlphaGroup { Alpha = 0 });

        m_Panel = Kit.ButtonFrame(out m_PanelButton, Look.PlainFill, Height, Strip / 2).Named("Panel").AtTop(Height).Hidden();
        m_Panel.Pivot = new Vector2(0.5f);
        m_PanelButton.GoesPale = false;
        m_Visibility = m_Panel.Attach(new AlphaGroup());
        m_Line = m_Panel.Attach(new Line(Axis.Horizontal) { Spacing = 30, AlignAcross = Align.Center });
        m_Panel.Holding(
            Kit.Frame(Look.PlainFill, Strip / 2, Shadow.Soft(30), Look.ButtonRim).Named("Strip").Free().AtBottom(Strip).As(out m_Strip),
            Kit.Picture(out m_MainIconImage, null, 160),
            Kit.Column(0,
                Kit.Row(24,
                    Kit.Text(out m_TitleText, Look.Label),
                    Kit.Text(out m_DescriptionText, s_title),
                    Kit.Space(),
                    Kit.Text(out m_NoteText, Look.Value.In(Look.Gold)).Named("Note")).As(out m_Head),
                Kit.Text(out m_SumText, Look.Figure).Named("Sum").High(124),
                Kit.Text(out m_PartsText, Look.Label.At(42).In(s_mintText)).Named("Parts")).Wide(0).Grow(),
            Kit.Check(46).Named("Done").As(out m_DoneStatus),
            Kit.Icon(MaterialIconKind.CloseCircle, 46, Look.Red).As(out m_FailedStatus));
        Node.Holding(shadow, m_Panel);
    }

    private void Configure(TopPushPanelConfig config)
    {
        var (panel, isSum) = (m_Panel.Get<Panel>()!, config.Sum != null);
        m_Panel.SizeDelta = isSum ? new(-2 * Look.Margin, SumHeight) : new(-2 * Look.Margin, Height);
        m_Line.Padding = isSum ? new Edges(24, 0, 40, 0) : new Edges(40, Strip, 40, 0);
        m_Head.High(isSum ? 76 : Strip);
        (panel.Fill, panel.Shadow, panel.Rim) = isSum ? (s_sumFill, Shadow.Around(Look.Green), Look.ButtonRim) : (SkiaSharp.SKColors.Transparent, default, 0);
        m_Strip.SetActive(!isSum);
        m_Panel.Marked(isSum ? Look.Green : null);
        m_TitleText.Style = isSum ? Look.Label.In(s_mintText) : s_title;
        m_NoteText.Content = config.Note;
        m_MainIconImage.Node.Square(isSum ? 244 : 60);
        m_SumText.Node.SetActive(isSum);
        m_DescriptionText.Node.SetActive(!isSum);
        m_PartsText.Node.SetActive(isSum && config.Description != "");
        m_PartsText.Content = config.Description;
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
