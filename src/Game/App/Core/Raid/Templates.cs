using App.Core.Raid.Signal;

namespace App.Core.Raid;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("Raid Button", () => new RaidButton());
        templates.Add("RaidInsuranceOfferView", () => Insurances("raid/nobody_gets_in", "raid/nobody_about"));
        templates.Add("RaidInsuranceEndedOfferView", () => Insurances("raid/ended", "raid/ended_about"));
        templates.Add("RaidLawsuitOfferView", () => new RaidPackView("raid/more_lawsuits", "raid/lawsuits_about", "raid-mask", Look.Orange,
            RaidPack.Lawsuits, EventManagerWithContextClean.Trigger<BuyLawsuitInappSignal, RaidPack>));
    }

    private static RaidPackView Insurances(string title, string text) =>
        new(title, text, "shield", Look.Sky, RaidPack.Insurances, EventManagerWithContextClean.Trigger<BuyInsuranceInappSignal, RaidPack>);
}
