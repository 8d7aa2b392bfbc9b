namespace App.Core.AutoClickBlock;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("ClickBlockerWindow", () => new ClickBlockerWindow());
}
