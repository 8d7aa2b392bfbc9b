using System.IO.Compression;
using System.Text;
using App.Core.LanguageChange;
using App.Core.Windows;
using Common.Platform;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

/// <summary>A language whose letters must be downloaded first.</summary>
public sealed class FontPackTests : IDisposable
{
    private readonly GameDriver m_game = new();
    private readonly PackServer m_server = new();

    public FontPackTests() => StartPlaying();

    public void Dispose() => m_game.Dispose();

    private LanguageChangeController Languages => m_game.Get<LanguageChangeController>();

    private void StartPlaying()
    {
        WebAccess.Current.Embedded = m_server;
        Assert.True(m_game.Until(() => m_game.Game.Scenes.Current == "CoreScene" && m_game.Get<IWindowsManager>().IsReady()));
    }

    private void Speaks(string language, int letters)
    {
        m_game.Until(() => false, 6); // the scene is built again meanwhile
        Assert.Equal((language, letters), (Languages.SelectedLanguage, Fonts.Fallbacks.Count));
    }

    [Fact]
    public void Is_offered_downloaded_and_spoken()
    {
        _ = Languages.TryChangeLanguage("Spanish");
        m_game.Pass(1);
        m_game.Walk("Cancel");
        Assert.Equal("English", Languages.SelectedLanguage);

        _ = Languages.TryChangeLanguage("Spanish");
        m_game.Pass(1);
        m_game.Tap("Download");
        Assert.True(m_game.Until(() => m_game.Shows("100%")));
        m_game.Pass(1);
        Assert.Equal("English", Languages.SelectedLanguage);
        m_game.Tap("AcceptButton");
        Speaks("Spanish", letters: 1);

        _ = Languages.TryChangeLanguage("English");
        Speaks("English", letters: 0);

        _ = Languages.TryChangeLanguage("Spanish"); // the letters are here now
        Speaks("Spanish", letters: 1);
        m_game.Restart();
        StartPlaying();
        Speaks("Spanish", letters: 1);
    }

    [Fact]
    public void Cannot_be_had_and_changes_nothing()
    {
        m_server.HasPack = false;
        _ = Languages.TryChangeLanguage("Spanish");
        m_game.Pass(1);
        m_game.Tap("Download");
        Assert.True(m_game.Until(() => m_game.Shows("The connection was lost.")));
        Assert.Equal("English", Languages.SelectedLanguage);
    }

    /// <summary>The services of the process, with one font pack more.</summary>
    private sealed class PackServer : IWebTransport
    {
        private readonly EmbeddedServices m_services = new();

        public bool HasPack { get; set; } = true;

        public Task<WebAnswer> Send(WebRequest request, CancellationToken stop) => request.Url switch
        {
            var url when url.EndsWith("/segments") => Json("""{"ServerLanguagesConfig":{"languages":[{"language_name":"Spanish","font_name":"Letters"}]}}"""),
            var url when url.Contains("/api/manifest/") => Json("""{"bundle_version":"5","assets":[]}"""),
            var url when url.Contains("/api/bundles/") =>
                Json("""{"a":[{"name":"fonts_spanish","file":"/files/letters","AssetFileHash":"0123456789abcdef0123456789ABCDEF"}]}"""),
            var url when url.EndsWith("/files/letters") => Task.FromResult(HasPack ? new WebAnswer(200, Pack()) : new WebAnswer(404, [])),
            _ => m_services.Send(request, stop),
        };

        private static Task<WebAnswer> Json(string data) =>
            Task.FromResult(new WebAnswer(200, Encoding.UTF8.GetBytes($"{{\"status\":\"0\",\"error\":\"\",\"data\":{data}}}")));

        private static byte[] Pack()
        {
            using var file = new MemoryStream();
            using (var zip = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
                zip.CreateEntryFromFile(Path.Combine(AppContext.BaseDirectory, "Fonts", "Roboto-Regular.ttf"), "Letters.ttf");
            return file.ToArray();
        }
    }
}
