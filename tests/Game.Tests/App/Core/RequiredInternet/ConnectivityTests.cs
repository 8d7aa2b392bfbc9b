/*
 * Checks that the game stops behind a "No connection" notice while its server is silent and goes
 * on unaided once it answers. A scripted server stands in for the real one, and the test turns it
 * on and off with one variable.
 */
using App.Core.Windows;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public class ConnectivityTests
{
    [Fact]
    public void Without_its_server_the_game_waits_and_goes_on_by_itself()
    {
        using var game = new GameDriver();
        var server = ScriptedServer.Replace();
        var isThere = false;
        // The function reads `isThere` at each request, so changing the variable later changes the
        // next answer; null stands for no answer.
        server.Answer = request => isThere ? (200, """{"status":"0","data":1772442000}""") : null;
        var asked = () => server.Heard.Count(request => request.Url.EndsWith("/api/time"));

        Assert.True(game.Until(() => game.Shows("No connection"), 120));
        game.Press(Key.Escape);
        game.Pass(1);
        Assert.True(game.Shows("No connection"));

        // Nobody has to wait for the next check.
        var before = asked();
        game.Tap("RetryButton");
        // Two seconds are far less than the 120 allowed for the game's own checks, so the request
        // must come from the tap.
        Assert.True(game.Until(() => asked() > before, 2));
        isThere = true;
        Assert.True(game.Until(() => game.Get<IWindowsManager>().IsReady(), 120));
        Assert.False(game.Shows("No connection"));

        // No window that opens later gets above it for long.
        isThere = false;
        Assert.True(game.Until(() => game.Shows("No connection"), 120));
        game.Get<IWindowsManager>().Open("BusinessCategoriesWindow");
        game.Pass(1);
        // The new window may cover the notice for a moment, but the next failed check has to bring
        // it back on top.
        Assert.False(game.Shows("No connection"));
        Assert.True(game.Until(() => game.Shows("No connection"), 120));
        isThere = true;
        Assert.True(game.Until(() => !game.Shows("No connection"), 120));
    }
}
