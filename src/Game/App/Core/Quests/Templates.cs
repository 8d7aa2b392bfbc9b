/*
 * Registers the factory for QuestButton under the key that QuestsController loads and
 * instantiates.
 */
namespace App.Core.Quests;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("QuestsButton", () => new QuestButton());
}
