using App.Core.Investments.Crypto.View;

namespace App.Core.Investments.Crypto;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add(CryptoController.ViewKey, () => new CryptoView());
}
