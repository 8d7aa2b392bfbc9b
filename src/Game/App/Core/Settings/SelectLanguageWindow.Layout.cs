namespace App.Core.Settings;

public sealed partial class SelectLanguageWindow
{
    private readonly ToggleGroup m_LanguageTogglesParent;

    public SelectLanguageWindow()
    {
        var languages = Kit.Column(24).Named("Languages");
        m_LanguageTogglesParent = languages.Attach(new ToggleGroup());
        Kit.Window(Node.Named("SelectLanguageWindow"), Kit.Text(Look.Title).Says("settings", "settings/language"), out var close, languages);
        close.OnClick.ReplaceAll(Close);
    }
}
