namespace Core.Currency.External;

/// <summary>A counted currency, as the shop sees it.</summary>
public interface IResourceController
{
    string GetCurrencyKey();
    bool Add(long value);
    /// <summary>Answers false, and changes nothing, when there is too little.</summary>
    bool Spend(long value);
}
