/*
 * Checks which clock TimeMaster follows: the server's if it gave a believable time, otherwise the
 * computer's, and in both cases one that moves by elapsed time. AskServer swaps the embedded
 * transport, starts a ServerTimeController and runs a few frames so that the answer is taken in
 * before TimeMaster is read. Other tests cover the developer's offset, the text form of dates and
 * the rounding of Unix seconds.
 */
using App.Core.ServerTime.Runtime;
using Common.DateHelper;
using Common.Platform;
using Engine.Tests;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public sealed class TimeMasterTests : IDisposable
{
    private readonly TestRun m_run = new();

    public void Dispose() => m_run.Dispose();

    [Fact]
    public void The_server_tells_the_time_and_the_computers_date_no_longer_matters()
    {
        AskServer("""{"status":"0","error":"","data":2000000000}""");
        Assert.Equal(2000000000, TimeMaster.UnixNow);

        // The host's date jumps back three days, but one hour really passes, and the server's time
        // moves by that hour alone.
        m_run.Host.UtcNow = m_run.Host.UtcNow.AddDays(-3);
        m_run.Host.Pass(3600);
        Assert.Equal(2000003600, TimeMaster.UnixNow);
    }

    /// <summary>
    /// None of these may set the clock: zero, an error status with a plausible time, a day after
    /// the epoch, a number far beyond any date in seconds, text that is not JSON, and null, which
    /// makes the transport throw.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"0","error":"","data":0}""")]
    [InlineData("""{"status":"5","error":"closed","data":2000000000}""")]
    [InlineData("""{"status":"0","error":"","data":86400}""")]
    [InlineData("""{"status":"0","error":"","data":2000000000000}""")]
    [InlineData("""<html>""")]
    [InlineData(null)]
    public void Without_a_time_from_the_server_the_computers_counts(string? answer)
    {
        AskServer(answer);
        Assert.InRange(TimeMaster.UnixNow, m_run.Host.UtcNow.ToUnixTimeSeconds() - 1, m_run.Host.UtcNow.ToUnixTimeSeconds() + 1);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Neither_sleep_nor_a_server_that_hangs_counts_twice(bool hangs)
    {
        var server = ScriptedServer.Replace();
        // The time is read when the request is answered. If the server hangs, the gate holds the
        // answer back for the hour and then gives nothing.
        server.Answer = _ => hangs ? null : (200, $$"""{"status":"0","data":{{m_run.Host.UtcNow.ToUnixTimeSeconds()}}}""");
        server.Gate = hangs ? new TaskCompletionSource() : null;
        Ask();
        if (hangs) m_run.Frames(2, 0);
        // The hour passes between the question and the taking in of the answer, and has to appear
        // in the result exactly once.
        m_run.Host.Pass(3600);
        server.Gate?.SetResult();
        m_run.Frames(5, 0);
        Assert.Equal(m_run.Host.UtcNow.ToUnixTimeSeconds(), TimeMaster.UnixNow);
    }

    [Fact]
    public void Summer_time_moves_the_local_date_and_no_duration()
    {
        m_run.Host.Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Madrid");
        // One minute before the clocks in Madrid go forward.
        m_run.Host.UtcNow = new DateTimeOffset(2026, 3, 29, 0, 59, 0, TimeSpan.Zero);
        AskServer(null);
        var (unix, local) = (TimeMaster.UnixNow, TimeMaster.Now);
        Assert.Equal(unix, new DateConverter().DateTimeToUnixTimeStamp(local));

        m_run.Host.Pass(120);

        Assert.Equal(unix + 120, TimeMaster.UnixNow);
        Assert.Equal(unix + 120, new DateConverter().DateTimeToUnixTimeStamp(TimeMaster.Now));
        // Two minutes pass and the local clock skips an hour, from 01:59 to 03:01, which is 62
        // minutes.
        Assert.Equal(TimeSpan.FromMinutes(62), TimeMaster.Now - local);
    }

    [Fact]
    public void The_developers_offset_moves_the_clock()
    {
        var now = TimeMaster.Now;
        // 90000 seconds are 25 hours, enough to move the start of the day on by one.
        TimeMaster.AddOffset(90000);
        Assert.Equal((now.AddSeconds(90000), now.Date.AddDays(1)), (TimeMaster.Now, TimeMaster.StartOfDay));
        TimeMaster.SubstractOffset(90000);
        Assert.False(TimeMaster.HasOffset);
    }

    /// <summary>
    /// The first two parse as numbers but lead outside the range of dates: -4E+11 seconds is more
    /// than 12,000 years back. The others are not finite or not numbers.
    /// </summary>
    [Theory, InlineData("1E+30"), InlineData("-4E+11"), InlineData("NaN"), InlineData("Infinity"), InlineData("soon")]
    public void An_offset_that_is_no_span_of_time_counts_as_none(string offset)
    {
        var now = TimeMaster.Now;
        m_run.Game.Preferences.SetString("TimeMaster_Offset", offset);
        Assert.Equal((now, false), (TimeMaster.Now, TimeMaster.HasOffset));
    }

    [Theory, InlineData("5.1.2025 07:08:09", true), InlineData("", false), InlineData("2025-01-05", false)]
    public void Dates_have_one_text_form(string text, bool isDate)
    {
        Assert.Equal(isDate, TimeMaster.TryParseDateTime(text, out var date));
        // Formatting gives back the very text that was parsed; a text that fails leaves the
        // default date in the out value.
        if (isDate) Assert.Equal(text, TimeMaster.FormatDateTime(date));
        else Assert.Equal(TimeMaster.Default, date);
    }

    /// <summary>
    /// Rounding goes towards the past, so one millisecond before the epoch is -1 and not 0.
    /// </summary>
    [Theory, InlineData(0, 0), InlineData(1999, 1), InlineData(-1, -1), InlineData(-1000, -1)]
    public void Unix_seconds_round_down(int milliseconds, long seconds) =>
        Assert.Equal(seconds, new DateConverter().DateTimeToUnixTimeStamp(DateTime.UnixEpoch.AddMilliseconds(milliseconds)));

    /// <summary>
    /// The transport has to be in place before Ask sends the request. The five frames have no
    /// length, so they let the answer in without moving the clock.
    /// </summary>
    private void AskServer(string? answer)
    {
        WebAccess.Current.Embedded = new OneAnswer(answer);
        Ask();
        m_run.Frames(5, 0);
    }

    private void Ask()
    {
        var controller = new ServerTimeController();
        m_run.Game.Scenes.AddRoot(controller.Node);
        controller.Initing();
    }

    private sealed class OneAnswer(string? text) : IWebTransport
    {
        /// <summary>
        /// With no text this throws straight from Send, before there is a task to await.
        /// </summary>
        public Task<WebAnswer> Send(WebRequest request, CancellationToken stop) => text == null
            ? throw new HttpRequestException("no network")
            : Task.FromResult(new WebAnswer(200, System.Text.Encoding.UTF8.GetBytes(text)));
    }
}
