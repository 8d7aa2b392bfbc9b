using Engine;
using OrvexPlugins.Localization;

namespace Samples;

/// <summary>A table of texts, and a text that follows the language.</summary>
public sealed class TextsSample() : Sample("A table has a column for each language. Who shows a text is told when the language changes.")
{
    private const string Table = """
        KEY,EN,ES,RU
        greeting,Good morning!,¡Buenos días!,Доброе утро!
        """;

    protected override void OnCreated()
    {
        TranslationManager.Initialize(new CSVParser(),
            TranslationManager.GetOrCreateTranslationConfig("""{ "availableLanguages": ["English", "Spanish", "Russian"] }"""));
        // Tables come as .csv, .json or .xml. A translator's own one fills the gaps of ours.
        var ours = Table.Replace("¡Buenos días!", "");
        TranslationManager.AddFile(new CSVMerge(new(ours), new(Table)).Merge(), "sample", Extentions.CreateParserForPath("greetings.csv"));
        var greeting = new LocalizedString("sample", "greeting");
        greeting.OnTextUpdated += Say;
        Stage.Add(Kit.Text(out var sign, Look.Title, align: TextAlign.Center).Fills());
        greeting.OnTextUpdated += Extentions.GetSetTextMethod(sign);
        Say(TranslationManager.TranslateRaw("greeting", "sample"));
        Say(greeting.ToUpper());

        // Nobody has read the table of this one yet.
        var late = new LocalizedString("market", "bread");
        late.OnTextUpdated += text => Say($"the market is open: {text}");
        Say($"in the market there is {(late.Raw() == "" || !late.IsValid ? "nothing yet" : late.Raw())}");
        CallLater(() => TranslationManager.AddFile("KEY,EN,ES,RU\nbread,Bread,Pan,Хлеб", late.Tag), 4);

        foreach (var (language, second) in new[] { (LanguageId.Spanish, 1), (LanguageId.Russian, 2), (LanguageId.English, 3) })
            CallLater(() => TranslationManager.SetLanguage(language, autoSave: false), second);
    }
}
