/*
 * Starts the whole game through a GameDriver under different server conditions and checks what is
 * left to the player: the live settings and the item bundles. Each test first decides who answers,
 * either by replacing WebAccess.Current.Network or by writing a settings file through Use, and
 * then lets ReachesTheCoreScene run frames until the start has finished. That order matters,
 * because the requests of interest are made during the start. LiveOps and LoadedItemBundles then
 * read the result from the running game.
 */
using App.Core.SceneManagers.CoreScene;
using Common.AssetBundleService;
using Common.Internet;
using Common.Platform;
using Common.ZemtarLiveOps;
using Driver;
using Meta.AssetBundles.External;
using Newtonsoft.Json.Linq;
using ResourceManager;
using Xunit;

namespace Game.Tests;

/// <summary>The whole start of the game against its servers: none at all, real ones, and bad ones.</summary>
public sealed class ServersTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_new_player_without_a_network_has_everything()
    {
        // A request that gets this far throws with its address in the message, instead of
        // receiving an answer that could hide it.
        WebAccess.Current.Network = new ScriptedServer { Answer = request => throw new InvalidOperationException($"{request.Url} left the process") };
        WebAccess.Current.HasNetwork = () => false;
        Assert.True(ReachesTheCoreScene(5));
        // HasNetwork was just made to return false, yet the game has to count as having internet.
        Assert.True(NoInternetController.HasInternet);
        Assert.True((bool?)LiveOps("Raid Config")?["enabled"]);
        Assert.Equal(12, LoadedItemBundles());
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void Servers_named_in_the_settings_are_asked_instead()
    {
        var asked = new List<string>();
        using var server = new LoopbackServer(line =>
        {
            // The line is the first one of the request, such as "GET /geoip HTTP/1.1", so the
            // second word is the path.
            var path = line.Split(' ')[1];
            // The server's callback and the polling at the end of the test share this list, so
            // both take the lock.
            lock (asked) asked.Add(path);
            return LoopbackServer.Ok(path switch
            {
                "/api/time" => """{"status":"0","data":1772442000}""",
                "/geoip" => """{"status":"0","data":{"countryCode":"NO"}}""",
                "/api/calendar" => """{"status":"0","data":[]}""",
                _ when path.EndsWith("/segments") => """{"status":"0","data":{"Raid Config":{"enabled":false}}}""",
                _ => """{"status":"1","error":"no bundles"}""",
            });
        });
        Use(server);
        Assert.True(ReachesTheCoreScene(60));
        // Without a server the same key is enabled, so false can have come from the segments
        // answer above.
        Assert.False((bool?)LiveOps("Raid Config")?["enabled"]);
        Assert.Equal(12, LoadedItemBundles());
        // The start may finish before this request has arrived, so frames go on for up to ten
        // seconds.
        Assert.True(m_game.Until(() => { lock (asked) return asked.Contains("/geoip"); }, 10));
    }

    /// <summary>
    /// In turn: an error without a body, a body that is not JSON, a body cut off long before its
    /// promised 900 bytes, and no answer at all.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 500 Oh\r\nConnection: close\r\nContent-Length: 0\r\n\r\n")]
    [InlineData("HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: 6\r\n\r\n<html>")]
    [InlineData("HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: 900\r\n\r\n{\"status\":\"0\",\"da")]
    [InlineData("")]
    public void A_server_that_answers_badly_takes_nothing_away(string answer)
    {
        // The time is still answered well, so that the test is about the other services.
        using var server = new LoopbackServer(line => line.Contains("/api/time") ? LoopbackServer.Ok("""{"status":"0","data":1772442000}""") : answer);
        Use(server);
        Assert.True(ReachesTheCoreScene(60));
        // Null holds for the first start against the bad server; after the start in between, which
        // does not name it, the same server must no longer hide the key.
        Assert.Null(LiveOps("Raid Config"));
        Assert.Equal(12, LoadedItemBundles());

        // What an earlier run has learnt stays, too.
        m_game.Restart();
        Assert.True(ReachesTheCoreScene(5));
        m_game.Restart();
        Use(server);
        Assert.True(ReachesTheCoreScene(60));
        Assert.True((bool?)LiveOps("Raid Config")?["enabled"]);
        Assert.Equal(12, LoadedItemBundles());
    }

    [Theory]
    [InlineData("\"\"")]
    [InlineData("null")]
    public void A_service_without_an_address_is_not_looked_for_elsewhere(string none)
    {
        var heard = new List<string>();
        WebAccess.Current.Network = new ScriptedServer { Answer = request => { heard.Add(request.Url); return null; } };
        // NONE becomes an empty JSON string or a bare null; the referral address stays filled in,
        // and nobody may fall back to it.
        Use("""{"addresses":{"liveOps":NONE,"geoIp":NONE,"bundles":NONE,"game":NONE,"referral":"https://elsewhere.test"},"keys":null}""".Replace("NONE", none));
        Assert.True(ReachesTheCoreScene(5));
        Assert.Equal(12, LoadedItemBundles());
        Assert.Empty(heard);
    }

    /// <summary>
    /// None of the JSON names contains a capital X, so the replacement touches the five addresses
    /// and nothing else.
    /// </summary>
    private void Use(LoopbackServer server) =>
        Use("""{"addresses":{"liveOps":"X","geoIp":"X","bundles":"X","game":"X","referral":"X"}}""".Replace("X", server.Address));

    private void Use(string settings)
    {
        var file = Path.Combine(m_game.Folder, "settings.json");
        File.WriteAllText(file, settings);
        ServiceSettings.Use(file);
    }

    /// <summary>Real answers take real time, so the frames do too.</summary>
    private bool ReachesTheCoreScene(double seconds) =>
        m_game.Until(() =>
        {
            // Callers that pass 5 run their frames without sleeping; those that pass 60 give a
            // real socket time to answer.
            if (seconds > 5) Thread.Sleep(1);
            return m_game.Game.Scenes.FindAll<CoreSceneManager>().Any(scene => scene.StartUp is { IsFinished: true });
        }, seconds);

    private JObject? LiveOps(string key) => m_game.Get<ZemtarLiveOpsContainer>().Get<JObject>(key).Object;

    /// <summary>
    /// Counts a bundle when its callback finds the atlas called "atlas_" plus the file name; a
    /// missing bundle or atlas adds 0. The wait ends at 12 or after two seconds, and its result is
    /// not needed because a shortfall shows in the returned count.
    /// </summary>
    private int LoadedItemBundles()
    {
        var bundles = m_game.Get<AssetBundleController>();
        var count = 0;
        foreach (var path in Directory.GetFiles(StreamingAssetsService.GetStreamingPath(""), "items_*"))
        {
            var name = Path.GetFileName(path);
            bundles.AddBundleToLoad(name, done => count += done.Bundle?.LoadAsset<SpriteAtlas>($"atlas_{name}") == null ? 0 : 1);
        }
        m_game.Until(() => count == 12, 2);
        return count;
    }
}
