namespace Common.Sound;

/// <summary>Asks for an effect; its payload is the key.</summary>
public sealed class PlaySoundSignal : ISignal<string>;

/// <summary>The switches of the settings; the payload is the new state.</summary>
public sealed class SoundChangeSignal : ISignal<bool>;

public sealed class MusicChangeSignal : ISignal<bool>;
