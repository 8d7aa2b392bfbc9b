namespace App.Core.Quests;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("QuestsView", () => new QuestsView());
        templates.Add("QuestsButton", () => new QuestButton());
    }
}
