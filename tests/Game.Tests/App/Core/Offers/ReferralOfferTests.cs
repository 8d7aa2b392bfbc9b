using App.Core.Items;
using App.Core.Offers;
using App.Core.Offers.Referral;
using App.Core.Settings;
using App.Core.SkipIt;
using Common.Data;
using Common.EventManager;
using Common.Platform;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public class ReferralOfferTests
{
    private static void OpenFriends(GameDriver game)
    {
        EventManagerWithContextClean.Trigger<ReferralPopupOpenSignal>();
        game.Pass(1);
        while (game.Find("InfoScreen") != null) { game.Press(Key.Escape); game.Pass(1); }
    }

    [Fact]
    public void The_shipped_game_speaks_of_no_friends()
    {
        using var game = new GameDriver();
        game.Play();
        Assert.False(game.Get<IReferralOfferStatus>().IsEnabled);
        game.Walk("Profile");
        Assert.Null(game.Find("InviteReferralButton"));
        EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
        game.Pass(1);
        Assert.Null(game.Find("EnterReferralCodeButton"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Enough_friends_bring_the_gift_once()
    {
        using var friends = new Invitations(4);
        var game = friends.Game;
        Assert.True(game.Get<IReferralOfferStatus>().AvailableAlertActive);
        OpenFriends(game);
        Assert.True(game.Shows("1 more friend"));
        game.Tap("Goal 2");
        game.Tap("Goal 4");
        game.Pass(1);
        Assert.True(game.Shows("4 friends"));
        Assert.False(game.Shows("2 friends"));
        Assert.False(game.Get<IReferralOfferStatus>().AvailableAlertActive);
        game.Walk("Invite", "Copy");
        Assert.Equal(Invitations.Code, game.Host.Clipboard);
        game.Walk("Share");
        Assert.Equal("quorvi://invite?referral_code=" + Invitations.Code, game.Host.Clipboard);

        // The fifth comes while the game is closed.
        friends.Friends = 5;
        game.Restart(3600);
        friends.Connect();
        OpenFriends(game);
        game.Tap("Get reward");
        game.Pass(0.1);
        if (game.Find("Get reward") is { } button) game.Tap(button);
        game.Pass(3);
        Assert.Equal(10, game.Get<SkipItCurrencyController>().Value);

        game.Restart();
        friends.Connect();
        OpenFriends(game);
        Assert.Null(game.Find("Get reward"));
        Assert.NotNull(game.Find("Share"));
        Assert.Equal(10, game.Get<SkipItCurrencyController>().Value);

        // Who starts over keeps the gift, and is not promised it again.
        game.Get<MainDataManager>().ResetAllData();
        game.Restart();
        friends.Connect();
        game.Bring("referral_offer");
        game.Pass(10);
        Assert.Null(game.Find("ReferralProgressPopup"));
        Assert.True(game.Get<TransportController>().GetItemConfig("planes", "two_friends").Object!.Data is { IsPurchased: true, CustomCallback: null });
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Taken_back_it_does_not_come_up_again_by_itself()
    {
        using var friends = new Invitations(2);
        var game = friends.Game;
        foreach (var comesUp in new[] { true, false })
        {
            game.Bring("referral_offer");
            game.Pass(10);
            Assert.Equal(comesUp, game.Find("ReferralProgressPopup") != null);
            while (game.Find("ReferralProgressPopup") != null) { game.Press(Key.Escape); game.Pass(1); }
            EventManagerWithContextClean.Trigger<RemoveOfferTriggerSignal, string>(game.TriggerOf("referral_offer"));
            game.Pass(1);
        }
    }

    [Fact]
    public void A_friends_code_is_typed_in_the_settings_and_guessing_ends_soon()
    {
        using var friends = new Invitations();
        var game = friends.Game;
        for (var i = 0; i < 3; i++)
        {
            Enter($"wrong000000{i}");
            Assert.True(game.Shows("check it and try again"));
            game.Walk("AcceptButton");
        }
        Enter(Invitations.FriendsCode);
        Assert.True(game.Shows("Try again in 60 minutes"));
        Assert.Equal(3, friends.Sent.Count);
        game.Walk("AcceptButton");

        game.Restart(3700);
        friends.Connect();
        Enter(Invitations.FriendsCode);
        Assert.True(game.Shows("Your friend will be glad"));
        game.Walk("AcceptButton");
        Assert.Null(game.Find("EnterReferralCodeButton"));

        void Enter(string code)
        {
            if (game.Find("EnterReferralCodeButton") == null)
            {
                EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
                game.Pass(1);
            }
            game.Walk("EnterReferralCodeButton");
            game.Host.Send(new HostEvent.TextTyped(code));
            game.Frame();
            game.Walk("AcceptButton");
            game.Pass(1);
        }
    }

    [Fact]
    public void A_link_registers_the_player_by_itself_once_the_screen_is_free()
    {
        using var friends = new Invitations();
        var game = friends.Game;
        PlatformServices.Current.Links.Activated.Raise("quorvi://invite?referral_code=" + Invitations.FriendsCode);
        game.Pass(3);
        Assert.Equal([Invitations.FriendsCode], friends.Sent);
        Assert.True(game.Until(() => game.Shows("Your friend will be glad"), 400));
        Assert.True(game.Get<IReferralOfferStatus>().IsAlreadyReferral);
    }

    [Theory]
    [InlineData("quorvi://invite?x=1&referral_code=ab%20c", "ab c")]
    [InlineData("quorvi://invite?code=abc", null)]
    [InlineData("quorvi://invite?referral_code=a=b", null)]
    [InlineData("quorvi://invite?referral_code=", null)]
    [InlineData("nonsense", null)]
    public void A_link_carries_a_code(string link, string? code) => Assert.Equal(code, ReferralCodeEnterPopupController.CodeIn(link));
}
