using Common.Serialization.Encoder;
using Common.Serialization.Json;

namespace Common.Balance;

[Controller]
public sealed class BalanceJsonReader : IBalanceReader
{
    private readonly JsonMemorySerializer m_MemorySerializer = new(new StubEncoder());

    public Result<T> Deserialize<T>(string json) => m_MemorySerializer.Load<T>(json, typeof(T));
}
