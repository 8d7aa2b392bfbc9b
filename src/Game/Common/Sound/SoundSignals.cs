namespace Common.Sound;

/// Asks for an effect; its payload is the key.
public sealed class PlaySoundSignal : ISignal<string>;

/// The switches of the settings; the payload is the new state.
public sealed class SoundChangeSignal : ISignal<bool>;

public sealed class MusicChangeSignal : ISignal<bool>;
