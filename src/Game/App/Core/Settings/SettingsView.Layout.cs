using Material.Icons;

namespace App.Core.Settings;

public sealed partial class SettingsView
{
    private readonly AnimatedSliderToggle m_SoundToggle = new(), m_MusicToggle = new(), m_HapticToggle = new();
    private readonly Node m_HapticSwitch;
    private readonly Button m_CloseButton, m_LanguageButton, m_SupportButton, m_EnterReferralCodeButton, m_ResetProgressButton;

    public SettingsView() => Kit.Window(Node.Named("SettingsWindow"), Kit.Text(Look.Title).Says("settings", "settings/title"), out m_CloseButton,
        Switch(MaterialIconKind.VolumeHigh, "settings/sound", m_SoundToggle),
        Switch(MaterialIconKind.Music, "settings/music", m_MusicToggle),
        Switch(MaterialIconKind.Vibrate, "settings/haptic", m_HapticToggle).As(out m_HapticSwitch),
        Kit.Space(8),
        Kit.Button(out m_LanguageButton, ButtonStyle.Brand, icon: MaterialIconKind.Translate).Named("LanguageButton").Says("settings", "settings/language"),
        Kit.Button(out m_SupportButton, ButtonStyle.Plain, icon: MaterialIconKind.EmailOutline).Named("SupportButton").Says("settings", "settings/support"),
        Kit.Button(out m_EnterReferralCodeButton, ButtonStyle.Plain, icon: MaterialIconKind.AccountPlus).Named("EnterReferralCodeButton").Says("settings", "settings/code"),
        Kit.Button(out m_ResetProgressButton, ButtonStyle.Danger).Named("ResetProgressButton").Says("settings", "settings/reset"));

    private static Node Switch(MaterialIconKind icon, string text, AnimatedSliderToggle toggle) => Kit.Well(
        Kit.Icon(icon, 72, Look.Dim),
        Kit.Text(Look.Label.In(Look.Text)).Says("settings", text).Grow(),
        toggle.Node).High(150);
}
