namespace Common.Balance;

/// <summary>Reads configuration text into an object. A slip in an entry of a list costs that entry alone, and the log names it.</summary>
public interface IBalanceReader
{
    /// <summary>`name` tells the log which text it is.</summary>
    Result<T> Deserialize<T>(string json, string name = "");
}
