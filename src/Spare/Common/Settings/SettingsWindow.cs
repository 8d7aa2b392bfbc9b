using Common.Sound;
using Common.Windows;
using Common.WindowService;
using Material.Icons;

namespace Common.Settings;

/// <summary>Three switches in a window without a key.</summary>
public sealed class SettingsWindow : Window
{
    private readonly GameToggle m_Music = new(), m_Sound = new(), m_Vibration = new();

    public SettingsWindow()
    {
        Kit.Popup(Node.Named("Older settings"), out var close,
            Kit.Text(Look.Title).Says("settings", "settings/title"),
            Switch("settings/music", m_Music), Switch("settings/sound", m_Sound), Switch("settings/haptic", m_Vibration));
        close.OnClick.Add(Hide);
    }

    public void AddListeners(Action<bool> music, Action<bool> sound, Action<bool> vibration)
    {
        m_Music.AddOnValueChange(music);
        m_Sound.AddOnValueChange(sound);
        m_Vibration.AddOnValueChange(vibration);
    }

    protected override void AtBecomeShow()
    {
        var now = SoundController.Instance;
        m_Music.SetValue(now.IsMusicActive);
        m_Sound.SetValue(now.IsSoundActive);
        m_Vibration.SetValue(now.IsVibrationActive);
    }

    private static Node Switch(string key, GameToggle toggle) => Kit.Well(Kit.Text(Look.Heading).Says("settings", key).Grow(), toggle.Node);
}

/// <summary>Opens the settings, and is away while they are open.</summary>
public sealed class SettingsButton : Component
{
    private readonly HidableUIService m_Hiding = new();
    private readonly Button m_Button;

    public SettingsButton() => Kit.RoundButton(out m_Button, MaterialIconKind.Cog, Look.PlainFill, Look.Text).Attach(this);

    public void AddClickCallback(Action callback) => m_Button.OnClick.Add(callback);
    public void Hide() => m_Hiding.Hide(Node);
    public void Show() => m_Hiding.Show(Node);
}

/// <summary>Brings the two together, and tells what the player switches.</summary>
public sealed class SettingsController
{
    private readonly SettingsWindow m_Window;

    public SettingsController(SettingsButton button, SettingsWindow window)
    {
        m_Window = window;
        button.AddClickCallback(() =>
        {
            window.Show();
            button.Hide();
        });
        window.OnEndHide.Add(_ => button.Show());
        window.AddListeners(isOn => OnMusicChange?.Invoke(isOn), isOn => OnSoundChange?.Invoke(isOn), _ => { });
    }

    public event Action<bool>? OnMusicChange, OnSoundChange;

    /// <summary>True while the settings are open: taps belong to them.</summary>
    public bool BlocksClick => m_Window.Node.ActiveInHierarchy;
}
