using Common.EventManager;
using Common.Sound;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public sealed class SoundControllerTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public SoundControllerTests()
    {
        Assert.IsType<MockSoundController>(SoundController.Instance);
        // Another thread reads it.
        Assert.True(SpinWait.SpinUntil(() => m_game.Until(() => Heard("music_background") == 1, 0.1), TimeSpan.FromSeconds(20)));
    }

    public void Dispose() => m_game.Dispose();

    private List<ISoundPlayer> Players => ((SilentDevice)m_game.Host.Sound).Players;
    private ISoundPlayer Music => Players.Single(player => player.Clip?.Name == "music_background");
    private int Heard(string name) => Players.Count(player => player is { IsPlaying: true, Volume: > 0 } && player.Clip?.Name == name);

    [Fact]
    public void The_switches_silence_what_they_name()
    {
        EventManagerWithContextClean.Trigger<PlaySoundSignal, string>("sound_reward");
        Assert.Equal(1, Heard("sound_reward"));

        EventManagerWithContextClean.Trigger<SoundChangeSignal, bool>(false);
        SoundController.Instance.PlaySound("sound_coins");
        Assert.Equal((0, 1), (Heard("sound_coins"), Heard("music_background")));

        EventManagerWithContextClean.Trigger<MusicChangeSignal, bool>(false);
        Assert.Equal((0f, true), (Music.Volume, Music.IsPlaying));
        EventManagerWithContextClean.Trigger<MusicChangeSignal, bool>(true);
        Assert.Equal(1, Heard("music_background"));
    }

    [Fact]
    public void A_sound_without_layering_waits_for_its_end()
    {
        for (var i = 0; i < 3; i++) SoundController.Instance.PlaySound("sound_coins", canLayerOnItself: false);
        Assert.Equal(1, Heard("sound_coins"));
        m_game.Pass(1.25);
        SoundController.Instance.PlaySound("sound_coins", canLayerOnItself: false);
        Assert.Equal(1, Heard("sound_coins"));
    }

    [Fact]
    public void Loops_play_for_their_time_and_rest_with_the_game()
    {
        SoundController.Instance.PlayLoopSound("sound_open", 2);
        SoundController.Instance.PlayLoopSound("sound_click", 0);
        m_game.Pass(1);
        SoundController.Instance.PauseLoopedSounds();
        m_game.Pass(60);
        Assert.Equal(0, Heard("sound_open"));
        SoundController.Instance.UnpauseLoopedSounds();
        Assert.Equal(1, Heard("sound_open"));
        m_game.Pass(2);
        Assert.Equal((0, 1), (Heard("sound_open"), Heard("sound_click")));
        SoundController.Instance.Stop("sound_click", 0.1f);
        m_game.Frame();
        Assert.Equal(1, Heard("sound_click"));
        for (var i = 0; i < 60; i++) m_game.Frame();
        Assert.Equal(0, Heard("sound_click"));
    }
}
