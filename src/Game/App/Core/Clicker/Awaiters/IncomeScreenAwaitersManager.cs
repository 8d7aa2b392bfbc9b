using System.Collections;
using App.Core.Clicker.Controller;
using App.Core.Settings;

namespace App.Core.Clicker.Awaiters;

/// Opens the popups that features ask for, the most important on top, when the screen is free.
public sealed class IncomeScreenAwaitersManager(IWindowsManager windowsManager, ClickerController clicker, ISettingsWindowStatus settings)
{
    private const string ShopWindow = "ShopWindow";

    private readonly Dictionary<int, IncomeScreenAwaiterConfig> m_Awaiters = [];
    private readonly HashSet<string> m_AwaitersNoRestrictionsOpenedWindows = [];
    private readonly Dictionary<bool, TaskHandle> m_Waits = [];

    /// Nothing waits, and nothing would be disturbed.
    public bool IsReady => IsFree(onlyOnIncomeScreen: false) && m_Awaiters.Count == 0;

    public void TryOpen(IncomeScreenAwaiterConfig config)
    {
        Log.Info(null, $"{nameof(IncomeScreenAwaitersManager)}: try open - {config.WindowKey}");
        m_Awaiters[config.Priority] = config;
        RestartCoroutines();
    }

    public void OnAwaiterClose(string windowKey) => m_AwaitersNoRestrictionsOpenedWindows.Remove(windowKey);

    public void GetFocus()
    {
        if (m_Awaiters.Count > 0) RestartCoroutines();
    }

    public void LostFocus()
    {
        foreach (var wait in m_Waits.Values) wait.Stop();
        m_Waits.Clear();
    }

    private void RestartCoroutines()
    {
        LostFocus();
        Start(onlyOnIncomeScreen: false);
        Start(onlyOnIncomeScreen: true);
    }

    private void Start(bool onlyOnIncomeScreen)
    {
        var group = m_Awaiters.Values.Where(config => config.ShowOnlyOnIncomeScreen == onlyOnIncomeScreen).ToArray();
        if (group.Length > 0) m_Waits[onlyOnIncomeScreen] = GlobalCoroutineProvider.DoCoroutine(OpenWhenFree(group, onlyOnIncomeScreen));
    }

    private IEnumerator OpenWhenFree(IncomeScreenAwaiterConfig[] group, bool onlyOnIncomeScreen)
    {
        while (!IsFree(onlyOnIncomeScreen))
        {
            Log.Info(null, $"{nameof(IncomeScreenAwaitersManager)}: Waiting for windows to open, is restricted: {onlyOnIncomeScreen}{string.Concat(group.Select(config => "\n" + config.WindowKey))}");
            yield return Wait.Seconds(1);
        }

        foreach (var config in m_Awaiters.Values.Where(config => !config.IsFeatureActive).ToArray())
        {
            m_Awaiters.Remove(config.Priority);
            Log.Info(null, $"{nameof(IncomeScreenAwaitersManager)}: awaiter {config.WindowKey} is disabled during waiting");
        }

        // The last ones go in first, hidden, so that each shows when the one above it closes.
        var order = group.Where(config => config.IsFeatureActive).OrderByDescending(config => config.Priority).ToArray();
        for (var i = 0; i < order.Length; i++)
            TryProcessWindow(order[i].Priority, i < order.Length - 1 ? windowsManager.AddHiddenWindow : windowsManager.Open);
    }

    private void TryProcessWindow(int priority, Func<string, Action?, bool> open)
    {
        if (!m_Awaiters.TryGetValue(priority, out var config)) return;
        // One that did not open stays in the queue and blocks nobody.
        if (!open(config.WindowKey, config.UpdateWindowAction)) return;
        if (!config.ShowOnlyOnIncomeScreen) m_AwaitersNoRestrictionsOpenedWindows.Add(config.WindowKey);
        m_Awaiters.Remove(priority);
        config.OnOpenedAction?.Invoke();
    }

    private bool IsFree(bool onlyOnIncomeScreen) =>
        windowsManager.IsReady() && !settings.IsActive && !windowsManager.HasWindow(ShopWindow) && m_AwaitersNoRestrictionsOpenedWindows.Count == 0
        && (clicker.Check() || (!onlyOnIncomeScreen && !clicker.IsWindowActive));
}
