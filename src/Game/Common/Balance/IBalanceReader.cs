namespace Common.Balance;

/// Reads configuration text into an object.
public interface IBalanceReader
{
    Result<T> Deserialize<T>(string json);
}
