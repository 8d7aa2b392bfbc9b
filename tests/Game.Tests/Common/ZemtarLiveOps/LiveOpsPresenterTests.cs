using Common.Data;
using Common.EventManager;
using Common.SupportMail;
using Common.Utils;
using Engine.Tests;
using OrvexPlugins.LiveOps;
using Xunit;

namespace Game.Tests;

public sealed class LiveOpsPresenterTests : IDisposable, IDataManager
{
    private readonly TestRun m_run = new();
    private readonly LiveOpsData m_data = new();

    public void Dispose() => m_run.Dispose();

    [Fact]
    public void Features_hear_of_accepted_parameters_and_find_them_after_a_restart()
    {
        var server = ScriptedServer.Replace();
        var heard = new List<int>();
        var presenter = Presenter();
        presenter.OnReceiveLiveOpsInfoFromServer += accepted => heard.Add(accepted ? 1 : 0);
        var impl = presenter.Register<Speed>("speed").OnCreateDefault(() => new Speed { Value = 5 }).OnChanged(speed => heard.Add(speed.Value)).Submit();
        Assert.Equal(5, impl.Get().Value);

        server.Answer = _ => (200, """{"status":"0","data":{"speed":{"Value":7}}}""");
        Ask();
        server.Answer = _ => (200, """{"status":"200","data":{"speed":{"Value":8}}}""");
        Ask();
        Assert.Equal([0, 8, 1], heard);
        presenter.UpdateRemoteInfoIfOutdated();
        Assert.Equal(2, server.Heard.Count);

        var next = Presenter();
        next.LoadCache();
        Assert.Equal(8, next.Register<Speed>("speed").Submit().Get().Value);

        void Ask()
        {
            presenter.UpdateRemoteInfo();
            m_run.Frames(3);
        }
    }

    [Fact]
    public void A_plain_text_will_do_and_who_has_left_hears_no_more()
    {
        var server = ScriptedServer.Replace();
        server.Answer = _ => (200, """{"status":"0","data":{"motto":"Onwards"}}""");
        var heard = new List<string>();
        var presenter = Presenter(new Status0Validator());
        var motto = presenter.SubmitImpl(new LiveOpsNode<string>("motto", () => "None"));
        motto.OnUpdated += heard.Add;
        foreach (var _ in new[] { "here", "gone" })
        {
            presenter.UpdateRemoteInfo();
            m_run.Frames(3);
            presenter.UnregisterImpl(motto);
        }
        Assert.Equal(["Onwards"], heard);
        Assert.Contains("\"m_Parameters\":null", server.Heard[0].Body);
    }

    private LiveOpsController Presenter(IStatusValidator? validator = null)
    {
        var signals = new EventManagerWithContextClean();
        signals.Init();
        return new LiveOpsController(new LiveOpsSettings
        {
            CacheManager = new SimpleLiveOpsCacheManager().With(this),
            LiveOpsRequestObjectFactory = new SampleLiveOpsRequestObjectFactory(new UserIdController().With(signals)),
            UrlBuilder = new DefaultLiveOpsUrlBuilder("test"),
            StatusValidator = validator ?? new Status200Validator(),
        });
    }

    Result<IData> IDataManager.GetData(string key) => new(m_data, true);
    void IDataManager.SaveByExit() { }

    private sealed class Speed
    {
        public int Value { get; set; }
    }
}
