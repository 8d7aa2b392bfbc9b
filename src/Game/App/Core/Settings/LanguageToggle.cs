using Material.Icons;

namespace App.Core.Settings;

/// <summary>One language, in its own letters.</summary>
public sealed class LanguageToggle : Component
{
    private readonly Toggle m_Toggle;

    public LanguageToggle(string languageKey, ToggleGroup group)
    {
        LanguageKey = languageKey;
        var row = Kit.Frame(Look.CardFill, 48, 14, catchesTaps: true).Named(languageKey).High(160);
        row.Attach(this);
        var chosen = row.Add(Kit.Frame(Look.VioletFill, 48).Fills().Free());
        row.Attach(new Line(Axis.Horizontal) { Padding = new Edges(50, 0), Spacing = 24, AlignAcross = Align.Center });
        row.Add(Kit.Text(Look.Heading, TranslationManager.TranslateRaw(languageKey, "localization_languages")).Grow());
        row.Add(Kit.Icon(MaterialIconKind.Check, 72, Look.Text).As(out var mark));
        m_Toggle = row.Attach(new Toggle { Group = group, WhenOn = chosen });
        m_Toggle.OnChanged.Add(isOn => { if (isOn) OnSelected?.Invoke(LanguageKey); });
        mark.SetParent(chosen);
        mark.At(1, 0.5f, right: -50);
    }

    public string LanguageKey { get; }
    public Action<string>? OnSelected { get; set; }

    public void Mark() => m_Toggle.SetSilently(true);
}
