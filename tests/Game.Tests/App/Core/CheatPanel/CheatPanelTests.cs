using App.Core.CheatPanel.Runtime;
using App.Core.CheatPanel.Runtime.UserId;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Settings;
using App.Core.SkipIt;
using Common.Advertisement;
using Common.EventManager;
using Common.KeyMaster;
using Common.Platform;
using Common.SupportMail;
using Common.Utils.WebRequests;
using Driver;
using Engine;
using Meta.AssetBundles.External;
using Xunit;

namespace Game.Tests;

public sealed class CheatPanelTests : IDisposable
{
    private const string Code = "Tundraquix";
    private readonly GameDriver m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Only_the_code_opens_it_and_it_stays_open()
    {
        Start(Code);
        EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
        m_game.Pass(1);
        for (var i = 0; i < 4; i++) m_game.Tap("SecretButton");
        Assert.Null(m_game.Find("SecretField"));
        m_game.Tap("SecretButton");
        m_game.Pass(0.5);
        Write("SecretField", "tundraquix");
        Assert.Null(m_game.Find("CheatButton"));
        Write("SecretField", Code);
        Assert.NotNull(m_game.Find("CheatButton"));
        Assert.False(m_game.Shows(Code));
        m_game.Restart();
        m_game.Play();
        Assert.NotNull(m_game.Find("CheatButton"));
    }

    /// <summary>The shipped settings hold one; a settings file names another.</summary>
    [Theory, InlineData(null, true), InlineData("""{"keys":{"developerCode":"Other"}}""", false)]
    public void The_program_ships_with_a_code(string? settings, bool opens)
    {
        if (settings != null)
        {
            var file = Path.Combine(m_game.Folder, "settings.json");
            File.WriteAllText(file, settings);
            ServiceSettings.Use(file);
        }
        m_game.Play();
        Assert.Equal(opens, m_game.Get<TestingController>().TryCode(Code));
        Assert.Equal(!opens, m_game.Get<TestingController>().TryCode("Other"));
        Assert.EndsWith("/data/kq4tz7m", new ServerApiConstants().GetDeleteSave);
    }

    [Fact]
    public void Without_a_code_it_stays_closed()
    {
        Start("");
        foreach (var text in new[] { "", Code }) m_game.Get<TestingController>().TryCode(text);
        Assert.Null(m_game.Find("CheatButton"));
    }

    [Fact]
    public void Everything_in_it_works()
    {
        Start(Code);
        m_game.Get<TestingController>().TryCode(Code);
        Do("CheatButton");
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        Assert.Null(m_game.Find("CheatPanel"));
        Do("CheatButton");
        var (money, tickets) = (m_game.Get<SoftCurrencyController>(), m_game.Get<SkipItCurrencyController>());
        Write("MoneyField", "250");
        Do("Add money");
        Assert.Equal(250_00, money.Value);
        Do("+ 1 billion");
        Do("- 1 billion");
        Do("- 1 billion");
        Assert.Equal(250_00, money.Value);
        Do("0, unspent");
        Assert.Equal(0, money.Value);
        Write("TicketsField", "7");
        Do("Add tickets");
        Assert.Equal(7, tickets.Value);
        Do("Spend tickets");
        Assert.Equal(0, tickets.Value);

        Write("OfferField", "no_such_offer");
        foreach (var button in new[] { "Bring back", "One more friend", "Goal reached", "Forget all", "Unload all", "Clear all" }) Do(button);
        Assert.All(m_game.Errors, error => Assert.Contains("enable CheatPanel", error));
        m_game.Errors.Clear();
        Do("Report one");
        Do("Crash now");
        Assert.Equal(2, m_game.Errors.Count);
        Do("Log");
        Assert.True(m_game.Shows("Fake Exception from TestPanel"));
        m_game.Tap("LogConsole/Page/Row/Close");

        var id = m_game.Get<FakeUserIdData>();
        Write("UserIdField", "too short");
        Do("Set");
        Assert.Equal("", id.FakeUserId);
        // As it stands in a player's letter.
        var playersId = m_game.Get<IUserIdController>().GetUserId();
        Write("UserIdField", playersId);
        Do("Set");
        Assert.Equal(playersId, id.FakeUserId);

        Do("Test breaks");
        Do("Test content");
        Assert.True(m_game.Get<AdsController>().IsDebug && m_game.Get<ICheatAssetBundlesFacade>().IsTestModeEnabled());

        Do("Marketplace");
        Assert.NotNull(m_game.Find("BusinessCreateWindow"));
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        money.Add(100_000);
        m_game.Get<ClickerController>().Upgrade();
        Do("CheatButton");
        Do("Reset");
        Assert.True(m_game.Game.IsClosed);
        m_game.Restart();
        m_game.Play();
        Assert.Equal((0, 0), (m_game.Get<ClickerController>().Level, (int)m_game.Money()));
        Assert.Equal(playersId, m_game.Get<FakeUserIdData>().FakeUserId);
    }

    private void Start(string code)
    {
        m_game.Game.State<PlatformServices>().Keys = new KeyMasterHolder { DeveloperCode = code };
        m_game.Play();
    }

    private void Do(string button)
    {
        m_game.Tap(button);
        m_game.Pass(1);
    }

    private void Write(string field, string text) => m_game.Find(field)!.Get<TextField>()!.Text = text;
}
