using App.Core.Items;
using Common.Platform;
using Driver;
using Xunit;

namespace Game.Tests;

/// <summary>The pictures of things come from a server that does not always answer.</summary>
public sealed class ItemPicturesFromAfarTests : IWebTransport, IDisposable
{
    private readonly ChangedContent m_content;
    private readonly Dictionary<string, byte[]> m_bundles = [];
    private readonly EmbeddedServices m_others = new();
    private readonly GameDriver m_game;
    private Func<string, bool> m_answers = _ => true;

    public ItemPicturesFromAfarTests()
    {
        var manifest = Path.Combine(AppContext.BaseDirectory, "Content", "Bundles", "VersionManifest.json");
        m_content = new ChangedContent(("VersionManifest.json", File.ReadAllText(manifest).Replace("streaming", "download")));
        foreach (var file in Directory.GetFiles(Path.Combine(m_content.Folder, "Bundles"), "items_*"))
        {
            m_bundles[Path.GetFileName(file)] = File.ReadAllBytes(file);
            File.Delete(file);
        }
        m_game = new GameDriver(content: m_content.Folder);
        WebAccess.Current.Embedded = this;
    }

    public void Dispose()
    {
        m_game.Dispose();
        m_content.Dispose();
    }

    async Task<WebAnswer> IWebTransport.Send(WebRequest request, CancellationToken stop) =>
        !m_bundles.TryGetValue(Path.GetFileName(request.Url), out var bundle) ? await m_others.Send(request, stop)
        : m_answers(Path.GetFileName(request.Url)) ? new WebAnswer(200, bundle) : throw new HttpRequestException("nobody there");

    private bool HasCars => m_game.Get<TransportController>().IsGroupLoaded("cars");

    [Fact]
    public void One_group_that_is_missing_holds_up_no_other()
    {
        m_answers = name => name != "items_transport_cars";
        m_game.Play();
        m_game.Tap("ItemsToggle");
        Assert.True(m_game.Until(() => m_game.Get<NftController>().IsGroupLoaded("robot"), 10));
        Assert.True(m_game.Shows("Next try in"));
        m_game.Walk("cars");
        Assert.False(m_game.Shows("For sale"));

        m_answers = _ => true;
        // A clock that is set back makes nobody wait a day.
        m_game.Host.UtcNow -= TimeSpan.FromDays(1);
        Assert.True(m_game.Until(() => HasCars, 40));
        m_game.Walk("cars");
        Assert.True(m_game.Shows("For sale"));
    }

    [Fact]
    public void Without_a_network_the_door_says_why_it_stays_closed()
    {
        m_answers = _ => false;
        m_game.Play();
        m_game.Walk("ItemsToggle", "My cars");
        Assert.Null(m_game.Find("ShopNoInternetWindow"));
        (WebAccess.Current.Addresses, WebAccess.Current.HasNetwork) = (new ServiceAddresses { Game = "https://elsewhere.test" }, () => false);
        m_game.Walk("My cars");
        Assert.NotNull(m_game.Find("ShopNoInternetWindow"));
    }

    [Fact]
    public void Who_comes_back_after_a_long_silence_does_not_wait()
    {
        m_answers = _ => false;
        m_game.Play();
        m_game.Pass(200);
        m_answers = _ => true;
        m_game.Away(3600);
        Assert.True(m_game.Until(() => HasCars, 5));
    }

    [Fact]
    public void An_offer_is_shown_as_soon_as_its_things_can_be_seen()
    {
        m_answers = name => name != "items_transport_ships";
        m_game.Play();
        m_game.Bring("simplicity_offer");
        m_game.Pass(2);
        m_game.Walk("ShopButton");
        Assert.False(m_game.Shows("Simplicity"));
        m_answers = _ => true;
        Assert.True(m_game.Until(() => m_game.Shows("Simplicity"), 40));
    }
}
