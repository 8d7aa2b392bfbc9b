using System.Globalization;
using App.Core.Notifications;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public class NotificationsSchedulerTests
{
    private static readonly NotificationsDto s_config = new() { StartTimeRange = 9 * 3600, EndTimeRange = 21 * 3600, Cooldown = 3600 };

    private static long At(string time) =>
        DateTimeOffset.ParseExact(time, "yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).ToUnixTimeSeconds();
    private static string Text(long time) => DateTimeOffset.FromUnixTimeSeconds(time).ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
    private static PushInfo Push(string due, int priority = 1) => new() { Title = due, Text = "", OriginalDateUnix = At(due), PriorityIndex = priority };
    private static (NotificationsDataController Data, NotificationsScheduler Scheduler) Plan(IHost host, NotificationsDto? config = null)
    {
        var data = new NotificationsDataController(config ?? s_config, host);
        return (data, new NotificationsScheduler(config ?? s_config, host, data));
    }
    private static HeadlessHost HostAt(string time) => new("") { UtcNow = DateTimeOffset.FromUnixTimeSeconds(At(time)) };

    [Theory]
    [InlineData("2026-03-02 12:00", "2026-03-02 12:00")]
    [InlineData("2026-03-02 22:30", "2026-03-03 09:00")]
    [InlineData("2026-03-03 07:00", "2026-03-03 09:00")]
    [InlineData("2026-03-02 21:00", "2026-03-03 09:00")]
    public void Stays_inside_the_day(string due, string planned) =>
        Assert.Equal(planned, Text(Plan(HostAt("2026-03-02 10:00")).Scheduler.Arrange([Push(due)])[0].PlannedDateUnix));

    [Fact]
    public void Keeps_a_distance_and_lets_important_ones_go_first()
    {
        var arranged = Plan(HostAt("2026-03-02 09:30")).Scheduler.Arrange([Push("2026-03-02 10:00", priority: 2), Push("2026-03-02 10:20", priority: 2), Push("2026-03-02 11:00", priority: 1)]);
        Assert.Equal(["11:00", "12:00", "13:00"], arranged.Select(push => Text(push.PlannedDateUnix)[11..]));
        Assert.Equal("2026-03-02 11:00", arranged[0].Title);
    }

    [Fact]
    public void Keeps_a_distance_to_what_was_shown_before_the_game_was_opened()
    {
        var host = HostAt("2026-03-02 09:00");
        var data = new NotificationsData();
        var plan = Plan(host);
        plan.Scheduler.Arrange([Push("2026-03-02 10:00"), Push("2026-03-02 15:00")]);
        plan.Data.Save(data);

        // Back half an hour after the first was shown; the second never was.
        host.UtcNow = DateTimeOffset.FromUnixTimeSeconds(At("2026-03-02 10:30"));
        plan.Data.Load(data);
        // The scene is built again, and with it the plan.
        plan = Plan(host);
        plan.Data.Load(data);
        Assert.Equal("2026-03-02 11:00", Text(plan.Scheduler.Arrange([Push("2026-03-02 10:40")])[0].PlannedDateUnix));
    }

    [Fact]
    public void Survives_the_hour_that_summer_time_takes_away()
    {
        var host = HostAt("2026-03-28 12:00");
        host.Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        var config = new NotificationsDto { StartTimeRange = 2 * 3600 + 1800, EndTimeRange = 3600 * 12 };
        Assert.Equal("2026-03-29 01:30", Text(Plan(host, config).Scheduler.Arrange([Push("2026-03-28 23:00")])[0].PlannedDateUnix));
    }

    /// <summary>Two that end together share their notification; one begun since the player last left comes before those he was told to expect.</summary>
    [Fact]
    public void Upgrades_are_told_by_their_end()
    {
        using var game = new GameDriver();
        game.Play();
        var upgrades = new BusinessNotificationsScheduler(new() { PushNotifications = [new() { Title = "push/upgrade", Description = "push/upgrade_info" }] });
        upgrades.Activate("Mine", At("2026-03-02 12:00"));
        upgrades.Activate("Bank", At("2026-03-02 12:00"));
        Assert.StartsWith("Mine", Assert.Single(upgrades.GetNotifications()).Text);
        var (_, scheduler) = Plan(HostAt("2026-03-02 10:00"));
        scheduler.Arrange(upgrades.GetNotifications());
        upgrades.Activate("Bank", At("2026-03-02 12:30"));
        Assert.Equal(["Bank", "Mine"], scheduler.Arrange(upgrades.GetNotifications()).Select(push => push.Text[..4]));
        upgrades.Deactivate(At("2026-03-02 12:00"));
        Assert.StartsWith("Bank", Assert.Single(upgrades.GetNotifications()).Text);
    }
}
