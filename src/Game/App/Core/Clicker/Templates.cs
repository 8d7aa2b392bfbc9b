using App.Core.Clicker.View;

namespace App.Core.Clicker;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("IncomeView", () => new ClickerView());
}
