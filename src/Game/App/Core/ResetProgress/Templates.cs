namespace App.Core.ResetProgress;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("ResetProgressView", () => new ResetProgressView());
}
