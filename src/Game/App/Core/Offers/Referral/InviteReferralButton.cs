using App.Core.Alerts;
using Material.Icons;

namespace App.Core.Offers.Referral;

/// <summary>Opens the invitation of friends.</summary>
public sealed class InviteReferralButton : Component
{
    public InviteReferralButton()
    {
        Node.Holding(Kit.Button(out var button, ButtonStyle.Brand, icon: MaterialIconKind.AccountPlus).Says("profile", "profile/invite").Fills())
            .Named("InviteReferralButton")
            .High(Look.MainButton);
        Node.Add((AlertBadge = new AlertBadge(showsNew: false)).Node.At(1, 1, 8, 12));
        button.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<ReferralPopupOpenSignal>);
    }

    public AlertBadge AlertBadge { get; }
}
