using System.Collections;
using System.IO.Compression;
using System.Text;
using Common.AssetBundleService;
using Common.Platform;
using Common.Plugins;
using Engine;
using Engine.Tests;
using ResourceManager;
using Xunit;

namespace Game.Tests;

public sealed class AssetBundleTests : IDisposable
{
    private const string Hash = "0123456789abcdef0123456789ABCDEF";

    private readonly TestRun m_run = new();
    private readonly Runner m_runner = new();
    private readonly List<string> m_arrived = [];

    public AssetBundleTests() => m_run.Game.Scenes.AddRoot(m_runner.Node);

    public void Dispose() => m_run.Dispose();

    [Fact]
    public void The_twelve_groups_of_items_ship_with_their_pictures()
    {
        var service = Service();
        foreach (var name in "transport_bikes transport_cars transport_ships transport_planes collections_apartments collections_animals collections_weapons collections_antiques collections_watches collections_cultural_sites nft_raccoon nft_robot".Split(
            ' '))
        {
            SpriteAtlas? atlas = null;
            service.AddBundleToDownload($"items_{name}", done => atlas = done.Bundle?.LoadAsset<SpriteAtlas>($"atlas_items_{name}"), null);
            m_run.Frames(10);
            Assert.True(atlas?.Count >= 10, name);
        }
        Assert.Empty(m_run.Errors);
    }

    [Fact]
    public void A_download_is_shared_kept_and_found_again_without_a_server()
    {
        var server = Serve(archive => archive);
        var service = Service();
        Ask(service, "fonts");
        Ask(service, "fonts");
        Ask(service, "missing");
        m_run.Frames(30);
        Assert.Equal(["missing False", "fonts True", "fonts True"], m_arrived);
        Assert.Equal(3, server.Heard.Count);

        Ask(service, "fonts");
        Assert.Equal(4, m_arrived.Count);

        server.Answer = _ => null;
        var next = Service();
        Ask(next, "fonts");
        m_run.Frames(30);
        Assert.Equal("fonts True", m_arrived[^1]);
        Assert.True(next.IsBundleCachedAndHashMatches("fonts"));
        next.UnloadBundle("fonts");
        Assert.False(next.IsBundleCachedAndHashMatches("fonts"));
    }

    [Fact]
    public void What_a_version_marks_as_streaming_comes_as_it_ships_and_all_else_from_the_server()
    {
        var server = Serve(archive => archive);
        AssetBundle? robot = null;
        Service().AddBundleToDownload("items_nft_robot", done => robot = done.Bundle, null);
        Assert.Null(robot);
        m_run.Frames(60);
        Assert.Equal("hello", robot?.LoadAsset<TextAsset>("greeting")?.Text);

        var answer = server.Answer;
        server.Answer = request => request.Url.Contains("/api/manifest/")
            ? (200, """{"status":"0","data":{"bundle_version":"5","assets":[{"bundle-name":"items_nft_robot","download-type":"streaming"}]}}""")
            : answer(request);
        var heard = server.Heard.Count;
        Service().AddBundleToDownload("items_nft_robot", done => robot = done.Bundle, null);
        m_run.Frames(60);
        Assert.NotNull(robot?.LoadAsset<SpriteAtlas>("atlas_items_nft_robot"));
        Assert.DoesNotContain(server.Heard.Skip(heard), request => request.Url.EndsWith("/files/robot"));
    }

    [Fact]
    public void Rules_unload_what_is_loaded_and_each_of_them_is_asked()
    {
        var service = Service();
        Ask(service, "items_nft_robot");
        m_run.Frames(60);
        var unloader = new AssetBundleUnloaderService(service);
        var (yes, no, left) = (new Rule(true), new Rule(false), new Rule(true));
        foreach (var rule in new[] { yes, no, left }) unloader.AddUnloadStrategy("items_nft_robot", rule);
        unloader.AddUnloadStrategy("items_nft_raccoon", yes);
        unloader.RemoveUnloadStrategy("items_nft_robot", left);
        Assert.Equal(["items_nft_robot"], unloader.UnloadBundlesByUsingStrategies());
        Assert.False(service.Contains("items_nft_robot"));
        Assert.Empty(unloader.UnloadBundlesByUsingStrategies());
        Assert.Equal((1, 1, 0), (yes.Asked, no.Asked, left.Asked));
        Assert.Empty(m_run.Errors);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(50)]
    public void A_cut_download_is_no_bundle_but_a_shipped_one_takes_its_place(int percent)
    {
        var server = Serve(archive => archive[..(archive.Length * percent / 100)]);
        var service = Service();
        Ask(service, "fonts");
        Ask(service, "items_nft_robot");
        m_run.Frames(60);
        Assert.Equal(["fonts False", "items_nft_robot True"], m_arrived);
        Assert.Equal(2, server.Heard.Count(request => request.Url.EndsWith("/files/fonts")));
        Assert.False(service.IsBundleCachedAndHashMatches("fonts"));
    }

    [Fact]
    public void A_damaged_byte_is_noticed()
    {
        Serve(archive =>
        {
            archive[archive.AsSpan().IndexOf("hello"u8)]++;
            return archive;
        });
        var service = Service();
        Ask(service, "fonts");
        m_run.Frames(60);
        Assert.Equal(["fonts False"], m_arrived);
    }

    [Fact]
    public void No_flipped_bit_is_worse_than_a_damaged_file()
    {
        var archive = Archive();
        for (var bit = 0; bit < archive.Length * 8; bit++)
        {
            archive[bit / 8] ^= (byte)(1 << bit % 8);
            try { _ = new AssetBundle("fonts", archive); }
            catch (InvalidDataException) { }
            archive[bit / 8] ^= (byte)(1 << bit % 8);
        }
    }

    [Theory]
    [InlineData("""{"bundle_version":"5","assets":[]}""", """{"a":null,"b":[null,{"name":null},{"name":"items_nft_robot","file":null}]}""", true)]
    [InlineData("""{"bundle_version":null,"assets":null}""", "[1]", true)]
    [InlineData("""{"assets":[null]}""", "{}", false)]
    public void Manifests_with_holes_leave_nobody_waiting(string version, string bundles, bool hasRobot)
    {
        ScriptedServer.Replace().Answer = request =>
            (200, $$"""{"status":"0","data":{{(request.Url.Contains("/api/manifest/") ? version : bundles)}}}""");
        var service = Service();
        Ask(service, "items_nft_robot");
        Ask(service, "fonts");
        m_run.Frames(60);
        // What no manifest names is not there, whether it ships or not.
        Assert.Equal(["fonts False", $"items_nft_robot {hasRobot}"], m_arrived.Order());
    }

    [Fact]
    public void A_full_disk_and_a_broken_view_stop_no_download()
    {
        Serve(archive => archive);
        foreach (var name in new[] { "VersionManifest.json", "BundleManifest.json", "Bundles/fonts/" + Hash.ToLowerInvariant() + "/__data" })
            Directory.CreateDirectory(Path.Combine(m_run.Host.DataFolder, name, "in the way"));
        var service = Service();
        service.AddBundleToDownload("fonts",
            done => m_arrived.Add($"{done.BundleName} {done.Result}"),
            _ => throw new InvalidOperationException("the view is gone"));
        Ask(service, "items_nft_robot");
        m_run.Frames(60);
        Assert.Equal(["fonts True", "items_nft_robot True"], m_arrived);
    }

    [Fact]
    public void Without_a_network_downloads_wait_for_it()
    {
        Serve(archive => archive);
        var service = Service();
        m_run.Frames(30);
        WebAccess.Current.HasNetwork = () => false;
        Ask(service, "fonts");
        m_run.Frames(60, 0.25);
        Assert.Empty(m_arrived);
        WebAccess.Current.HasNetwork = () => true;
        m_run.Frames(60, 0.25);
        Assert.Equal(["fonts True"], m_arrived);
    }

    [Theory]
    [InlineData("..")]
    [InlineData("../../escaped")]
    [InlineData("a\\b")]
    public void No_name_from_a_server_leaves_the_folder(string name)
    {
        var before = Directory.GetFileSystemEntries(m_run.Host.DataFolder, "*", SearchOption.AllDirectories);
        var cache = new AssetBundleCache();
        cache.Store(name, 1, [1, 2, 3]);
        Assert.Null(StreamingAssetsService.LoadBundleSync(name));
        var made = Directory.GetFileSystemEntries(m_run.Host.DataFolder, "*", SearchOption.AllDirectories).Except(before);
        Assert.All(made, path => Assert.StartsWith(Path.Combine(m_run.Host.DataFolder, "Bundles"), path));
        Assert.False(File.Exists(Path.Combine(m_run.Host.DataFolder, "..", "escaped")));
    }

    private AssetBundleMainService Service()
    {
        var service = new AssetBundleMainService(false, m_runner);
        service.DownloadVersionManifest();
        return service;
    }

    private void Ask(AssetBundleMainService service, string name) =>
        service.AddBundleToDownload(name, done => m_arrived.Add($"{done.BundleName} {done.Result}"), null);

    private static byte[] Archive()
    {
        using var file = new MemoryStream();
        using (var zip = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        using (var text = zip.CreateEntry("greeting.txt", CompressionLevel.NoCompression).Open())
            text.Write("hello"u8);
        return file.ToArray();
    }

    private static ScriptedServer Serve(Func<byte[], byte[]> damage)
    {
        // The scripted server speaks text: one byte for each character of the archive.
        var archive = Encoding.Latin1.GetString(damage(Archive()));

        var server = ScriptedServer.Replace();
        server.Answer = request => request.Url switch
        {
            var url when url.Contains("/api/manifest/") => (200, """{"status":"0","data":{"bundle_version":"5","assets":[]}}"""),
            var url when url.Contains("/api/bundles/com.quorvi.app//5?cohort=&test=0") => (200,
                """{"status":"0","data":{"a":[{"name":"fonts","file":"/files/fonts","AssetFileHash":"HASH"}],"b":[{"name":"items_nft_robot","file":"/files/robot","AssetFileHash":"HASH"}]}}""".Replace("HASH",
                    Hash)),
            var url when url.EndsWith("/files/fonts") || url.EndsWith("/files/robot") => (200, archive),
            _ => (404, ""),
        };
        server.Encoding = Encoding.Latin1;
        return server;
    }

    private sealed class Rule(bool answer) : IUnloadOperation
    {
        public int Asked { get; private set; }

        public bool Check()
        {
            Asked++;
            return answer;
        }
    }

    private sealed class Runner : Component, ICoroutineRunner
    {
        public TaskHandle StartCoroutine(IEnumerator routine) => StartTask(routine);
        public void StopCoroutine(TaskHandle? handle) => StopTask(handle);
    }
}
