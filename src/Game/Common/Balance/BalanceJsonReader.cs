using Common.Serialization.Json;

namespace Common.Balance;

[Controller]
public sealed class BalanceJsonReader : IBalanceReader
{
    private readonly RuledJson m_Json = new();

    public Result<T> Deserialize<T>(string json, string name = "")
    {
        try
        {
            var read = m_Json.ReadEntries(json, typeof(T), problem => Log.Error(null, $"[{name}] left out: {problem}"));
            return read == null ? default : new Result<T>((T)read, true);
        }
        catch (Exception e)
        {
            Log.Exception(null, e, $"[{name}] {typeof(T).FullName}");
            return default;
        }
    }
}
