/*
 * Checks the referral controller against a scripted server. Calls put requests into a queue, which
 * works only while frames run, so a test calls, passes time and then compares the callback, the
 * stored data and the requests the server heard. The class is its own data manager and hands the
 * controller m_data, which lets tests read directly what was kept.
 */
using Common.Data;
using Common.PelmoWebRequestSystem;
using Common.ReferralSystem;
using Common.ReferralSystem.Data;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Common.Utils;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public sealed class ReferralTests : IDisposable, IDataManager
{
    private readonly TestRun m_run = new();
    private readonly ScriptedServer m_server;
    private readonly ReferralData m_data = new();
    private readonly ReferralController m_controller;

    public ReferralTests()
    {
        // The server is put in place before any request can be made.
        m_server = ScriptedServer.Replace();
        var queue = new PelmoWebRequestController().With(new JsonMemorySerializer(new StubEncoder()));
        m_controller = new ReferralController().With(queue, this);
        m_run.Game.Scenes.AddRoot(m_controller.Node);
        // Without this task the queue would never be worked off and no callback would come.
        m_run.Game.Tasks.Start(this, queue.HandleRequests());
        // Comes after With, which provides the data manager and the queue.
        m_controller.Initing();
    }

    public void Dispose() => m_run.Dispose();

    [Theory]
    [InlineData("""{"status":0,"data":"ABC"}""", true, "ABC")]
    [InlineData("""{"status":0,"data":""}""", false, "")]
    [InlineData("""{"status":0}""", false, "")]
    [InlineData("nonsense", false, "")]
    public void The_own_code_is_asked_for_until_there_is_one(string answer, bool success, string code)
    {
        m_server.Answer = _ => (200, answer);
        var heard = new List<(bool, string)>();
        m_controller.GetCode("app", "device", "user", (x, y) => heard.Add((x, y)));
        Pass();
        m_controller.GetCode("app", "device", "user", (x, y) => heard.Add((x, y)));
        Pass();
        Assert.Equal([(success, code), (success, code)], heard);
        // A code once received is kept, so the second question is answered without a request.
        // After a failure the server is asked again.
        Assert.Equal(success ? 1 : 2, m_server.Heard.Count);
        Assert.DoesNotContain("code", m_server.Heard[0].Body);
    }

    [Fact]
    public void A_question_that_fails_takes_no_known_code_away()
    {
        // The server notes a request before it answers, so the first one sees a count of 1 and
        // gets the code. The second finds nobody there.
        m_server.Answer = _ => m_server.Heard.Count == 1 ? (200, """{"status":0,"data":"ABC"}""") : null;
        m_controller.GetCode("app", "device", "user", null);
        // Asked before time passes, while no code is known, so both requests go out.
        m_controller.GetCode("app", "device", "user", null);
        Pass();
        Assert.Equal((2, "ABC"), (m_server.Heard.Count, m_data.Code));
    }

    [Theory]
    [InlineData("""{"status":0}""", true, ResponseConstants.Success, "FRIEND")]
    [InlineData("""{"status":2}""", false, ResponseConstants.InvalidCode, "")]
    [InlineData("", false, ResponseConstants.ServerError, "")]
    public void A_friends_code_is_registered_once(string answer, bool success, int error, string kept)
    {
        m_server.Answer = _ => (200, answer);
        ReferralInfo? heard = null;
        // Starts as true so that the check for false also proves that the callback ran.
        var wasReferralInside = true;
        // Inside the callback the player does not count as referred yet, even after a success.
        m_controller.SetReferral("app", "device", "user", "FRIEND", info => (heard, wasReferralInside) = (info, m_controller.IsAlreadyReferral()));
        Pass();
        Assert.Equal(new ReferralInfo(success, error), heard);
        Assert.False(wasReferralInside);
        Assert.Equal(kept, m_data.ReferralByCode);
        if (!success) return;
        // Answered at once and without a request, so no time has to pass before the check.
        m_controller.SetReferral("app", "device", "user", "OTHER", info => heard = info);
        Assert.Equal(ResponseConstants.AlreadyUsedCode, heard!.Error);
        Assert.Single(m_server.Heard);
    }

    [Theory]
    [InlineData("[1,2]", ResponseConstants.NotEnoughReferrals, 1)]
    [InlineData("[5,4,3,2,1]", ResponseConstants.Success, 2)]
    [InlineData("null", ResponseConstants.ServerError, 1)]
    public void Three_friends_are_given_back_for_a_reward(string friends, int error, int requests)
    {
        // The list of friends is read with GET; any other method is the request that uses them up.
        m_server.Answer = request => (200, request.Method == "GET" ? $$"""{"status":0,"data":{{friends}}}""" : """{"status":0}""");
        ReferralInfo? heard = null;
        m_controller.TryConsumeWithCallback("app", "user", info => heard = info);
        Pass();
        Assert.Equal(error, heard?.Error);
        // With two friends, or without a list, the second request is not sent.
        Assert.Equal(requests, m_server.Heard.Count);
        // Of five friends the first three are given back, in the order in which the server listed
        // them. Spaces are removed so that the layout of the JSON does not matter.
        if (requests == 2) Assert.Contains("\"referrals\":[5,4,3]", string.Concat(m_server.Heard[1].Body!.Where(x => !char.IsWhiteSpace(x))));
    }

    /// <summary>
    /// Eighty frames of 0.05 seconds make 4 seconds.
    /// </summary>
    private void Pass() => m_run.Frames(80, 0.05);

    /// <summary>
    /// Gives the same object for any key.
    /// </summary>
    Result<IData> IDataManager.GetData(string key) => new(m_data, true);
    void IDataManager.SaveByExit() { }
}
