namespace App.Core.Windows;

/// <summary>What the window manager needs of the game's sound.</summary>
public interface IAudioService
{
    void PlaySound(string soundKey);
}
