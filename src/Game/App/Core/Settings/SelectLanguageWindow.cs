namespace App.Core.Settings;

/// <summary>The languages, with the one that is spoken.</summary>
public sealed partial class SelectLanguageWindow : WindowView
{
    private readonly List<LanguageToggle> m_Toggles = [];

    public void Init(IReadOnlyList<string> languageKeys, Action<string> languageSelectedCallback)
    {
        foreach (var key in languageKeys)
        {
            var toggle = m_LanguageTogglesParent.Node.Add(new LanguageToggle(key, m_LanguageTogglesParent));
            toggle.OnSelected = languageSelectedCallback;
            m_Toggles.Add(toggle);
        }
    }

    /// <summary>Marks the language without choosing it.</summary>
    public void UpdateInterface(string activeLanguage)
    {
        foreach (var toggle in m_Toggles)
            if (toggle.LanguageKey == activeLanguage) toggle.Mark();
    }
}
