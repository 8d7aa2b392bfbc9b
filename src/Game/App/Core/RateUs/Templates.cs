using App.Core.Businesses;
using App.Core.RateUs.Scripts;

namespace App.Core.RateUs;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("RateUsRateView", () => new RateUsRateView());
        templates.Add("RateUsConfirmPopup",
            () => new ConfirmPopup("rate_letter", Look.Sky, ButtonStyle.Brand, "rate_us", "rate/contact", "rate/contact_text", "rate/write", "rate/not_now"));
    }
}
