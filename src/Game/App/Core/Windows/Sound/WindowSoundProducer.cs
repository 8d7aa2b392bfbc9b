namespace App.Core.Windows;

/// <summary>A window that starts to move is heard.</summary>
public sealed class WindowSoundProducer(IAudioService audioService) : IWindowStatementObserver
{
    public void NotifyOnStateChanged(string windowKey, string stateKey)
    {
        if (stateKey is WindowStates.Opening or WindowStates.Revealing or WindowStates.Hiding or WindowStates.Closing)
            audioService.PlaySound(new SoundInfo("sound_open", Category: "UI"));
    }
}
