using App.Core.Windows;

namespace Core.RateUs.View;

/// <summary>The end of the way that `RateUsRequestView` begins.</summary>
public sealed class RateUsDoneView : WindowView
{
    public RateUsDoneView()
    {
        Kit.Popup(Node.Named("RateUsDoneView"),
            Kit.Paragraph(Look.Question).Says("referral_localization", "Referral/welcome"),
            Kit.Foot,
            Kit.Button(out var ok, ButtonStyle.Brand).Named("Ok").Says("general", "ok"));
        ok.OnClick.ReplaceAll(Close);
    }
}
