namespace App.Core.Tutorial;

public sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("Hint", () => new TutorialHint());
}
