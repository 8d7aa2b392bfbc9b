using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using Xunit;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Engine.Tests.Hosts;

/// <summary>The real window on a system without a display: the events are ours.</summary>
public sealed unsafe class DesktopHostTests : IDisposable
{
    private readonly DesktopHost m_host;
    private readonly SDL_Window* m_window;

    public DesktopHostTests()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        m_host = new DesktopHost(new DesktopSettings("Test", "test", "", ""));
        using var windows = SDL_GetWindows()!;
        m_window = windows[0];
        m_host.TakeEvents();
        Draw(SKColors.Black);
        m_host.TakeEvents();
        m_host.TakeEvents();
    }

    public void Dispose() => m_host.Dispose();

    [Theory]
    [InlineData(720, 1480, 360, 740, 720, 1480)]
    [InlineData(720, 1480, 0, 1480, 0, 0)]
    [InlineData(1000, 740, 500, 370, 720, 1480)]
    [InlineData(1000, 740, 320, 0, 0, 2960)]
    [InlineData(360, 1000, 180, 500, 720, 1480)]
    public void A_press_is_on_the_canvas_whatever_the_window_s_size(int width, int height, float x, float y, float canvasX, float canvasY)
    {
        Resize(width, height);
        var press = new SDL_MouseButtonEvent { type = SDL_EVENT_MOUSE_BUTTON_DOWN, button = (byte)SDL_BUTTON_LEFT, x = x, y = y };

        var seen = Assert.IsType<HostEvent.PointerPressed>(Assert.Single(Feed(new SDL_Event { button = press })));

        Assert.Equal(canvasX, seen.Position.X, 2f);
        Assert.Equal(canvasY, seen.Position.Y, 2f);
    }

    [Theory]
    [InlineData(SDL_EVENT_WINDOW_MINIMIZED, SDL_EVENT_WINDOW_RESTORED)]
    [InlineData(SDL_EVENT_WINDOW_HIDDEN, SDL_EVENT_WINDOW_SHOWN)]
    [InlineData(SDL_EVENT_WINDOW_OCCLUDED, SDL_EVENT_WINDOW_EXPOSED)]
    public void Out_of_sight_there_is_nothing_to_draw_on(SDL_EventType gone, SDL_EventType back)
    {
        Assert.Equal([new HostEvent.Visible(false)], Feed(Window(gone)));
        Assert.Null(m_host.Screen);
        Assert.Equal([new HostEvent.Visible(true)], Feed(Window(back)));
        Assert.NotNull(m_host.Screen);
    }

    [Fact]
    public void Fingers_have_numbers_that_are_used_again()
    {
        Assert.Equal([0, 1, 0, 0, 1], new[]
        {
            Finger(SDL_EVENT_FINGER_DOWN, 71), Finger(SDL_EVENT_FINGER_DOWN, 72), Finger(SDL_EVENT_FINGER_UP, 71),
            Finger(SDL_EVENT_FINGER_DOWN, 73), Finger(SDL_EVENT_FINGER_MOTION, 72),
        }.Select(finger => Feed(finger).Single() switch
        {
            HostEvent.PointerPressed pressed => pressed.Pointer,
            HostEvent.PointerMoved moved => moved.Pointer,
            HostEvent.PointerReleased released => released.Pointer,
            _ => -1,
        }));
        // The system took the finger away: what it pressed is not tapped.
        var cancelled = (HostEvent.PointerReleased)Feed(Finger(SDL_EVENT_FINGER_CANCELED, 73)).Single();
        Assert.False(new Rect(0, 0, Canvas.Units.X, Canvas.Units.Y).Contains(cancelled.Position));
    }

    [Fact]
    public void Typing_arrives_as_keys_and_as_text()
    {
        var key = new SDL_KeyboardEvent { type = SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_V, mod = SDL_Keymod.SDL_KMOD_LCTRL | SDL_Keymod.SDL_KMOD_NUM };
        var word = Marshal.StringToCoTaskMemUTF8("東京");
        var text = new SDL_TextInputEvent { type = SDL_EVENT_TEXT_INPUT, text = (byte*)word };

        Assert.Equal([new HostEvent.KeyPressed(Key.V, KeyModifiers.Control), new HostEvent.TextTyped("東京")],
            Feed(new SDL_Event { key = key }, new SDL_Event { text = text }));
        Marshal.FreeCoTaskMem(word);
    }

    [Fact]
    public void What_was_drawn_stays_until_the_window_changes_its_size()
    {
        Assert.False(Draw(SKColors.Red));
        Resize(300, 640);
        Assert.True(Draw(SKColors.Red));
        Assert.Equal(new SKSizeI(300, 640), m_host.Screen!.Size);
        Assert.False(Draw(SKColors.Red));

        // There and back between two frames: the window is empty all the same.
        Resize(200, 430, andBack: true);
        Assert.False(m_host.Screen.HasPicture);
    }

    [Fact]
    public void Sounds_end_repeat_and_wait()
    {
        var blip = new Sound("blip", new short[2205], 1, 44100);
        using var once = m_host.Sound.CreatePlayer();
        using var again = m_host.Sound.CreatePlayer();
        using var waiting = m_host.Sound.CreatePlayer();
        once.Clip = again.Clip = blip;
        // Not over before a busy computer comes to pausing it.
        waiting.Clip = new Sound("long", new short[220500], 1, 44100);
        again.Loop = true;

        once.Play();
        again.Play();
        waiting.Play();
        waiting.Pause();
        Assert.True(once.IsPlaying);
        for (var end = m_host.Now + 5; once.IsPlaying && m_host.Now < end; m_host.Rest(0.01)) m_host.TakeEvents();

        Assert.False(once.IsPlaying);
        Assert.True(again.IsPlaying);
        Assert.False(waiting.IsPlaying);
        waiting.Resume();
        Assert.True(waiting.IsPlaying);
    }

    [Fact]
    public void Out_of_sight_sounds_wait()
    {
        // The game may be minimised before it first asks for a sound.
        Feed(Window(SDL_EVENT_WINDOW_MINIMIZED));
        using var blip = m_host.Sound.CreatePlayer();
        blip.Clip = new Sound("blip", new short[2205], 1, 44100);
        blip.Play();
        Wait(0.5);
        Assert.True(blip.IsPlaying);
        Feed(Window(SDL_EVENT_WINDOW_RESTORED));
        Wait(5);
        Assert.False(blip.IsPlaying);

        void Wait(double seconds)
        {
            for (var end = m_host.Now + seconds; blip.IsPlaying && m_host.Now < end; m_host.Rest(0.01)) m_host.TakeEvents();
        }
    }

    [Fact]
    public void Sounds_go_on_when_the_system_s_sound_starts_anew()
    {
        using var call = m_host.Sound.CreatePlayer();
        call.Clip = new Sound("call", new short[3 * 44100], 1, 44100);
        call.Play();
        m_host.TakeEvents();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        Assert.Null(SDL_GetCurrentAudioDriver());

        for (var end = m_host.Now + 20; call.IsPlaying && m_host.Now < end; m_host.Rest(0.01)) m_host.TakeEvents();

        Assert.Equal("dummy", SDL_GetCurrentAudioDriver());
        Assert.False(call.IsPlaying);
    }

    /// <summary>The window has as many units as before, but more or fewer pixels.</summary>
    [Fact]
    public void On_a_monitor_with_another_scale_the_window_is_drawn_anew()
    {
        Assert.True(m_host.Screen!.HasPicture);
        Assert.Equal([new HostEvent.PressesLost()], Feed(Window(SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED)));
        Assert.False(m_host.Screen.HasPicture);
    }

    [Fact]
    public void Another_size_of_the_window_ends_what_is_pressed()
    {
        SDL_SetWindowSize(m_window, 500, 900);
        Assert.Contains(new HostEvent.PressesLost(), m_host.TakeEvents());
    }

    [Fact]
    public void While_the_window_is_held_the_game_plays_on_and_finds_no_events()
    {
        var frames = 0;
        m_host.WhileHeld(() =>
        {
            frames++;
            Assert.Empty(m_host.TakeEvents());
            Push(Held);
        });
        Push(new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_V } });

        Push(Held);
        Push(Held);

        Assert.Equal(2, frames);
        Assert.Contains(new HostEvent.KeyPressed(Key.V), m_host.TakeEvents());
    }

    [Fact]
    public void A_frame_that_fails_while_the_window_is_held_fails_afterwards()
    {
        var frames = 0;
        m_host.WhileHeld(() => { frames++; throw new InvalidOperationException("no room"); });

        Push(Held);
        Push(Held);

        Assert.Equal(1, frames);
        Assert.Equal("no room", Assert.Throws<InvalidOperationException>(() => m_host.TakeEvents()).Message);
    }

    private IReadOnlyList<HostEvent> Feed(params SDL_Event[] events)
    {
        foreach (var sent in events) Push(sent);
        return m_host.TakeEvents();
    }

    private static void Push(SDL_Event sent) => SDL_PushEvent(&sent);

    private void Resize(int width, int height, bool andBack = false)
    {
        int oldWidth, oldHeight;
        SDL_GetWindowSize(m_window, &oldWidth, &oldHeight);
        SDL_SetWindowMinimumSize(m_window, 1, 1);
        SDL_SetWindowSize(m_window, width, height);
        if (andBack) SDL_SetWindowSize(m_window, oldWidth, oldHeight);
        m_host.TakeEvents();
    }

    /// <summary>Answers whether nothing of the last picture was left.</summary>
    private bool Draw(SKColor color)
    {
        m_host.Screen!.Begin(out var isNew).Clear(color);
        m_host.Screen.Present([new SKRectI(0, 0, m_host.Screen.Size.Width, m_host.Screen.Size.Height)]);
        return isNew;
    }

    /// <summary>What SDL says while the system does not let go of the program.</summary>
    private static SDL_Event Held => new() { window = new SDL_WindowEvent { type = SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } };
    private static SDL_Event Window(SDL_EventType kind) => new() { window = new SDL_WindowEvent { type = kind } };
    private static SDL_Event Finger(SDL_EventType kind, ulong id) =>
        new() { tfinger = new SDL_TouchFingerEvent { type = kind, fingerID = (SDL_FingerID)id, x = 0.5f, y = 0.5f } };
}
