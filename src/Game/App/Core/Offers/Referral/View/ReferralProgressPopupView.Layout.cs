using Material.Icons;

namespace App.Core.Offers.Referral;

public sealed partial class ReferralProgressPopupView
{
    private const string Texts = "referral_localization";
    private const float HeadHeight = 1220, Width = 1334;

    private readonly Panel m_Head;
    private readonly Text m_ItemName, m_Tickets, m_Left;
    private readonly Node m_GoalsParent;
    private readonly Slider m_Progress;
    private readonly Button m_Invite, m_GetReward;

    public ReferralProgressPopupView()
    {
        Kit.Window(Node.Named("ReferralProgressPopup"), out m_Head, HeadHeight, out var close,
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(Texts, "Referral/you_get"), out m_ItemName, Look.Title).High(230).Grow(2),
                Kit.Frame(Look.WellFill, 47).Named("Tickets").High(230).Wide(0).Grow().Holding(
                    Kit.Row(16, Align.Center,
                        Kit.Picture(AssetCatalog.Picture("ticket"), 180),
                        Kit.Text(out m_Tickets, Look.Title)).Fills())),
            new Node("Goals").High(ReferralGoal.Side + 40).Holding(
                Kit.Bar(out m_Progress, Look.GreenFill, 46).At(0.5f, 0.5f).Fills(60, 82, 60, 82),
                Kit.Row(0).Named("Marks").Fills(0, 20, 0, 20).As(out m_GoalsParent)),
            Kit.Paragraph(out m_Left, Look.Answer).Apart(20),
            Kit.Foot,
            Kit.Button(out m_Invite, ButtonStyle.Buy with { Height = 220 }, icon: MaterialIconKind.AccountPlus).Named("Invite").Says(Texts, "Referral/invite"),
            Kit.Button(out m_GetReward, ButtonStyle.Reward with { Height = 220 }, icon: MaterialIconKind.Gift)
                .Named("Get reward")
                .Hidden()
                .Says(Texts, "Referral/get"));
        m_Head.Node.Add(Kit.Text(Look.Figure, align: TextAlign.Center).Says(Texts, "Referral/title").AtTop(130, 44, 170));
        SetItemIcon(null);
        close.OnClick.ReplaceAll(Close);
    }

    private static Sprite Scene(Sprite? item) => new SceneSprite()
        .With(AssetCatalog.Picture("background_items_referral_offer"), 0, HeadHeight - Width + 50, Width)
        .With(item, (Width - 920) / 2, 190, 920);
}
