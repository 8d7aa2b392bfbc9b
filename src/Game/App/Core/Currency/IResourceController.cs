namespace Core.Currency.External;

/// A counted currency, as the shop sees it.
public interface IResourceController
{
    string GetCurrencyKey();
    bool Add(long value);
    /// False, and nothing changes, when there is too little.
    bool Spend(long value);
}
