using App.Core.Investments.Crypto.View;

namespace App.Core.Investments.Crypto;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add(CryptoController.ViewKey, () => new CryptoView());
        templates.Add("CryptoInfoWindow", () => new CryptoInfoWindow());
        templates.Add("CryptoBuyWindow", () => new CryptoBuyWindow());
        templates.Add("CryptoSellWindow", () => new CryptoSellWindow());
    }
}
