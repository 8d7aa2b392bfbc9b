namespace App.Core.Raid;

internal sealed class Templates : ITemplates
{
    private static readonly RaidPack[]
        s_insurances =
        [
            new(301, "icon_shop_insurance_short", Look.Blue, 2, "raid/hours", "raid/short_about"),
            new(302, "icon_shop_insurance_medium", Look.Violet, 4, "raid/hours", "raid/medium_about"),
            new(303, "icon_shop_insurance_long", Look.Pink, 8, "raid/hours", "raid/long_about"),
        ],
        s_lawsuits =
        [
            new(201, "icon_shop_lawsuit_one", Look.Orange, 1, "raid/set_claims_1", "raid/one_about"),
            new(202, "icon_shop_lawsuit_two", Look.Orange, 2, "raid/set_claims_1", "raid/two_about"),
        ];

    public void Register(TemplateList templates)
    {
        templates.Add("Raid Button", () => new RaidButton());
        templates.Add("RaidView", () => new RaidView());
        templates.Add("RaidConfirmPanelView", () => new RaidConfirmPanelView());
        templates.Add("RaidPaidWindow", () => new RaidPaidWindow());
        templates.Add("LawsuitRestoreView", () => new LawsuitRestoreView());
        templates.Add("RaidCoreView", () => new RaidCoreView());
        templates.Add("RaidCompleteView", () => new RaidCompleteView());
        templates.Add("RaidInsuranceOfferView", () => new RaidPackView("raid/nobody_gets_in", "raid/nobody_about", "shield", Look.Sky, s_insurances));
        templates.Add("RaidInsuranceEndedOfferView", () => new RaidPackView("raid/ended", "raid/ended_about", "shield", Look.Sky, s_insurances));
        templates.Add("RaidLawsuitOfferView", () => new RaidPackView("raid/more_lawsuits", "raid/lawsuits_about", "gavel", Look.Orange, s_lawsuits));
    }
}
