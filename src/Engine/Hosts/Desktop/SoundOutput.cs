using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Plays sounds on the computer's sound device, any number at once.</summary>
internal sealed unsafe class SoundOutput : ISoundDevice, IDisposable
{
    private readonly SDL_AudioDeviceID m_device;
    private readonly List<Player> m_playing = [];
    private float m_volume = 1;

    private SoundOutput(SDL_AudioDeviceID device) => m_device = device;

    /// <summary>None when the computer has no sound device.</summary>
    public static SoundOutput? Open()
    {
        var device = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null) : 0;
        if (device != 0) return new SoundOutput(device);
        Log.Info(typeof(SoundOutput), $"no sound: {SDL_GetError()}");
        return null;
    }

    public float Volume
    {
        get => m_volume;
        set { m_volume = Math.Clamp(value, 0, 1); SDL_SetAudioDeviceGain(m_device, m_volume); }
    }

    public ISoundPlayer CreatePlayer() => new Player(this);

    /// <summary>Hands the device the next stretch of each sound; called every frame.</summary>
    public void Feed()
    {
        for (var i = m_playing.Count - 1; i >= 0; i--) m_playing[i].Feed();
    }

    /// <summary>Holds all sounds where they are, or lets them go on.</summary>
    public void Rest(bool rest)
    {
        if (rest) SDL_PauseAudioDevice(m_device);
        else SDL_ResumeAudioDevice(m_device);
    }

    public void Dispose()
    {
        SDL_CloseAudioDevice(m_device);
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
        private bool m_allGiven;

        public Player(SoundOutput output)
        {
            m_output = output;
            SDL_AudioSpec format = new() { format = SDL_AUDIO_S16, channels = 2, freq = 44100 };
            m_stream = SDL_CreateAudioStream(&format, null);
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
            m_next = 0;
            m_allGiven = false;
        }

        /// <summary>A stream apart from the device keeps its place.</summary>
        public void Pause()
        {
            if (!IsPlaying) return;
            IsPlaying = false;
            m_output.m_playing.Remove(this);
            SDL_UnbindAudioStream(m_stream);
        }

        public void Resume()
        {
            if (IsPlaying || m_clip == null || m_clip.Samples.Length == 0) return;
            IsPlaying = true;
            m_output.m_playing.Add(this);
            SDL_BindAudioStream(m_output.m_device, m_stream);
            Feed();
        }

        public void Feed()
        {
            var samples = m_clip!.Samples;
            var wanted = (int)(SecondsAhead * m_clip.Rate * Math.Max(1, m_pitch)) * m_clip.Channels;
            for (var missing = wanted - SDL_GetAudioStreamQueued(m_stream) / sizeof(short); missing > 0 && !m_allGiven;)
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
            if (m_allGiven && SDL_GetAudioStreamAvailable(m_stream) == 0) Stop();
        }

        public void Dispose()
        {
            Pause();
            SDL_DestroyAudioStream(m_stream);
        }
    }
}
