/*
 * Registers the factory that builds a new ProfileWindow under the key "ProfileWindow".
 */
namespace App.Core.Profile;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("ProfileWindow", () => new ProfileWindow());
}
