using App.Core.CheatPanel.Runtime;
using App.Core.Offers.Referral;
using App.Core.ResetProgress;
using Common.Purchaser.Signal;
using Material.Icons;

namespace App.Core.Settings;

public sealed partial class SettingsView
{
    private const float RowHeight = 216, TileSide = 148;

    private readonly AnimatedSliderToggle m_SoundToggle = new(), m_MusicToggle = new(), m_HapticToggle = new();
    private readonly Text m_Language;
    private readonly Button m_LanguageButton, m_SupportButton, m_EnterReferralCodeButton;

    public SettingsView()
    {
        var secret = new TestingSecretBlock(out var secretField);
        Kit.Window(Node.Named("SettingsWindow"), Kit.Text(Look.Title).Says("settings", "settings/title"), out var close,
            Kit.Column(24,
                Switch(MaterialIconKind.VolumeHigh, new Fill(Look.Teal, Look.Blue), "settings/sound", m_SoundToggle),
                Switch(MaterialIconKind.MusicNote, new Fill(Look.Pink, Look.Violet), "settings/music", m_MusicToggle).Named("Music"),
                Switch(MaterialIconKind.Vibrate, new Fill(Look.Gold, Look.Pink), "settings/haptic", m_HapticToggle)).Named("Switches"),
            Kit.Column(24,
                Way(out m_LanguageButton, MaterialIconKind.Translate, new Fill(Look.Violet, Look.Blue), "settings/language",
                    Kit.Text(out m_Language, Look.Value.In(Look.Dim))).Named("LanguageButton"),
                Way(out m_SupportButton, MaterialIconKind.EmailOutline, Look.GreenFill, "settings/support").Named("SupportButton"),
                Way(out m_EnterReferralCodeButton, MaterialIconKind.AccountMultiplePlus, Look.GoldFill, "settings/code").Named("EnterReferralCodeButton"),
                // Hidden: the stores here bring purchases back without being asked.
                Way(out var restore, MaterialIconKind.CartCheck, new Fill(Look.Teal, Look.Blue), "settings/restore").Named("RestorePurchaseButton").Hidden())
                .Named("Ways"),
            secretField,
            Kit.Foot,
            Kit.Button(out var reset, ButtonStyle.Danger, icon: MaterialIconKind.Restart).Named("ResetProgressButton").Says("settings", "settings/reset"));
        close.OnClick.ReplaceAll(Close);
        reset.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<OpenResetProgressSignal>);
        m_EnterReferralCodeButton.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<OpenReferralCodeEnterPopupSignal>);
        restore.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<RestorePurchasesSignal>);
        // The developers' way in lies behind the title.
        Frame.Add(secret.Node.Free().Sized(700, 200).At(0, 1));
    }

    private static Node Switch(MaterialIconKind icon, Fill tile, string text, AnimatedSliderToggle toggle)
    {
        var row = Kit.Well(
            Kit.Tile(icon, tile, TileSide),
            Kit.Text(Look.Heading).Says("settings", text).Grow(),
            toggle.Node).High(RowHeight);
        row.Get<Panel>()!.Radius = Look.CardRadius;
        (row.Get<Line>()!.Padding, row.Get<Line>()!.Spacing) = (new Edges(32, 0, 40, 0), 42);
        return row;
    }

    /// <summary>A row that leads somewhere else.</summary>
    private static Node Way(out Button button, MaterialIconKind icon, Fill tile, string text, params Node[] atEnd) =>
        Kit.Entry(out button, RowHeight,
            Kit.Tile(icon, tile, TileSide),
            [Kit.Text(Look.Heading).Says("settings", text)],
            [.. atEnd, Kit.Icon(MaterialIconKind.ChevronRight, 64, Look.Dim)]).Filled(Look.PlainFill);
}
