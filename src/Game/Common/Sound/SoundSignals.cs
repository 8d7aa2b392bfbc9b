namespace Common.Sound;

/// Asks for an effect; its payload is the key.
public sealed class PlaySoundSignal;

/// The switches of the settings; the payload is the new state.
public sealed class SoundChangeSignal;

public sealed class MusicChangeSignal;
