using Newtonsoft.Json;
using SkiaSharp;

namespace App.Core.LanguageChange;

/// <summary>The shipped fonts that are asked, in this order, for letters that the game's own typeface lacks.</summary>
public sealed class FallbackFontsConfig
{
    [JsonProperty("fallback_fonts")] public List<string> FallbackFonts { get; private set; } = [];
}

/// <summary>Hands the shipped fallback fonts to all texts, for the whole run.</summary>
[Stage(typeof(StartResourcesLoadPhase), 10), IgnoreOtherStages, ComponentBean(Context = typeof(GlobalContext))]
public sealed class FallbackFontsInitializer : Component, IControlEntity
{
    private const string ConfigKey = "FallbackFontsConfig";

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        if (!m_ConfigLoader.LoadConfig<FallbackFontsConfig>(ConfigKey, out var config)) return OperationStatus.Done;
        foreach (var name in config.FallbackFonts)
            if (m_AssetLoader.LoadSync<SKTypeface>(name) is { IsExist: true } font) Fonts.Fallbacks.Add(font.Object);
            else Log.Error(this, $"there is no font {name}");
        Log.Info(this, $"fallback fonts: {Fonts.Fallbacks.Count}");
        return OperationStatus.Done;
    }
}
