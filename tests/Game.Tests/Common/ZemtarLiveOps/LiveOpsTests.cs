using App.Core.Segmentation;
using Common.EventManager;
using Common.Platform;
using Common.SupportMail;
using Common.ZemtarLiveOps;
using Engine;
using Engine.Tests;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Game.Tests;

public sealed class LiveOpsTests : IDisposable
{
    private const string Good = """{"status":"0","data":{"Numbers":{"one":1}}}""";
    private const string Newer = """{"status":"0","data":{"Numbers":{"one":2}}}""";

    private readonly TestRun m_run = new();
    private readonly ScriptedServer m_server;
    private readonly EventManagerWithContextClean m_signals = new();
    private readonly ZemtarLiveOpsContainer m_container = new();
    private readonly ZemtarLiveOpsController m_controller;
    private int m_refreshes;

    public LiveOpsTests()
    {
        m_server = ScriptedServer.Replace();
        m_signals.Init();
        m_signals.Subscribe<UpdateLiveopsSignal>(this, () => m_refreshes++, false);
        m_container.With(m_signals);
        m_controller = new ZemtarLiveOpsController().With(m_container, new SegmentsContainer(), new UserIdController().With(m_signals));
        m_run.Game.Scenes.AddRoot(m_controller.Node);
    }

    public void Dispose() => m_run.Dispose();

    [Fact]
    public void The_first_answer_opens_the_start_and_is_kept_for_a_start_without_a_server()
    {
        const string odd = """{"$type":"PurseData","at":"2024-03-05T14:07:09Z","none":null,"much":123456789012345678901234567890,"deep":{"$type":"x"}}""";
        m_server.Answer = _ => (200, Good.Replace("\"Numbers\"", $"\"Odd\":{odd},\"Numbers\""));
        Start();
        Assert.True(m_controller.IsGetResponseOnce());
        Assert.Equal(1, One());
        var request = Assert.Single(m_server.Heard);
        Assert.Equal(ScriptedServer.Address + "/api/com.quorvi.app//1.0.0/segments", request.Url);
        Assert.Contains("\"m_Parameters\":[{\"key\":\"language\",\"value\":\"English\"},{\"key\":\"app_version\",\"value\":\"1.0.0\"}]", request.Body);

        m_run.Host.Send(new HostEvent.Visible(false));
        m_run.Frames();
        m_container.SetDto(new ZemtarLiveOpsResponseDto("", "", null));
        m_server.Answer = _ => null;
        Start();
        Assert.Equal(1, One());
        Assert.Equal(odd, m_container.Get<JObject>("Odd").Object!.ToString(Formatting.None));
        Assert.Equal(5, m_server.Heard.Count);
    }

    [Theory]
    [InlineData("9.9.9", null)]
    [InlineData("1.0.0", 7)]
    public void A_saved_answer_counts_only_for_the_version_that_wrote_it(string version, int? expected)
    {
        SaveAnswer(version);
        Start();
        Assert.Equal(expected, One());
    }

    [Fact]
    public void A_late_answer_is_taken_silently_and_a_refresh_is_told()
    {
        m_server.Answer = _ => m_server.Heard.Count < 3 ? null : (200, Good);
        Start();
        Assert.Equal((1, 0), (One(), m_refreshes));

        m_server.Answer = _ => (200, Newer);
        m_run.Frames(1240, 0.25);
        Assert.Equal((2, 1), (One(), m_refreshes));

        m_server.Answer = _ => (500, """{"status":"500","data":null}""");
        m_run.Frames(1240, 0.25);
        Assert.Equal((2, 1), (One(), m_refreshes));
    }

    /// <summary>Some tell their errors with the status 200.</summary>
    [Theory]
    [InlineData("""{"status":"500","data":null}""")]
    [InlineData("""{"status":"1","error":"maintenance","data":{}}""")]
    public void An_error_told_as_an_answer_counts_as_none(string error)
    {
        SaveAnswer(AppInfo.Version);
        m_server.Answer = _ => (200, error);
        Start();
        Assert.Equal((7, 4), (One(), m_server.Heard.Count));
        Assert.False(m_controller.IsResponseSuccess());

        m_run.Frames(1240, 0.25);
        Assert.Equal((7, 0), (One(), m_refreshes));
    }

    [Theory]
    [InlineData("nothing", ZemtarReason.NotContain)]
    [InlineData("null", ZemtarReason.Null)]
    [InlineData("list", ZemtarReason.NotJObject)]
    [InlineData("text", ZemtarReason.NotJObject)]
    [InlineData("wrong", ZemtarReason.ExceptionWhenDeserialize)]
    [InlineData("right", ZemtarReason.Success)]
    public void Why_an_entry_is_missing(string key, ZemtarReason reason)
    {
        Assert.Equal(ZemtarReason.NotSet, m_container.Get<Numbers>(key).Reason);
        m_server.Answer = _ => (200, """{"data":{"null":null,"list":[1],"text":"5.3.2024 14:07:09","wrong":{"one":"x"},"right":{"one":1}}}""");
        Start();
        Assert.Equal(reason, m_container.Get<Numbers>(key).Reason);
        Assert.Equal("5.3.2024 14:07:09", m_container.Get<string>("text").Object);
    }

    private void SaveAnswer(string version)
    {
        Directory.CreateDirectory(Path.Combine(m_run.Host.DataFolder, "Data"));
        File.WriteAllText(Path.Combine(m_run.Host.DataFolder, "Data", "local_liveops_cache.json"),
            """{"m_Data":{"Numbers":{"one":7}},"m_Version":"VERSION"}""".Replace("VERSION", version));
    }

    private int? One() => m_container.Get<Numbers>("Numbers").Object?.One;

    private void Start()
    {
        m_controller.Initing();
        m_run.Frames(20);
    }

    private sealed class Numbers
    {
        [JsonProperty("one")] public int One { get; private set; }
    }
}
