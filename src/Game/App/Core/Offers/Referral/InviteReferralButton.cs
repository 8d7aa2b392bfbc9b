using App.Core.Alerts;
using Material.Icons;

namespace App.Core.Offers.Referral;

/// Opens the invitation of friends.
public sealed class InviteReferralButton : Component
{
    private readonly Button m_Button;

    public InviteReferralButton()
    {
        Node.Holding(Kit.Button(out m_Button, ButtonStyle.Brand, icon: MaterialIconKind.AccountPlus).Says("profile", "profile/invite").Fills()).Named("InviteReferralButton").High(Look.MainButton);
        Node.Add((AlertBadge = new AlertBadge(showsNew: false)).Node.At(1, 1, 8, 12));
    }

    public AlertBadge AlertBadge { get; }
    public void Init(IEventManager eventManager) => m_Button.OnClick.Set(() => eventManager.TriggerEvent<ReferralPopupOpenSignal>());
}

public sealed class ReferralPopupOpenSignal;
