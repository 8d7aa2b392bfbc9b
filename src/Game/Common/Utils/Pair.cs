namespace Common.Utils;

/// <summary>A key and its value.</summary>
public sealed class Pair<T, U>(T key, U value)
{
    private readonly T m_Key = key;
    private readonly U m_Value = value;

    public T Key => m_Key;
    public U Value => m_Value;
}
