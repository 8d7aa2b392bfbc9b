using Common.AssetBundleService;
using Meta.AssetBundles.External;
using SkiaSharp;

namespace App.Core.LanguageChange;

/// <summary>Downloads the letters of a language that the shipped fonts lack. They are looked up before all other fallback fonts.</summary>
public sealed class FontLocalizationManager(AssetBundleController assetBundleController) : IDisposable
{
    private const string FontAssetPrefix = "fonts_";

    private readonly Dictionary<string, SKTypeface> m_FontAssets = [];

    public static string GetFontAssetName(string languageName) => FontAssetPrefix + languageName.ToLowerInvariant();

    public bool IsFontCachedAndHashMatches(string languageName) => assetBundleController.IsBundleCachedAndHashMatches(GetFontAssetName(languageName));

    /// <summary>Loads the letters; false when the pack cannot be had, or does not hold the font.</summary>
    public Task<bool> LoadFontAssetAsync(ServerLanguageDto language, Action<DownloadProgress>? onProgress = null)
    {
        var name = GetFontAssetName(language.LanguageName);
        var known = assetBundleController.GetBundle(name);
        if (known.IsExist) return Task.FromResult(ConfigureFontFromBundle(known.Object, language.FontName));
        var done = new TaskCompletionSource<bool>();
        assetBundleController.AddBundleToLoad(name, complete => done.TrySetResult(ConfigureFontFromBundle(complete.Bundle, language.FontName)), onProgress);
        return done.Task;
    }

    private bool ConfigureFontFromBundle(AssetBundle? bundle, string fontName)
    {
        if (bundle?.LoadAsset<SKTypeface>(fontName) is not { } font) return false;
        InsertFontAsFallback(bundle.Name, font);
        return true;
    }

    private void InsertFontAsFallback(string bundleName, SKTypeface font)
    {
        m_FontAssets.TryAdd(bundleName, font);
        if (!Fonts.Fallbacks.Contains(font)) Fonts.Fallbacks.Insert(0, font);
    }

    /// <summary>Drops what went with its pack.</summary>
    public void ClearFontAssetList()
    {
        foreach (var font in Fonts.Fallbacks.Where(font => font.Handle == 0).ToArray()) Fonts.Fallbacks.Remove(font);
    }

    public void Dispose()
    {
        foreach (var font in m_FontAssets.Values) Fonts.Fallbacks.Remove(font);
        m_FontAssets.Clear();
    }
}
