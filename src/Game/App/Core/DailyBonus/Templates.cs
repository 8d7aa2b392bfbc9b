namespace App.Core.DailyBonus;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("DailyBonusPopup", () => new DailyBonusWindow());
}
