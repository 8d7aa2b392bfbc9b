/*
 * Gives the template list a factory for each name; cars and ships share the same two classes and
 * differ only in fill and FleetLook.
 */
namespace App.Core.Businesses;

internal sealed class FleetTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("RentalCarPanel", () => new BusinessCard(new Fill(Look.Sky, Look.Teal, 0)));
        templates.Add("CarRentalParkWindow", () => new FleetParkWindow(FleetLook.Cars));
        templates.Add("BoatingPanel", () => new BusinessCard(new Fill(Look.Teal, Look.Blue, 0)));
        templates.Add("BoatingParkWindow", () => new FleetParkWindow(FleetLook.Ships));
    }
}
