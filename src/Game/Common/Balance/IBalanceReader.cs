namespace Common.Balance;

/// <summary>Reads configuration text into an object.</summary>
public interface IBalanceReader
{
    Result<T> Deserialize<T>(string json);
}
