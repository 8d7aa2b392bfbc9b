using System.Collections.Concurrent;
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine;

/// <summary>Finds the typeface for a text, and for the characters that it does not have.</summary>
public sealed class Fonts : FontMapper, ICharacterMatcher
{
    private static readonly int[] s_weights = [400, 500, 600, 700, 800, 900];
    private static readonly string[] s_names = ["Regular", "Medium", "SemiBold", "Bold", "ExtraBold", "Black"];
    private static readonly Fonts s_instance = new();

    private readonly ConcurrentDictionary<int, SKTypeface> m_own = new();
    private readonly ConcurrentDictionary<(int Character, int Weight), SKTypeface?> m_system = new();

    static Fonts() => FontFallback.CharacterMatcher = s_instance;

    private Fonts() { }

    internal static FontMapper Mapper => s_instance;

    /// <summary>Asked in this order for what the game's own typeface does not have, before the system's fonts. Ends with the game.</summary>
    public static IList<SKTypeface> Fallbacks => Runtime.Current.State<FallbackList>();

    public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) => m_own.GetOrAdd(Nearest(style.FontWeight), Load);

    public SKTypeface? MatchCharacter(string familyName, int weight, int width, SKFontStyleSlant slant, string[] bcp47, int character)
    {
        if (Runtime.CurrentOrNone is { } game)
            foreach (var font in game.State<FallbackList>())
                if (Has(font, character)) return font;
        return m_system.GetOrAdd((character, weight), key => SKFontManager.Default.MatchCharacter(familyName, key.Weight, width, slant, bcp47, key.Character));
    }

    private static bool Has(SKTypeface font, int character)
    {
        if (font.Handle == 0) return false;
        using var letters = new SKFont(font);
        return letters.ContainsGlyph(character);
    }

    private static int Nearest(int weight)
    {
        var best = 0;
        for (var i = 1; i < s_weights.Length; i++)
            if (Math.Abs(s_weights[i] - weight) < Math.Abs(s_weights[best] - weight)) best = i;
        return best;
    }

    private static SKTypeface Load(int place) =>
        SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "Fonts", $"Roboto-{s_names[place]}.ttf")) ?? SKTypeface.Default;

    /// <summary>Shaped texts know nothing of a change: everything is drawn anew after it.</summary>
    private sealed class FallbackList : System.Collections.ObjectModel.Collection<SKTypeface>
    {
        private readonly Runtime m_runtime = Runtime.Current;

        protected override void InsertItem(int index, SKTypeface item) { base.InsertItem(index, item); m_runtime.Renderer.FontsChanged(); }
        protected override void RemoveItem(int index) { base.RemoveItem(index); m_runtime.Renderer.FontsChanged(); }
        protected override void SetItem(int index, SKTypeface item) { base.SetItem(index, item); m_runtime.Renderer.FontsChanged(); }
        protected override void ClearItems() { base.ClearItems(); m_runtime.Renderer.FontsChanged(); }
    }
}
