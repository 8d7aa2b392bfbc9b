namespace App.Core.Businesses;

internal sealed class MiningTemplates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("MiningBusinessPanel", () => new BusinessCard(Look.GoldFill));
}
