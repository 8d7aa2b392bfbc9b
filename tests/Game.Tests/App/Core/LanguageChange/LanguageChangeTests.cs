using App.Core.LanguageChange;
using Driver;
using OrvexPlugins.Localization;
using Xunit;

namespace Game.Tests;

public sealed class LanguageChangeTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public void Dispose() => m_game.Dispose();

    private LanguageChangeController Languages => m_game.Get<LanguageChangeController>();

    [Fact]
    public void The_language_changes_in_the_running_game_and_lasts()
    {
        Assert.True(m_game.Until(() => m_game.Shows("Income")));
        Assert.Equal(["English", "Spanish", "Russian"], Languages.AvailableLanguages);
        foreach (var (language, word) in new[] { ("Russian", "Доход"), ("Spanish", "Ingresos"), ("English", "Income"), ("Russian", "Доход") })
        {
            _ = Languages.TryChangeLanguage(language);
            Assert.True(m_game.Until(() => m_game.Shows(word)), string.Join(" | ", m_game.Texts));
            Assert.Equal(language, Languages.SelectedLanguage);
        }
        Assert.DoesNotContain(m_game.Texts, text => text.Contains("not found!"));
        Assert.Empty(m_game.Errors);

        m_game.Restart();
        Assert.True(m_game.Until(() => m_game.Shows("Доход")));
    }

    [Fact]
    public void The_last_choice_counts_when_the_first_is_still_on_its_way()
    {
        m_game.Play();
        _ = Languages.TryChangeLanguage("Russian");
        m_game.Pass(0.5);
        _ = Languages.TryChangeLanguage("Spanish");
        Assert.True(m_game.Until(() => m_game.Shows("Ingresos")));
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void Shipped_fonts_lend_their_letters_in_every_scene()
    {
        using var content = new ChangedContent(("FallbackFontsConfig.json", """{"fallback_fonts":["spare","missing"]}"""));
        File.Copy(Path.Combine(AppContext.BaseDirectory, "Fonts/Roboto-Regular.ttf"), Path.Combine(content.Folder, "spare.ttf"));
        File.AppendAllText(Path.Combine(content.Folder, "content.list"), "spare.ttf\n");
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        Assert.Equal("Roboto", Assert.Single(Engine.Fonts.Fallbacks).FamilyName);
    }

    [Fact]
    public void A_new_player_starts_in_the_systems_language()
    {
        m_game.Host.Language = "es";
        Assert.True(m_game.Until(() => m_game.Shows("Ingresos")));
        Assert.Equal(LanguageId.Spanish, TranslationManager.CurrentLanguage);
    }
}
