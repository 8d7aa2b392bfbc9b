using Engine;
using Engine.Tests;
using ResourceManager;
using Xunit;

namespace Game.Tests;

public sealed class AssetLoaderTests : IDisposable
{
    private readonly TestRun m_run = new();
    private readonly ContentFolder m_content = new();
    private readonly AssetLoader m_loader;

    public AssetLoaderTests()
    {
        m_content.Add("A/Content/Numbers.json", "{}").Add("A/Content/Deep/Names.json", "[]").Add("A/Content/View.txt");
        var templates = new TemplateList();
        templates.Add("View", () => new View());
        m_loader = new AssetLoader(new CommonDestroyStrategy(), new TimeUnloadStrategy(10), new SimpleContextUnloader(),
            new AssetCatalog(templates.All, m_content.Files));
        m_run.Game.Scenes.AddRoot(new Node("Host").Attach(new Host()).Node);
    }

    public void Dispose()
    {
        m_run.Dispose();
        m_content.Dispose();
    }

    [Fact]
    public void Queued_assets_arrive_and_a_missing_one_holds_nothing_up()
    {
        m_loader.RequestToLoadAddressableAsset<TextAsset>("Numbers");
        m_loader.RequestToLoadAddressableAsset<TextAsset>("Nowhere");
        m_loader.RequestToLoadAddressableAsset<TextAsset>("Names");
        m_loader.LoadSync<TextAsset>("Names");
        Assert.True(m_loader.IsDownloadingQueueNotEmpty());

        Pump();

        Assert.False(m_loader.IsDownloadingQueueNotEmpty());
        Assert.True(m_loader.IsAssetLoad<TextAsset>("Numbers"));
        Assert.True(m_loader.IsAssetLoad<TextAsset>("Names"));
        Assert.Contains("Nowhere", Assert.Single(m_run.Errors));

        m_loader.RequestToLoadAddressableAsset<TextAsset>("Numbers");
        Assert.False(m_loader.IsDownloadingQueueNotEmpty());
    }

    [Theory]
    [InlineData(10, false, true)]
    [InlineData(10.5, false, false)]
    [InlineData(10.5, true, true)]
    public void An_unused_asset_goes_after_ten_seconds_unless_it_is_asked_for(double seconds, bool isUsedAgain, bool stays)
    {
        var first = m_loader.LoadSync<TextAsset>("Numbers").Object;
        m_loader.UnloadAsset("Numbers");
        m_run.Host.Pass(seconds);
        if (isUsedAgain) m_loader.IsAssetLoad<TextAsset>("Numbers");
        m_loader.UnloadUnusedAssets();
        Assert.Equal(stays, ReferenceEquals(first, m_loader.LoadSync<TextAsset>("Numbers").Object));
    }

    [Fact]
    public void Assets_of_two_kinds_may_share_an_address()
    {
        Assert.NotNull(Template());
        var text = m_loader.LoadSync<TextAsset>("View").Object;
        Assert.NotNull(text);
        Assert.Same(text, m_loader.LoadSync<TextAsset>("View").Object);
        Assert.NotNull(Template());
    }

    [Fact]
    public void Copies_live_until_their_scene_ends_and_take_the_template_with_them()
    {
        var parent = m_run.Game.Scenes.Roots[0];
        var one = m_loader.InstantiateSync<View>("View", parent)!;
        var two = m_loader.InstantiateSync<View>("View", parent)!;
        Assert.NotSame(one, two);
        Assert.Equal([one.Node, two.Node], parent.Children);
        Assert.True(one.WasWholeWhenCreated);

        m_loader.UnloadInstance("View", one);
        m_run.Host.Pass(11);
        m_loader.UnloadUnusedAssets();
        Assert.Same(Template(), Template());

        var before = Template();
        m_loader.ClearAllObjectsByContext(typeof(SceneResourceContext));
        m_run.Frames();
        Assert.Empty(parent.Children);
        Assert.False(two.Alive());
        Assert.Empty(m_run.Errors);
        Assert.Same(before, Template());
    }

    [Fact]
    public void A_copy_without_the_wanted_component_is_told_and_stays()
    {
        Assert.Null(m_loader.InstantiateSync<Host>("View"));
        Assert.Null(m_loader.InstantiateSync<Host>("Nothing"));
        m_loader.LoadSync<TextAsset>("Numbers");
        Assert.Null(m_loader.InstantiateSync<Host>("Numbers"));
        Assert.Equal(3, m_run.Errors.Count);
        Assert.Single(m_run.Game.Scenes.FindAll<View>());
    }

    private Template? Template() => m_loader.LoadSync<Template>("View").Object;

    private void Pump()
    {
        m_run.Game.Tasks.Start(this, m_loader.DownloadAll());
        m_run.Frames();
    }

    private sealed class Host : Component;

    private sealed class View : Component
    {
        public View() => Node.Add(new Node("Child"));
        public bool WasWholeWhenCreated { get; private set; }
        protected override void OnCreated() => WasWholeWhenCreated = Node.Parent != null && Node.Children.Count == 1;
    }
}
