namespace App.Core.Offers.Referral;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("ReferralProgressPopup", () => new ReferralProgressPopupView());
        templates.Add("InviteReferralPopup", () => new InviteReferralPopupView());
        templates.Add("RewardInviteReferralPopup", () => new RewardInviteReferralPopupView());
    }
}
