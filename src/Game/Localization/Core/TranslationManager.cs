/*
 * Holds the loaded text tables by tag and answers lookups by key in the current language.
 * Initialize sets the parser and the offered languages, then picks the language to start with.
 * AddFile and AddFileAsync parse a text, and Join puts the grid into its tag's table, which
 * remembers the column of the current language; SetLanguage moves that column in each loaded
 * table. Lookups read that column, and some pass the text on to the language's handler. The state
 * sits in one Store that the current Runtime hands out, and listeners hear of changes through
 * Raise.
 */
using Newtonsoft.Json;

namespace OrvexPlugins.Localization;

public delegate void TranslationChangeEvent(string tag);
public delegate void LanguageChangeEvent(LanguageId language);

/// <summary>Every text that the game shows: one table per tag, looked up by key in the current language.</summary>
public static class TranslationManager
{
    private const string ConfigFileName = "config.json";
    private const string RuntimeTranslationInfoFileName = "runtimeTranslationInfo.json";

    private sealed class Store
    {
        /// <summary>
        /// Load order matters: a lookup without a tag takes the first table that has the key, so an
        /// unordered map could change which text wins.
        /// </summary>
        public readonly OrderedDictionary<string, Translate> Translates = new(StringComparer.Ordinal);
        public readonly Dictionary<LanguageId, ILanguageHandler> LangHandlers = [];
        public IReadOnlyList<string>? Tags;
        public List<LanguageId> AvailableLanguages = [];
        public LanguageId CurrentLanguage = LanguageId.English;
        public bool AlwaysUseDeviceLanguage = true;
        public bool Initialized;
        public IParser DefaultParser = new CSVParser();
        public TranslationChangeEvent? TranslationChanged;
        public LanguageChangeEvent? LanguageChanged;
        public TranslationChangeEvent? TryGetKeys;
        public Action? Init;
    }

    /// <summary>
    /// Asked of the current Runtime on each access. The code needs the same Store back each time,
    /// or loaded tables and listeners would be lost.
    /// </summary>
    private static Store S => Runtime.Current.State<Store>();

    public static event TranslationChangeEvent OnTranslationChanged { add => S.TranslationChanged += value; remove => S.TranslationChanged -= value; }
    /// <summary>The new language, once for each loaded table and after that table's own event.</summary>
    public static event LanguageChangeEvent OnLanguageChanged { add => S.LanguageChanged += value; remove => S.LanguageChanged -= value; }
    /// <summary>The tag of a table whose keys are wanted and that is not loaded.</summary>
    public static event TranslationChangeEvent OnTryGetKeys { add => S.TryGetKeys += value; remove => S.TryGetKeys -= value; }
    public static event Action OnInit { add => S.Init += value; remove => S.Init -= value; }

    /// <summary>
    /// Setting this changes the field alone. SetLanguage also moves the column of the loaded
    /// tables, tells the listeners and can save the choice.
    /// </summary>
    public static LanguageId CurrentLanguage { get => S.CurrentLanguage; set => S.CurrentLanguage = value; }
    public static List<LanguageId> AvailableLanguages { get => S.AvailableLanguages; set => S.AvailableLanguages = value; }
    public static List<LanguageId> availableLanguages => AvailableLanguages;
    public static LanguageId DeviceLanguage => CurrentLanguage;
    public static bool AlwaysUseDeviceLanguage { get => S.AlwaysUseDeviceLanguage; set => S.AlwaysUseDeviceLanguage = value; }
    public static bool Initialized => S.Initialized;
    public static bool IsRtlLanguage => S.CurrentLanguage is LanguageId.Arabic or LanguageId.Hebrew;
    public static IReadOnlyList<string> Tags => S.Tags ?? [.. S.Translates.Keys];

    public static string ConfigFilePath => Path.Combine(Runtime.Current.Host.ContentFolder, ConfigFileName);
    public static string ConfigFilePathAndroid => $"jar:file://{Runtime.Current.Host.ContentFolder}!/assets/{ConfigFileName}";

    private static string RuntimeInfoPath => Path.Combine(Runtime.Current.Host.DataFolder, RuntimeTranslationInfoFileName);

    // ---- set-up

    /// <summary>An unreadable configuration means English alone.</summary>
    public static SerializeConfig GetOrCreateTranslationConfig(string json)
    {
        try { return JsonConvert.DeserializeObject<SerializeConfig>(json) ?? SerializeConfig.Default(); }
        catch (JsonException e)
        {
            Log.Exception(typeof(TranslationManager), e);
            return SerializeConfig.Default();
        }
    }

    /// <summary>The languages in "config.json" inside the package; ours has none.</summary>
    public static async Task<SerializeConfig> GetTranslationConfigAndroid()
    {
        try { return GetOrCreateTranslationConfig(await File.ReadAllTextAsync(ConfigFilePath)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(typeof(TranslationManager), e);
            return SerializeConfig.Default();
        }
    }

    public static void Initialize(IParser defaultParser, SerializeConfig? config)
    {
        if (S.Initialized) return;
        // Set before the work below, so that a listener that calls Initialize again returns at
        // once.
        S.Initialized = true;
        S.DefaultParser = defaultParser;
        S.AvailableLanguages = [.. config?.AvailableLanguages ?? []];
        // Needs the list above, because GetDeviceLanguage and SetLanguage both check against it.
        // Tables loaded before this point get their column here.
        SetLanguage(GetRuntimeLanguageInfo().CurrentLanguage, autoSave: true);
        Raise(S.Init, call => ((Action)call)());
    }

    public static void Initilize(IParser defaultParser) => Initialize(defaultParser, null);

    public static void SetParser(IParser parser) => S.DefaultParser = parser;

    /// <summary>A second text of the same tag is merged into its table.</summary>
    public static void AddFile(string text, string tag, IParser? parser = null)
    {
        if (string.IsNullOrEmpty(text)) Log.Error(null, $"File with tag [{tag}] is empty!");
        else Join((parser ?? S.DefaultParser).Parse(text), tag);
        // Raised for an empty text too, after the error is logged, so the event does not prove
        // that the table exists.
        RaiseTranslationChanged(tag);
    }

    public static async Task AddFileAsync(string text, string tag, IParser? parser = null)
    {
        if (string.IsNullOrEmpty(text)) Log.Error(null, $"[Translation Manager]: File with tag [{tag}] is empty!");
        else
        {
            // Chosen before the task starts, so a SetParser call during the parse does not affect
            // this text. The shared tables are touched after the await, not in the task.
            parser ??= S.DefaultParser;
            Join(await Task.Run(() => parser.Parse(text)), tag);
        }
        RaiseTranslationChanged(tag);
    }

    public static void Clear()
    {
        S.Translates.Clear();
        S.Tags = null;
    }

    /// <summary>The tables that a tool for texts works on, loaded or not.</summary>
    public static void SetTags(IEnumerable<string> tags)
    {
        S.Tags = [.. tags];
        RaiseTranslationChanged("");
    }

    /// <summary>
    /// TryAdd keeps the first handler of a language; a later one for the same language is ignored.
    /// </summary>
    public static void AddLanguageHandler(ILanguageHandler handler) => S.LangHandlers.TryAdd(handler.TargetLanguage, handler);

    /// <summary>
    /// A new table finds its column from its own header. Merging leaves the column as it was, so a
    /// second text for the tag must keep its languages in the same order: if the current language
    /// is column 1 in the first text, column 1 of the second is read for it.
    /// </summary>
    private static void Join(string?[,] grid, string tag)
    {
        if (S.Translates.TryGetValue(tag, out var table)) table.Add(grid);
        else S.Translates.Add(tag, new Translate(grid, S.CurrentLanguage));
    }

    // ---- language

    public static void SetLanguage(LanguageId language, bool autoSave)
    {
        if (!S.AvailableLanguages.Contains(language))
        {
            Log.Error(null, $"[Translation Manager]: An error occurred while trying to change the language. '{language}' language not available!");
            return;
        }
        S.CurrentLanguage = language;
        // ToArray takes a snapshot, since a listener may add or clear tables during the loop.
        // Tables move one at a time: with tables A and B, A's listeners run while B still reads
        // the old column. With no table loaded, neither event is raised.
        foreach (var (tag, table) in S.Translates.ToArray())
        {
            table.UpdateLanguageIndex(language);
            RaiseTranslationChanged(tag);
            Raise(S.LanguageChanged, call => ((LanguageChangeEvent)call)(language));
        }
        if (autoSave) WriteLanguage(language);
    }

    public static LanguageId GetDeviceLanguage()
    {
        // A device code of "tr" gives Turkish; if only English and German are offered, the result
        // is English.
        var device = LanguageConvertor.FromDevice(Runtime.Current.Host.Language);
        return S.AvailableLanguages.Contains(device) ? device : LanguageId.English;
    }

    /// <summary>The language to start with.</summary>
    public static RuntimeLanguageInfo GetRuntimeLanguageInfo()
    {
        var device = GetDeviceLanguage();
        // While this flag holds, which is its default, the saved file is not read. It has to be
        // cleared before Initialize to matter at start-up.
        if (S.AlwaysUseDeviceLanguage) return new() { CurrentLanguage = device };
        try
        {
            if (File.Exists(RuntimeInfoPath) && JsonConvert.DeserializeObject<RuntimeLanguageInfo>(File.ReadAllText(RuntimeInfoPath)) is { } saved)
                return saved;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException) { Log.Exception(typeof(TranslationManager), e); }
        WriteLanguage(device);
        return new() { CurrentLanguage = device };
    }

    public static void WriteLanguage(LanguageId language)
    {
        try { SafeFile.WriteAllText(RuntimeInfoPath, JsonConvert.SerializeObject(new RuntimeLanguageInfo { CurrentLanguage = language })); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Exception(typeof(TranslationManager), e); }
    }

    // ---- texts

    /// <summary>The text as it stands in the table. There is no other language behind an empty cell.</summary>
    public static string TranslateRaw(string key, string tag) =>
        S.Translates.TryGetValue(tag, out var table) && table.TryGetValue(key, out var value) ? value : NotFound(key);

    /// <summary>The text with its gaps filled in, and each word in the form that its number wants.</summary>
    public static string Format(string key, string tag, params object?[] values) => Fill(TranslateRaw(key, tag), values);

    /// <summary>A text with its gaps filled in. One that asks for more than there is stays as it is: texts also come from servers.</summary>
    public static string Fill(string text, params object?[] values)
    {
        // A stray brace throws too, not only a gap without a value. "{0} of {1}" with one value
        // comes back with both gaps still visible.
        try { return string.Format(PluralFormat.Instance, text, values); }
        catch (FormatException e)
        {
            Log.Exception(typeof(TranslationManager), e, text);
            return text;
        }
    }

    public static bool Translate(string key, string tag, out string translation)
    {
        // Fails on an unknown tag, an unknown key or a table without the current language. An
        // empty cell counts as found.
        if (!S.Translates.TryGetValue(tag, out var table) || !table.TryGetValue(key, out translation))
        {
            translation = NotFound(key);
            return false;
        }
        translation = Process(translation);
        return true;
    }

    /// <summary>
    /// The index follows the order in which keys first came in, header included: after the rows
    /// "KEY,EN" and "play,Play", index 0 is the header row and index 1 is "play".
    /// </summary>
    public static string Translate(int keyIndex, string tag)
    {
        if (!S.Translates.TryGetValue(tag, out var table) || keyIndex < 0 || keyIndex >= table.Keys.Count)
            return $"Key index {keyIndex} not found!";
        table.TryGetValue(keyIndex, out var value);
        return Process(value);
    }

    /// <summary>The first table that has the key.</summary>
    public static string Translate(string key)
    {
        // The search ends at the first table with the key, even if that table lacks the current
        // language; the key itself is then the answer.
        foreach (var table in S.Translates.Values)
            if (table.ContainsKey(key))
                return table[key];
        return NotFound(key);
    }

    /// <summary>The first table that has the key, or "Default".</summary>
    public static string FindTag(string key)
    {
        foreach (var (tag, table) in S.Translates)
            if (table.ContainsKey(key))
                return tag;
        return "Default";
    }

    public static string[] GetAllKeys(string tag, string? filter = null)
    {
        if (string.IsNullOrEmpty(tag)) return [];
        // A listener can load the table here, but has to finish before it returns: the next line
        // looks once more and gives an empty array if the tag is still missing.
        if (!S.Translates.ContainsKey(tag)) Raise(S.TryGetKeys, call => ((TranslationChangeEvent)call)(tag));
        if (!S.Translates.TryGetValue(tag, out var table)) return [];
        // The header's key is in the list as well. The filter is a case-sensitive part of the key,
        // and null or empty lets each key through.
        return table.Keys.Where(key => string.IsNullOrEmpty(filter) || key.Contains(filter, StringComparison.Ordinal)).ToArray();
    }

    private static string Process(string text) => S.LangHandlers.TryGetValue(S.CurrentLanguage, out var handler) ? handler.Process(text) : text;
    private static string NotFound(string key) => $"Key {key} not found!";

    // ---- listeners

    private static void RaiseTranslationChanged(string tag) => Raise(S.TranslationChanged, call => ((TranslationChangeEvent)call)(tag));

    /// <summary>A listener that fails keeps the change from no other.</summary>
    private static void Raise(Delegate? listeners, Action<Delegate> call)
    {
        // The invocation list is a snapshot in the order of subscription, so a listener may
        // unsubscribe during the calls. With no listeners the loop is empty.
        foreach (var listener in listeners?.GetInvocationList() ?? [])
            try { call(listener); }
            catch (Exception e) { Log.Exception(listener.Target, e); }
    }
}
