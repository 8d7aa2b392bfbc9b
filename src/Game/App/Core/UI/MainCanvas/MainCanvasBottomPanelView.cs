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

    private sealed record Tab(string Name, Toggle Toggle, AlertBadge Badge, Action<bool> Tell, Action<bool> Paint)
    {
        /// <summary>What the feature marks.</summary>
        public (bool IsNew, int Count) Marks { get; set; }
        /// <summary>What it marked when the player left.</summary>
        public (bool IsNew, int Count) Seen { get; set; }
    }

    public void Init()
    {
        foreach (var tab in m_Tabs)
            tab.Toggle.OnChanged.Set(isOn =>
            {
                Tell(tab, isOn);
                if (isOn) ComeIn(Array.IndexOf(m_Tabs, tab));
            });
        m_Open = Array.FindIndex(m_Tabs, tab => tab.Name == FirstTab);
        // The bar shows this tab from the start; the features have yet to hear it.
        foreach (var tab in m_Tabs) Tell(tab, tab.Name == FirstTab);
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

    private static void Tell(Tab tab, bool isOpen)
    {
        tab.Paint(isOpen);
        tab.Tell(isOpen);
        Mark(tab);
    }

    public void SetNewAlertStatus(NewAlertInfo info)
    {
        if (Find(info.Name) is not { } tab) return;
        tab.Marks = (info.IsActive, tab.Marks.Count);
        Mark(tab);
    }

    public void SetAvailableAlertStatus(AvailableAlertInfo info)
    {
        if (Find(info.Name) is not { } tab) return;
        tab.Marks = (tab.Marks.IsNew, info.Count);
        Mark(tab);
    }

    /// <summary>Only what came since the player was there. A single thing to do gets a dot without a number.</summary>
    private static void Mark(Tab tab)
    {
        if (tab.Toggle.IsOn) tab.Seen = tab.Marks;
        var count = tab.Marks.Count - tab.Seen.Count;
        tab.Badge.SetNewAlertStatus(tab.Marks.IsNew && !tab.Seen.IsNew);
        tab.Badge.TrySetAvailableAlertStatus(count > 0, count == 1 ? 0 : count);
    }

    public void SetLock(bool isLock)
    {
        m_UnlockedPanel.SetActive(!isLock);
        m_LockedPanel.SetActive(isLock);
    }

    private Tab? Find(string name) => Array.Find(m_Tabs, tab => tab.Name == name);
}
