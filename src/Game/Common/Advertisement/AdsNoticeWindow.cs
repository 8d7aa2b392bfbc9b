/*
 * Builds a popup in its constructor with a camera picture, a title, a paragraph and one button
 * that closes it; both texts are given as keys of the "ads" group.
 */
namespace Common.Advertisement;

/// <summary>A notice of two texts.</summary>
public sealed class AdsNoticeWindow : WindowView
{
    public AdsNoticeWindow(string name, string title, string text)
    {
        Kit.Popup(Node.Named(name),
            Kit.Message(AssetCatalog.Picture("camera"), Look.Violet,
                Kit.Text(Look.Question, align: TextAlign.Center).Says("ads", title),
                Kit.Paragraph(Look.Answer).Says("ads", text)),
            Kit.Foot,
            Kit.Button(out var close, ButtonStyle.Brand).Named("Close").Says("general", "ok"));
        close.OnClick.Add(Close);
    }
}
