namespace App.Core.Investments;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add(InvestmentsController.ViewKey, () => new InvestmentsView());
}
