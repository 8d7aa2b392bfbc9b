namespace App.Core.UI;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("MainCanvasBottomPanel", () => new MainCanvasBottomPanelView());
}
