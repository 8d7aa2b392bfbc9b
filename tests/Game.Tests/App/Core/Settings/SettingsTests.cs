using App.Core.Currency;
using App.Core.Haptic;
using App.Core.ResetProgress;
using App.Core.Settings;
using App.Core.Windows;
using Common.EventManager;
using Common.Platform;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public sealed class SettingsTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public SettingsTests() => StartPlaying();

    public void Dispose() => m_game.Dispose();

    private bool IsReady => m_game.Get<IWindowsManager>().IsReady();
    private void StartPlaying() => Assert.True(m_game.Until(() => m_game.Shows("Income") && IsReady));

    private void OpenSettings()
    {
        EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
        m_game.Pass(1);
    }

    [Fact]
    public void The_switches_last()
    {
        PlatformServices.Current.Haptics = new Felt();
        OpenSettings();
        foreach (var well in m_game.Shown.Where(node => node.Name == "Switch").ToArray())
        {
            m_game.Tap(well);
            m_game.Pass(0.5);
        }
        m_game.Restart();
        StartPlaying();
        Assert.Equal((false, false), ((bool?)m_game.Saved("SoundData")?["m_EnableSound"], (bool?)m_game.Saved("SoundData")?["m_EnableMusic"]));
        Assert.False((bool?)m_game.Saved("HapticData")?["m_IsActive"]);
        Assert.All(((SilentDevice)m_game.Host.Sound).Players, player => Assert.Equal(0, player.Volume));
    }

    [Fact]
    public void Taps_are_felt_while_the_player_wants_it()
    {
        var felt = new Felt();
        PlatformServices.Current.Haptics = felt;
        m_game.Tap("Clicker/Tap");
        Assert.Equal(1, felt.Count);
        OpenSettings();
        m_game.Tap("Language");
        Assert.Equal(2, felt.Count);
        m_game.Get<HapticController>().SetActive(false);
        m_game.Pass(1);
        m_game.Tap("Español");
        Assert.Equal(2, felt.Count);
    }

    /// <summary>The code is for who was invited, and no store here needs to be asked for what was bought.</summary>
    [Fact]
    public void Every_row_is_there()
    {
        OpenSettings();
        foreach (var row in new[] { "Sounds", "Music", "Vibration", "Language", "Write to us", "Start over" }) Assert.True(m_game.Shows(row), row);
        Assert.False(m_game.Shows("Restore purchases"));
        m_game.Tap("SupportButton");
        Assert.StartsWith("mailto:?subject=Quorvi&body=", Assert.Single(m_game.Host.OpenedAddresses));
    }

    private sealed class Felt : IHaptics
    {
        public int Count { get; private set; }
        public void PlayConstant(float intensity, float frequency, float duration) => Count++;
        public void Vibrate(int milliseconds) { }
    }

    [Fact]
    public void A_language_is_chosen_in_its_own_letters()
    {
        OpenSettings();
        m_game.Walk("Language");
        m_game.Tap("English"); // already spoken: nothing happens
        m_game.Pass(3);
        Assert.True(m_game.Shows("Español"));
        m_game.Tap("Español");
        Assert.True(m_game.Until(() => m_game.Shows("Ingresos") && !m_game.Shows("Idioma")));
    }

    [Fact]
    public void Starting_over_needs_ten_seconds_and_takes_the_progress()
    {
        m_game.Get<SoftCurrencyController>().Add(500_00);
        EventManagerWithContextClean.Trigger<OpenResetProgressSignal>();
        m_game.Pass(9);
        m_game.Tap("ConfirmButton");
        m_game.Pass(0.5);
        Assert.Equal(500_00, m_game.Money());

        m_game.Pass(2);
        m_game.Tap("ConfirmButton");
        m_game.Pass(3);
        StartPlaying();
        Assert.Equal(0, m_game.Money());
        Assert.Empty(m_game.Errors);
    }
}
