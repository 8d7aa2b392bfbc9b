using App.Core.Currency;
using Common.Platform;
using Driver;
using Xunit;

namespace Game.Tests.App.Core.Notifications;

public class NotificationsControllerTests
{
    [Theory]
    [InlineData(true, true, 0, 1)]
    [InlineData(true, false, 1, 0)]
    [InlineData(false, true, 0, 0)]
    public void The_game_is_left_and_saved_whatever_the_service_does(bool works, bool isAllowed, int questions, int planned)
    {
        using var game = new GameDriver();
        var service = new UnwillingNotifications { Works = works, IsPermissionGranted = isAllowed };
        PlatformServices.Current.Notifications = service;
        game.Play();
        game.Get<SoftCurrencyController>().Add(77);
        game.Away(60);
        Assert.Equal((questions, planned), (service.Questions, service.Planned));
        Assert.Equal(Convert.ToBase64String([77]), (string?)game.Saved("SoftCurrencyData")?["m_Value"]);
    }
}
