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

/// <summary>On the raid page of the shop: the lawsuits that can be claimed today.</summary>
public sealed class LawsuitClaimPanel : Component, ILawsuitClaimView
{
    private readonly SkipItButton m_Claim;
    private readonly Text m_Left;

    public LawsuitClaimPanel()
    {
        Kit.Card(
            Kit.Row(40,
                Kit.Picture(AssetCatalog.Picture("raid-mask"), 220),
                Kit.Paragraph(out m_Left, Look.Heading, align: TextAlign.Left).Wide(0).Grow()),
            (m_Claim = new SkipItButton(ButtonStyle.Plain, "raid", "raid/claim") { IsTicketEnough = true }).Node.Named("Claim"))
            .Named("Lawsuit claims")
            .Attach(this);
        Node.Add((AlertBadge = new AlertBadge(showsNew: false)).Node.Free().At(1, 1, 10, 10));
        m_Claim.Init(EventManagerWithContextClean.Trigger<ClaimLawsuitSignal>);
    }

    public AlertBadge AlertBadge { get; }
    public int MaxLawsuitsForReward => LawsuitRestoreView.MaxClaims;

    public void SetClaimCount(int claimedCount)
    {
        m_Left.Content = LawsuitRestoreView.ClaimsLeft(claimedCount);
        m_Claim.IsAllowed = claimedCount < MaxLawsuitsForReward;
    }
}
