using System.Numerics;
using App.Core.Alerts;

namespace App.Core.UI;

/// <summary>The tabs at the bottom of the screen. Each tells its feature to show or hide its screen.</summary>
public sealed partial class MainCanvasBottomPanelView : Component
{
    private const string FirstTab = "Clicker";
    private const float Offset = 40;
    private const double SecondsToComeIn = 0.12;

    private int m_Open;

    private sealed record Tab(string Name, Toggle Toggle, AlertBadge Badge, Action<bool> Tell, Action<bool> Paint);

    public void Init()
    {
        foreach (var tab in m_Tabs)
            tab.Toggle.OnChanged.ReplaceAll(isOn =>
            {
                TriggerToggleEvent(tab, isOn);
                if (isOn) ComeIn(Array.IndexOf(m_Tabs, tab));
            });
        m_Open = Array.FindIndex(m_Tabs, tab => tab.Name == FirstTab);
        SetInitialActiveToggle(FirstTab);
    }

    /// <summary>The bar shows this tab from the start; the features have yet to hear it.</summary>
    private void SetInitialActiveToggle(string tabName)
    {
        foreach (var tab in m_Tabs) TriggerToggleEvent(tab, tab.Name == tabName);
    }

    /// <summary>The screen comes from the side of its tab.</summary>
    private void ComeIn(int tab)
    {
        var offset = new Vector2(tab > m_Open ? Offset : -Offset, 0);
        m_Open = tab;
        foreach (var screen in Node.Parent!.Children)
        {
            if (screen == Node || !screen.ActiveSelf) continue;
            screen.AnchoredPosition = offset;
            Tween.Move(screen, Vector2.Zero, SecondsToComeIn);
        }
    }

    private static void TriggerToggleEvent(Tab tab, bool isOpen)
    {
        tab.Paint(isOpen);
        tab.Tell(isOpen);
    }

    public void SetNewAlertStatus(NewAlertInfo info) => FindBadge(info.Name)?.SetNewAlertStatus(info.IsActive);

    /// <summary>A single thing to do gets a dot without a number.</summary>
    public void SetAvailableAlertStatus(AvailableAlertInfo info) =>
        FindBadge(info.Name)?.TrySetAvailableAlertStatus(info.Count > 0, info.Count == 1 ? 0 : info.Count);

    public void SetLock(bool isLock)
    {
        m_UnlockedPanel.SetActive(!isLock);
        m_LockedPanel.SetActive(isLock);
    }

    private AlertBadge? FindBadge(string name) => Array.Find(m_Tabs, tab => tab.Name == name)?.Badge;
}
