namespace App.Core.Settings;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("SettingsWindow", () => new SettingsView());
}
