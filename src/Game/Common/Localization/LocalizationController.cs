namespace Common.Localization;

/// <summary>Hands the shipped text tables to the text store: every `Texts/NAME.csv` of a feature's content goes to the table NAME.</summary>
[Stage(typeof(StartSceneInitPhase), -1)]
public sealed class LocalizationController : Component, IControlEntity
{
    private const string ConfigKey = "LocalizationConfig";

    public OperationStatus Initing()
    {
        LoadTexts();
        return OperationStatus.Done;
    }

    public static void LoadTexts()
    {
        if (TranslationManager.Initialized) return;
        var config = AssetCatalog.Current.Load<TextAsset>(ConfigKey)?.Text ?? "";
        TranslationManager.Initialize(new CSVParser(), TranslationManager.GetOrCreateTranslationConfig(config));
        // By name, so that the table that a bare key is found in does not depend on the folders.
        foreach (var path in ShippedFiles.Current.In("Texts").OrderBy(Path.GetFileName, StringComparer.Ordinal).ThenBy(path => path, StringComparer.Ordinal))
            try { TranslationManager.AddFile(File.ReadAllText(path), Path.GetFileNameWithoutExtension(path)); }
            catch (Exception e) { Log.Exception(null, e, path); }
    }
}
