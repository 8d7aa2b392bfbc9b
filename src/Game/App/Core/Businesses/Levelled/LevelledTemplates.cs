namespace App.Core.Businesses;

internal sealed class LevelledTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("TextilePanel", () => new BusinessCard(new Fill(Look.Violet, Look.Sky, 0)));
        templates.Add(Catering.Panel, () => new BusinessCard(new Fill(Look.Orange, Look.Pink, 0)));
    }
}
