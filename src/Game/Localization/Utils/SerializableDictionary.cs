namespace OrvexPlugins.Localization;

/// <summary>A map that can also be kept as two arrays side by side, for what stores fields alone. The arrays exist only between these two calls.</summary>
public abstract class SerializableDictionaryBase<TKey, TValue, TValueStorage> : Dictionary<TKey, TValue> where TKey : notnull
{
    public TKey[]? m_keys;
    public TValueStorage[]? m_values;

    protected SerializableDictionaryBase() { }
    protected SerializableDictionaryBase(IDictionary<TKey, TValue> other) : base(other) { }

    protected abstract void SetValue(TValueStorage[] storage, int i, TValue value);
    protected abstract TValue GetValue(TValueStorage[] storage, int i);

    public void CopyFrom(IDictionary<TKey, TValue> other)
    {
        var entries = other.ToArray();
        Clear();
        foreach (var (key, value) in entries) this[key] = value;
    }

    public void OnBeforeSerialize()
    {
        m_keys = [.. Keys];
        m_values = new TValueStorage[Count];
        for (var i = 0; i < m_keys.Length; i++) SetValue(m_values, i, this[m_keys[i]]);
    }

    /// <summary>Arrays that do not fit together change nothing.</summary>
    public void OnAfterDeserialize()
    {
        if (m_keys == null || m_values == null || m_keys.Length != m_values.Length) return;
        Clear();
        for (var i = 0; i < m_keys.Length; i++) this[m_keys[i]] = GetValue(m_values, i);
        (m_keys, m_values) = (null, null);
    }
}

/// <summary>The map of saved records and configuration, written as a JSON object. Features derive named ones from it.</summary>
public class SerializableDictionary<TKey, TValue> : SerializableDictionaryBase<TKey, TValue, TValue> where TKey : notnull
{
    public SerializableDictionary() { }
    public SerializableDictionary(IDictionary<TKey, TValue> other) : base(other) { }

    protected override void SetValue(TValue[] storage, int i, TValue value) => storage[i] = value;
    protected override TValue GetValue(TValue[] storage, int i) => storage[i];
}

/// <summary>The same, with each value in an object of its own.</summary>
public class SerializableDictionary<TKey, TValue, TValueStorage> : SerializableDictionaryBase<TKey, TValue, TValueStorage>
    where TKey : notnull where TValueStorage : SerializableDictionary.Storage<TValue>, new()
{
    protected override void SetValue(TValueStorage[] storage, int i, TValue value) => storage[i] = new TValueStorage { data = value };
    protected override TValue GetValue(TValueStorage[] storage, int i) => storage[i].data;
}

public static class SerializableDictionary
{
    public class Storage<T>
    {
        public T data = default!;
    }
}
