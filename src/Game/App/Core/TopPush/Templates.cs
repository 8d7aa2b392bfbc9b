namespace App.Core.TopPush;

public sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("TopPushPanel", () => new TopPushView());
}
