using App.Core.Alerts;
using App.Core.Raid.Signal;
using App.Core.SkipIt;

namespace App.Core.Raid;

/// <summary>A view of how many lawsuits were claimed today.</summary>
public interface ILawsuitClaimView
{
    int MaxLawsuitsForReward { get; }
    void SetClaimCount(int claimedCount);
}

/// <summary>Card of the shop with the free lawsuits of the day, and then the time until there are others.</summary>
public sealed class LawsuitClaimPanel : Component, ILawsuitClaimView
{
    private readonly SkipItButton m_AdButton;
    private readonly LawsuitRestoreClaimPanel[] m_Panels = [new(), new(), new()];
    private readonly Node m_TimerPanel;
    private readonly Text m_TimerText;

    public LawsuitClaimPanel()
    {
        Kit.Card(
            Kit.Row(40,
                Kit.Text(Look.Heading).Says("raid", "raid/claims").Wide(0).Grow(),
                Kit.Row(24, [.. m_Panels.Select(panel => panel.Node)])),
            (m_AdButton = new SkipItButton(ButtonStyle.Reward) { IsTicketEnough = true, StaysAtRest = true }).Node.Named("Claim"),
            Kit.Row(0, Align.Center, Kit.Clock(out m_TimerText)).High(ButtonStyle.Reward.Height).As(out m_TimerPanel))
            .Named("Lawsuit claims")
            .Attach(this);
        Node.Add((AlertBadge = new AlertBadge(showsNew: false)).Node.Free().At(1, 1, 10, 10));
        m_AdButton.Label = TranslationManager.Format("raid/get_sued", "raid", 1);
        m_AdButton.Init(EventManagerWithContextClean.Trigger<ClaimLawsuitSignal>);
    }

    public AlertBadge AlertBadge { get; }
    public int MaxLawsuitsForReward => m_Panels.Length;

    public void SetClaimCount(int claimedCount)
    {
        for (var i = 0; i < m_Panels.Length; i++)
            m_Panels[i].SetStatus(i < claimedCount ? LawsuitRestoreClaimPanelStatus.Claimed
                : i == claimedCount ? LawsuitRestoreClaimPanelStatus.Selected
                : LawsuitRestoreClaimPanelStatus.None);
        m_AdButton.Button.Subject = claimedCount;
        m_AdButton.IsAllowed = claimedCount < MaxLawsuitsForReward;
        m_TimerPanel.SetActive(claimedCount >= MaxLawsuitsForReward);
    }

    public void UpdateTimer(long seconds) => m_TimerText.Content = ClockText.WithHours(seconds);
}

public enum LawsuitRestoreClaimPanelStatus { None, Claimed, Selected }

/// <summary>Mark for one free lawsuit of the day.</summary>
public sealed class LawsuitRestoreClaimPanel : Component
{
    private const float Side = 120;
    private readonly Node m_Claimed;

    public LawsuitRestoreClaimPanel() => Kit.Frame(Look.WellFill, Side / 2).Named("Claim mark").Square(Side).Holding(
        Kit.Picture(AssetCatalog.Picture("raid-mask"), 0.8f * Side).At(0.5f, 0.5f),
        Kit.Check(0.5f * Side).Hidden().As(out m_Claimed).At(1, 0, 14, -6)).Attach(this);

    public void SetStatus(LawsuitRestoreClaimPanelStatus status)
    {
        m_Claimed.SetActive(status == LawsuitRestoreClaimPanelStatus.Claimed);
        Node.Marked(status == LawsuitRestoreClaimPanelStatus.Selected ? Look.Gold : null);
    }
}
