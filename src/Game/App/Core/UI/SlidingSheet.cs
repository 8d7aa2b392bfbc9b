using App.Core.Businesses;
using Material.Icons;
using SkiaSharp;

namespace App.Core.UI;

/// <summary>A sheet that slides in over a screen or window. What lies behind it is dark, and rests until it is gone.</summary>
public class SlidingSheet : Component
{
    private readonly Node m_Blocker, m_Panel;
    private BusinessSliderPanelAnimationController? m_Animation;

    /// <summary>`up`: so far the sheet stands above the lower edge.</summary>
    public SlidingSheet(float up, params ReadOnlySpan<Node> content)
    {
        Node.Fills();
        Node.Holding(
            Kit.Frame(new SKColor(4, 7, 20, 190), 0, catchesTaps: true).Named("Blocker").Fills(0, -400, 0, -400).Hidden().As(out m_Blocker),
            Kit.Sheet(content).AtBottom(1000, up, Look.Margin).FitsHeight().Hidden().As(out m_Panel));
        m_Blocker.Get<Panel>()!.CoversSides = true;
        m_Panel.Add(Kit.RoundButton(out var close, MaterialIconKind.Close, Look.WellFill, Look.Dim).Named("Close").Free().At(1, 1, -50, -50));
        close.OnClick.ReplaceAll(HidePanel);
    }

    public bool IsShown { get; private set; }

    public void ShowPanel()
    {
        if (IsShown) return;
        IsShown = true;
        Node.SetLast();
        Runtime.Keyboard.OnBack.AddFirst(GoBack);
        m_Blocker.SetActive(true);
        (m_Animation ??= new BusinessSliderPanelAnimationController(m_Panel)).ShowPanel();
    }

    public void HidePanel()
    {
        if (!IsShown) return;
        IsShown = false;
        Runtime.Keyboard.OnBack.Remove(GoBack);
        m_Blocker.SetActive(false);
        m_Animation!.HidePanel();
    }

    /// <summary>"Back" is for the windows while one is open; a window puts its own sheets away.</summary>
    private void GoBack()
    {
        if (ApplicationContext.GetContext()!.GetBean<IWindowsManager>().WindowsInStackCount == 0) HidePanel();
    }

    protected override void OnDestroyed()
    {
        Runtime.Keyboard.OnBack.Remove(GoBack);
        m_Animation?.OnDestroy();
    }
}
