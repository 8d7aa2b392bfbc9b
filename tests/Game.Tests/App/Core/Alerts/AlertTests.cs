using App.Core.Alerts;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class AlertTests
{
    [Fact]
    public void New_hides_what_is_available_until_its_next_update()
    {
        using var run = new TestRun();
        var badge = new AlertBadge();
        string Shown() => string.Join(" ", badge.Node.Children.Where(x => x.ActiveSelf).Select(x => x.Name));

        Assert.True(badge.TrySetAvailableAlertStatus(true, 3));
        Assert.Equal("Available", Shown());
        badge.SetNewAlertStatus(true);
        Assert.False(badge.TrySetAvailableAlertStatus(true, 5));
        Assert.Equal("New", Shown());
        badge.SetNewAlertStatus(false);
        badge.TrySetAvailableAlertStatus(true, 0);
        Assert.Equal("Available", Shown());
        Assert.False(badge.Node.GetInChildren<Engine.Text>()!.Node.Parent!.ActiveSelf);
        Assert.False(new AlertBadge(showsAvailable: false).TrySetAvailableAlertStatus(true, 1));
    }

    [Fact]
    public void A_mark_shows_once_its_condition_is_met_and_never_again_after_the_player_looked()
    {
        using var run = new TestRun();
        var flag = new NewAlertBoolConditionContainer();
        var saved = new NewAlertData();
        var badge = new AlertBadge();
        var one = new NewAlertDataController(saved, new NewAlertBoolCondition(flag), 0);
        one.AddBadges([badge]);
        var alerts = new NewAlertController(new Dictionary<string, INewAlertDataController> { ["a"] = one });

        Assert.False(alerts.GetNewAlertStatuses());
        alerts.SetAlertStatusOnClick("a"); // too early: it may still mark later
        flag.SetConditionStatus(true);
        Assert.True(alerts.GetNewAlertStatus("a"));
        // The flag comes back with the saved game.
        var flagAfterRestart = new NewAlertBoolConditionContainer();
        Assert.True(new NewAlertDataController(saved, new NewAlertBoolCondition(flagAfterRestart), 0).UpdateAlertStatus());
        alerts.SetAlertStatusOnClick("a");
        Assert.False(alerts.GetNewAlertStatuses());
        Assert.False(alerts.GetNewAlertStatus("unknown"));
    }

    [Fact]
    public void Growth_since_the_last_start_marks_until_the_player_looks()
    {
        using var run = new TestRun();
        var saved = new NewAlertData();
        NewAlertDataController Start(int count)
        {
            var alert = new NewAlertDataController(saved, new NewAlertBoolCondition(new NewAlertBoolConditionContainer()), count);
            alert.UpdateAlertNewEntitiesStatus();
            return alert;
        }
        Assert.False(Start(4).UpdateAlertStatus());
        Assert.True(Start(6).UpdateAlertStatus());
        var again = Start(6);
        Assert.True(again.UpdateAlertStatus());
        again.SetAlertClickConditionStatus();
        Assert.False(again.UpdateAlertStatus());
    }
}
