using Common.Settings;
using Common.Sound;
using Common.Windows;
using Engine;

namespace Samples;

/// <summary>Settings in a window that needs neither a key nor a manager.</summary>
public sealed class SwitchesSample()
    : GameSample("The button gives way to its window, and comes back when that has gone. Who wants to know hears of each switch.")
{
    protected override void OnCreated()
    {
        var button = Stage.Add(new SettingsButton());
        button.Node.At(0.5f, 0.5f);
        var windows = Node.Add(new WindowsController(new SettingsWindow()));
        if (!windows.TryGetWindow<SettingsWindow>(out var window)) return;
        var settings = new SettingsController(button, window);
        settings.OnMusicChange += isOn => Say($"music is {(isOn ? "on" : "off")}");
        settings.OnSoundChange += isOn => Say($"sound is {(isOn ? "on" : "off")}");

        CallLater(() => button.Node.Get<Button>()!.Press(), 1);
        CallLater(() =>
        {
            Say($"the window is open, and {(settings.BlocksClick && windows.BlocksClick ? "has the taps to itself" : "lets taps through")}");
            foreach (var toggle in window.Node.GetAllInChildren<Toggle>()) toggle.IsOn = !toggle.IsOn;
        }, 2);
        CallLater(window.Hide, 4);
        CallLater(() =>
        {
            Say($"the button is {(button.Node.ActiveSelf ? "back" : "away")}");
            UntrackedSound.Play("sound_open", seconds: 1);
        }, 5);
    }
}
