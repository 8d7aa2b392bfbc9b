using App.Core.Businesses;
using App.Core.Currency;
using App.Core.LanguageChange;
using Common.EventManager;
using Common.Platform;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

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

    [Fact]
    public void The_end_of_an_upgrade_is_told_to_a_player_who_has_left()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(1_000_000_00);
        game.BuyBusiness("textile");
        EventManagerWithContextClean.Trigger<StartUpgradeTextileSignal, Textile>(game.Businesses<Textile>().Single());
        _ = game.Get<LanguageChangeController>().TryChangeLanguage("Spanish"); // every controller is a new one
        game.Until(() => false, 6);

        game.Host.Send(new HostEvent.Visible(false));
        game.Frame();
        game.Host.Pass(5 * 3600);
        for (var i = 0; i < 3; i++) game.Frame(1);
        Assert.Equal([("Mejora terminada", "Textil: el nuevo nivel está listo.")], game.Host.Notifications);
    }
}
