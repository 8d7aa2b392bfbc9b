using App.Core.Currency;
using Core.Currency.External;

namespace App.Core.Shop;

/// <summary>The game's own currencies, by the names that the shop has for them.</summary>
public sealed class CurrencyResolver(GoldCurrencyController gold, DiamondCurrencyController diamonds)
{
    /// <summary>Empty for a currency that the game does not have.</summary>
    public string ResolveCurrency(string currency)
    {
        if (GetCurrencyController(currency).IsExist) return currency;
        Log.Error(null, $"resolve currency error with key: {currency}");
        return "";
    }

    public Result<IResourceController> GetCurrencyController(string currency) => currency switch
    {
        "Soft" => new(gold, true),
        "Hard" => new(diamonds, true),
        _ => default,
    };
}
