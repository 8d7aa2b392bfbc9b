namespace App.Core.TopPush;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("TopPushPanel", () => new TopPushView());
}
