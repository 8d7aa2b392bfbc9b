using App.Core.Businesses;

namespace App.Core.RateUs;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("RateUsConfirmPopup",
            () => new ConfirmPopup("rate_letter", Look.Sky, ButtonStyle.Brand, "rate_us", "rate/contact", "rate/contact_text", "rate/write", "rate/not_now"));
    }
}
