namespace App.Core.ServerTime.Runtime;

/// <summary>The developer's switch from the game clock to the computer's own.</summary>
public sealed class ServerTimeCheatToggle(AnimatedSliderToggle toggle) : Component
{
    private readonly AnimatedSliderToggle m_AdsDebugToggle = toggle;

    protected override void OnCreated()
    {
        m_AdsDebugToggle.ShowValue(Runtime.Preferences.GetInt(ServerTimeController.LocalTimeKey) == 1);
        m_AdsDebugToggle.AddOnToggle(Switch);
    }

    protected override void OnDestroyed() => m_AdsDebugToggle.RemoveOnToggle(Switch);

    private void Switch(bool isOn)
    {
        Runtime.Preferences.SetInt(ServerTimeController.LocalTimeKey, isOn ? 1 : 0);
        Runtime.Preferences.Save();
        ServerTimeController.SetLocalTimeEnabled(isOn);
    }
}
