namespace ResourceManager;

/// <summary>An asset's address. Two keys of the same address are the same key.</summary>
public sealed class StringKeyEvaluator(string key) : IEquatable<StringKeyEvaluator>
{
    private readonly string m_Key = key;

    public object RuntimeKey => m_Key;
    public bool RuntimeKeyIsValid() => !string.IsNullOrEmpty(m_Key);

    public bool Equals(StringKeyEvaluator? other) => other != null && m_Key == other.m_Key;
    public override bool Equals(object? other) => Equals(other as StringKeyEvaluator);
    public override int GetHashCode() => m_Key?.GetHashCode() ?? 0;
    public override string ToString() => m_Key;

    public static implicit operator StringKeyEvaluator(string address) => new(address);
}
