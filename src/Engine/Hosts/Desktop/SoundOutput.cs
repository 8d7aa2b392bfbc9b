using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Plays sounds on the computer's sound device, any number at once. When the system's sound starts anew, the device is opened again.</summary>
internal sealed unsafe class SoundOutput : ISoundDevice
{
    /// <summary>Some headsets need a while before they take the first sound.</summary>
    private const double LongestPause = 5;
    private const double SecondsBetweenTries = 2;
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(1);

    private readonly List<Player> m_playing = [];
    /// <summary>None while the system has no sound.</summary>
    private SDL_AudioDeviceID m_device;
    private Task<SDL_AudioDeviceID>? m_search;
    /// <summary>A search that was waited for once, in vain.</summary>
    private Task? m_slow;
    private float m_volume = 1;
    private bool m_rests;
    private double m_now = SystemClock.Now, m_lastLook;
    /// <summary>For how long the device has taken nothing.</summary>
    private double m_pause;

    private SoundOutput(SDL_AudioDeviceID device) => m_device = device;

    /// <summary>None when the computer has no sound device. A system that does not answer may have one later.</summary>
    public static SoundOutput? Open()
    {
        string? problem = null;
        var search = Task.Factory.StartNew(() =>
        {
            var device = OpenDevice();
            problem = SDL_GetError();
            return device;
        }, TaskCreationOptions.LongRunning);
        if (!search.Wait(s_patience)) return new SoundOutput(0) { m_search = search, m_slow = search };
        if (search.Result != 0) return new SoundOutput(search.Result);
        Log.Info(typeof(SoundOutput), $"no sound: {problem}");
        return null;
    }

    public float Volume
    {
        get => m_volume;
        set
        {
            m_volume = Math.Clamp(value, 0, 1);
            if (m_device != 0) SDL_SetAudioDeviceGain(m_device, m_volume);
        }
    }

    public ISoundPlayer CreatePlayer()
    {
        if (m_search != m_slow && m_search?.Wait(s_patience) == false) m_slow = m_search;
        return new Player(this);
    }

    /// <summary>Hands the device the next stretch of each sound; called every frame.</summary>
    public void Feed()
    {
        var passed = SystemClock.Now - m_now;
        m_now += passed;
        if (m_device == 0) Search();
        // A long frame says nothing about the device.
        m_pause = m_rests || m_playing.Count == 0 ? 0 : m_pause + Math.Min(passed, 0.1);
        for (var i = m_playing.Count - 1; i >= 0; i--) m_playing[i].Feed();
        if (m_device != 0 && IsGone()) Leave();
    }

    /// <summary>Holds all sounds where they are, or lets them go on.</summary>
    public void Rest(bool rest)
    {
        m_rests = rest;
        if (m_device == 0) return;
        if (rest) SDL_PauseAudioDevice(m_device);
        else SDL_ResumeAudioDevice(m_device);
    }

    /// <summary>Whether it came to an end in that time.</summary>
    public bool Finish(TimeSpan patience)
    {
        if (m_search?.Wait(patience) == false) return false;
        // A sound system that hangs holds up this, too.
        return Task.Run(() => CloseDevice(m_device)).Wait(patience);
    }

    /// <summary>Some systems tell that it is gone, with others it takes no more sound.</summary>
    private bool IsGone()
    {
        if (m_pause > LongestPause) return true;
        if (m_now < m_lastLook + 1) return false;
        m_lastLook = m_now;
        using var devices = SDL_GetAudioPlaybackDevices();
        return devices is not { Count: > 0 };
    }

    private void Leave()
    {
        Log.Info(this, "the sound device is gone");
        foreach (var player in m_playing) player.Unbind();
        var gone = m_device;
        m_device = 0;
        m_search = Task.Run(() => Reopen(gone));
    }

    private void Search()
    {
        if (m_search is not { IsCompleted: true }) return;
        if (m_search.Result == 0)
        {
            if (m_now < m_lastLook + SecondsBetweenTries) return;
            m_lastLook = m_now;
            m_search = Task.Run(() => Reopen(0));
            return;
        }
        m_device = m_search.Result;
        m_search = null;
        m_pause = 0;
        Volume = m_volume;
        Rest(m_rests);
        foreach (var player in m_playing) player.Bind();
    }

    /// <summary>Beside the game: a system that is just starting may take long to answer.</summary>
    private static SDL_AudioDeviceID Reopen(SDL_AudioDeviceID gone)
    {
        CloseDevice(gone);
        return OpenDevice();
    }

    private static SDL_AudioDeviceID OpenDevice()
    {
        var device = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null) : 0;
        // While it is away, another one would go past the player's settings, and keep it from coming back.
        if (device != 0) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
        return device;
    }

    private static void CloseDevice(SDL_AudioDeviceID device)
    {
        if (device != 0) SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private sealed class Player : ISoundPlayer
    {
        /// <summary>Sound that is handed over ahead: more than the longest frame, so that a loading game does not stutter.</summary>
        private const double SecondsAhead = 2;

        private readonly SoundOutput m_output;
        private readonly SDL_AudioStream* m_stream;
        private Sound? m_clip;
        private float m_volume = 1, m_pitch = 1;
        /// <summary>The first sample that the device does not have yet.</summary>
        private int m_next;
        /// <summary>What it had to play after the last frame.</summary>
        private int m_queued;
        private bool m_allGiven;

        public Player(SoundOutput output)
        {
            m_output = output;
            SDL_AudioSpec format = new() { format = SDL_AUDIO_S16, channels = 2, freq = 44100 };
            m_stream = SDL_CreateAudioStream(&format, null);
            // It outlives the device.
            SDL_SetBooleanProperty(SDL_GetAudioStreamProperties(m_stream), SDL_PROP_AUDIOSTREAM_AUTO_CLEANUP_BOOLEAN, false);
        }

        public Sound? Clip
        {
            get => m_clip;
            set
            {
                if (m_clip == value) return;
                Stop();
                m_clip = value;
                if (value == null) return;
                SDL_AudioSpec format = new() { format = SDL_AUDIO_S16, channels = value.Channels, freq = value.Rate };
                SDL_SetAudioStreamFormat(m_stream, &format, null);
            }
        }

        public float Volume { get => m_volume; set { m_volume = value; SDL_SetAudioStreamGain(m_stream, Math.Max(0, value)); } }
        public float Pitch { get => m_pitch; set { m_pitch = value; SDL_SetAudioStreamFrequencyRatio(m_stream, Math.Clamp(value, 0.01f, 100)); } }
        public bool Loop { get; set; }
        public bool IsPlaying { get; private set; }

        public void Play()
        {
            Stop();
            Resume();
        }

        public void Stop()
        {
            Pause();
            SDL_ClearAudioStream(m_stream);
            m_next = m_queued = 0;
            m_allGiven = false;
        }

        /// <summary>A stream apart from the device keeps its place.</summary>
        public void Pause()
        {
            if (!IsPlaying) return;
            IsPlaying = false;
            m_output.m_playing.Remove(this);
            Unbind();
        }

        public void Resume()
        {
            if (IsPlaying || m_clip == null || m_clip.Samples.Length == 0) return;
            IsPlaying = true;
            m_output.m_playing.Add(this);
            Bind();
            Feed();
        }

        public void Bind()
        {
            if (m_output.m_device != 0) SDL_BindAudioStream(m_output.m_device, m_stream);
        }

        public void Unbind() => SDL_UnbindAudioStream(m_stream);

        public void Feed()
        {
            var samples = m_clip!.Samples;
            var wanted = (int)(SecondsAhead * m_clip.Rate * Math.Max(1, m_pitch)) * m_clip.Channels;
            var queued = SDL_GetAudioStreamQueued(m_stream);
            if (queued != m_queued) m_output.m_pause = 0;
            for (var missing = wanted - queued / sizeof(short); missing > 0 && !m_allGiven;)
            {
                var count = Math.Min(missing, samples.Length - m_next);
                fixed (short* first = &samples[m_next]) SDL_PutAudioStreamData(m_stream, (nint)first, count * sizeof(short));
                missing -= count;
                m_next += count;
                if (m_next < samples.Length) continue;
                m_next = 0;
                if (Loop) continue;
                m_allGiven = true;
                SDL_FlushAudioStream(m_stream);
            }
            m_queued = SDL_GetAudioStreamQueued(m_stream);
            if (m_allGiven && SDL_GetAudioStreamAvailable(m_stream) == 0) Stop();
        }

        public void Dispose()
        {
            Pause();
            // Not beside a device that is just being opened, which may take longer than the program has left.
            if (m_output.m_search == null) SDL_DestroyAudioStream(m_stream);
        }
    }
}
