using System.Collections;
using App.Core.Clicker.Controller;
using App.Core.Settings;

namespace App.Core.Clicker.Awaiters;

/// <summary>Opens the popups that features ask for, the most important on top, when the screen is free.</summary>
public sealed class IncomeScreenAwaitersManager(IWindowsManager windowsManager, ClickerController clicker, ISettingsWindowStatus settings)
{
    private const string ShopWindow = "ShopWindow";

    /// <summary>Two of the same priority share one place: the later one counts.</summary>
    private readonly SortedDictionary<int, IncomeScreenAwaiterConfig> m_Awaiters = [];
    /// <summary>Open popups that may appear anywhere; the others wait until they are closed.</summary>
    private readonly HashSet<string> m_AwaitersNoRestrictionsOpenedWindows = [];
    private readonly HashSet<string> m_Opened = [];
    private TaskHandle? m_Wait;

    /// <summary>Nothing waits, and nothing would be disturbed.</summary>
    public bool IsReady => IsFree(onlyOnIncomeScreen: false) && !m_Awaiters.Values.Any(CanOpen);

    /// <summary>The player has a popup before him that came by itself.</summary>
    public bool IsPopupOpen => m_Opened.Any(windowsManager.HasWindowInStack);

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

    public void LostFocus() => m_Wait?.Stop();

    private void RestartCoroutines()
    {
        m_Wait?.Stop();
        m_Wait = GlobalCoroutineProvider.DoCoroutine(OpenWhenFree());
    }

    private IEnumerator OpenWhenFree()
    {
        // A more important popup may be asked for in the same frame.
        yield return Wait.EndOfFrame;
        for (var isFirst = true; ; isFirst = false)
        {
            foreach (var config in m_Awaiters.Values.Where(config => !config.IsFeatureActive).ToArray())
            {
                m_Awaiters.Remove(config.Priority);
                Log.Info(null, $"{nameof(IncomeScreenAwaitersManager)}: awaiter {config.WindowKey} is disabled during waiting");
            }
            OpenAll(onlyOnIncomeScreen: false);
            OpenAll(onlyOnIncomeScreen: true);
            if (m_Awaiters.Count == 0) yield break;
            if (isFirst) TellWhoWaits();
            yield return Wait.Seconds(1);
        }
    }

    private void TellWhoWaits()
    {
        foreach (var group in m_Awaiters.Values.GroupBy(config => config.ShowOnlyOnIncomeScreen))
        {
            var keys = string.Concat(group.Select(config => "\n" + config.WindowKey));
            Log.Info(null, $"{nameof(IncomeScreenAwaitersManager)}: Waiting for windows to open, is restricted: {group.Key}{keys}");
        }
    }

    private void OpenAll(bool onlyOnIncomeScreen)
    {
        // The last ones go in first, hidden, so that each shows when the one above it closes.
        var order = m_Awaiters.Values
            .Where(config => config.ShowOnlyOnIncomeScreen == onlyOnIncomeScreen && CanOpen(config) && IsFree(onlyOnIncomeScreen))
            .Reverse()
            .ToArray();
        for (var i = 0; i < order.Length; i++) TryProcessWindow(order[i], i < order.Length - 1 ? windowsManager.AddHiddenWindow : windowsManager.Open);
    }

    private void TryProcessWindow(IncomeScreenAwaiterConfig config, Func<string, Action?, bool> open)
    {
        if (!open(config.WindowKey, Fill)) return;
        m_Opened.Add(config.WindowKey);
        if (!config.ShowOnlyOnIncomeScreen) m_AwaitersNoRestrictionsOpenedWindows.Add(config.WindowKey);
        m_Awaiters.Remove(config.Priority);
        config.OnOpenedAction?.Invoke();

        void Fill()
        {
            Runtime.Current.Pointer.ComeUnasked();
            config.UpdateWindowAction?.Invoke();
        }
    }

    /// <summary>A popup whose window is missing or open stays in the queue; the others pass it.</summary>
    private bool CanOpen(IncomeScreenAwaiterConfig config) => windowsManager.HasWindow(config.WindowKey) && !windowsManager.HasWindowInStack(config.WindowKey);

    private bool IsFree(bool onlyOnIncomeScreen) =>
        windowsManager.IsReady() && !settings.IsActive && !windowsManager.HasWindowInStack(ShopWindow)
        // Some features never tell that theirs was closed.
        && !m_AwaitersNoRestrictionsOpenedWindows.Any(windowsManager.HasWindowInStack)
        // No popup covers a heist or a match.
        && windowsManager.WindowsInStackCount == 0
        && (clicker.Check() || !onlyOnIncomeScreen && !clicker.IsWindowActive);
}
