using App.Core.Offers.Referral;
using App.Core.Settings;
using Common.EventManager;
using Driver;

namespace Gallery;

/// <summary>Friends, which the shipped game cannot have.</summary>
public static class ReferralShots
{
    public static IEnumerable<Shot> All =>
    [
        Played("invite", 3, game => Open(game)),
        Played("invite-goal", 3, game => { Open(game); game.Tap("Goal 1"); game.Pass(0.2); game.Tap("Goal 4"); game.Pass(1); }),
        Played("invite-done", 5, game => Open(game)),
        Played("invite-code", 0, game => { Open(game); game.Tap("Invite"); game.Pass(1); game.Tap("Copy"); game.Pass(1); }),
        Played("invite-reward", 5, game => { Open(game); game.Tap("Get reward"); game.Pass(4); }),
        Played("friend-code", 0, game =>
        {
            EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
            game.Pass(1);
            game.Tap("EnterReferralCodeButton");
            game.Pass(1);
        }),
    ];

    private static Shot Played(string name, int friends, Action<GameDriver> play) => new(name, language =>
    {
        var invitations = new Invitations(friends, language);
        ProfileShots.OpenMiddle(invitations.Game);
        play(invitations.Game);
        return new Scene(invitations.Game.Game, invitations.Game.Errors, invitations);
    });

    private static void Open(GameDriver game)
    {
        EventManagerWithContextClean.Trigger<ReferralPopupOpenSignal>();
        game.Pass(1);
        // It is explained first.
        for (var i = 0; i < 4 && game.Find("InfoScreen") != null; i++) { game.Press(Engine.Key.Escape); game.Pass(1); }
    }
}
