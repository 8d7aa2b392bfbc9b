using System.Globalization;
using System.Numerics;
using Engine;
using Engine.Tests;
using OrvexPlugins.Localization;
using Xunit;

namespace Game.Tests;

public sealed class TranslationManagerTests : IDisposable
{
    private readonly TestRun m_run = new();

    public void Dispose() => m_run.Dispose();

    private static void Start(params LanguageId[] offered) =>
        TranslationManager.Initialize(new CSVParser(), new SerializeConfig { AvailableLanguages = [.. offered] });

    [Fact]
    public void Starts_in_the_devices_language_when_it_is_offered()
    {
        m_run.Host.Language = "ru";
        Start(LanguageId.English, LanguageId.Russian);
        Start(LanguageId.English); // a second call changes nothing
        Assert.Equal(LanguageId.Russian, TranslationManager.CurrentLanguage);
        Assert.Equal("{\"CurrentLanguage\":30}", File.ReadAllText(Path.Combine(m_run.Host.DataFolder, "runtimeTranslationInfo.json")));
    }

    [Fact]
    public void Starts_in_English_otherwise()
    {
        m_run.Host.Language = "ja";
        Start(LanguageId.English, LanguageId.Russian);
        Assert.Equal(LanguageId.English, TranslationManager.CurrentLanguage);
    }

    [Fact]
    public void Capitals_are_those_of_the_text_not_of_the_computer()
    {
        Start(LanguageId.English);
        TranslationManager.AddFile("KEY,EN\ntitle,Mining", "general");
        var own = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("tr-TR");
            Assert.Equal("MINING", new LocalizedString("general", "title").ToUpper());
        }
        finally { CultureInfo.CurrentCulture = own; }
    }

    [Fact]
    public void Finds_texts_in_the_current_language_alone()
    {
        Start(LanguageId.English, LanguageId.Spanish);
        TranslationManager.AddFile("KEY,en,ES\nhello,Hello,Hola\nempty,Full,", "general");
        TranslationManager.AddFile("KEY,EN,ES\nhello,Hi,Buenas\nbye,Bye,Adiós", "other");
        TranslationManager.SetLanguage(LanguageId.Spanish, autoSave: false);

        Assert.Equal("Hola", TranslationManager.TranslateRaw("hello", "general"));
        Assert.Equal("", TranslationManager.TranslateRaw("empty", "general"));
        Assert.Equal("Key bye not found!", TranslationManager.TranslateRaw("bye", "general"));
        Assert.Equal("Key bye not found!", TranslationManager.TranslateRaw("bye", "nowhere"));
        Assert.Equal("Hola", LocalizeStub.Localize("hello"));
        Assert.Equal("Adiós", LocalizeStub.Localize("bye"));
        Assert.Equal("", LocalizeStub.Localize(""));
    }

    [Theory]
    [InlineData(LanguageId.English, "1 day, 2 days, 11 days, 21 days, 0 days")]
    [InlineData(LanguageId.Spanish, "1 día, 2 días, 11 días, 21 días, 0 días")]
    [InlineData(LanguageId.Russian, "1 день, 2 дня, 11 дней, 21 день, 0 дней")]
    public void A_word_follows_its_number(LanguageId language, string expected)
    {
        Start(LanguageId.English, LanguageId.Spanish, LanguageId.Russian);
        TranslationManager.AddFile("KEY,EN,ES,RU\ndays,{0} {0:day|days},{0} {0:día|días},{0} {0:день|дня|дней}", "general");
        TranslationManager.SetLanguage(language, autoSave: false);
        object[] counts = [1, 2L, 11f, new BigInteger(21), (byte)0];
        Assert.Equal(expected, string.Join(", ", counts.Select(count => TranslationManager.Format("days", "general", count))));
    }

    [Fact]
    public void A_gap_too_many_shows_the_text_as_it_is()
    {
        Start(LanguageId.English);
        Assert.Equal("Earn {7}", TranslationManager.Fill("Earn {7}", 5));
        Assert.Equal("Earn {0", TranslationManager.Fill("Earn {0", 5));
    }

    [Fact]
    public void Merges_tables_of_one_tag()
    {
        Start(LanguageId.English);
        TranslationManager.AddFile("KEY,EN\na,old\nb,two", "general");
        TranslationManager.AddFile("KEY,EN\na,new\nc,three\n", "general");
        Assert.Equal(["KEY", "a", "b", "c"], TranslationManager.GetAllKeys("general"));
        Assert.Equal("new", TranslationManager.TranslateRaw("a", "general"));
    }

    [Fact]
    public void Tells_of_a_new_language_table_by_table()
    {
        Start(LanguageId.English, LanguageId.Spanish);
        TranslationManager.AddFile("KEY,EN,ES\na,one,uno", "first");
        TranslationManager.AddFile("KEY,EN,ES\na,one,uno", "second");
        var heard = new List<string>();
        TranslationManager.OnTranslationChanged += _ => throw new InvalidOperationException("a listener that fails");
        TranslationManager.OnTranslationChanged += heard.Add;
        TranslationManager.OnLanguageChanged += language => heard.Add($"{language}");

        TranslationManager.SetLanguage(LanguageId.Spanish, autoSave: false);
        Assert.Equal(["first", "Spanish", "second", "Spanish"], heard);

        TranslationManager.SetLanguage(LanguageId.German, autoSave: false);
        Assert.Equal(LanguageId.Spanish, TranslationManager.CurrentLanguage);
        Assert.Contains("'German' language not available!", m_run.Errors[^1]);
    }

    [Fact]
    public void Translator_follows_the_language_while_it_is_shown()
    {
        Start(LanguageId.English, LanguageId.Spanish);
        TranslationManager.AddFile("KEY,EN,ES\na,one,uno", "general");
        var text = new Text();
        text.Node.Attach(new Translator("general", "a"));
        m_run.Game.Scenes.AddRoot(text.Node);
        Assert.Equal("one", text.Content);

        TranslationManager.SetLanguage(LanguageId.Spanish, autoSave: false);
        Assert.Equal("uno", text.Content);

        text.Node.SetActive(false);
        TranslationManager.SetLanguage(LanguageId.English, autoSave: false);
        Assert.Equal("uno", text.Content);
        text.Node.SetActive(true);
        Assert.Equal("one", text.Content);
    }
}
