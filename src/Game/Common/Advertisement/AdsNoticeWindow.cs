using Material.Icons;

namespace Common.Advertisement;

/// A picture, two texts and a way out.
public sealed class AdsNoticeWindow : WindowView
{
    public AdsNoticeWindow(string name, MaterialIconKind icon, string title, string text)
    {
        Kit.Popup(Node.Named(name),
            Kit.Message(icon, Look.VioletFill,
                Kit.Text(Look.Title, align: TextAlign.Center).Says("ads", title),
                Kit.Paragraph(out _, Look.Body).Says("ads", text)),
            Kit.Button(out var close, ButtonStyle.Brand).Named("Close").Says("general", "ok"));
        close.OnClick.Add(Close);
    }
}

public sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("AdsErrorWindow", () => new AdsNoticeWindow("AdsErrorWindow", MaterialIconKind.VideoOff, "ads/error", "ads/error_text"));
        templates.Add("DummyAdsWindow", () => new AdsNoticeWindow("DummyAdsWindow", MaterialIconKind.Video, "ads/dummy", "ads/dummy_text"));
    }
}
