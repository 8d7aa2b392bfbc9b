namespace App.Core.Windows;

/// What the window manager needs of the game's sound.
public interface IAudioService
{
    void PlaySound(string soundKey);
}
