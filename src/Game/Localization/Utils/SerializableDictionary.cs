namespace OrvexPlugins.Localization;

/// The map of saved records and configuration, written as a JSON object. Features derive named ones from it.
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    public SerializableDictionary() { }
    public SerializableDictionary(IDictionary<TKey, TValue> other) : base(other) { }

    public void CopyFrom(IDictionary<TKey, TValue> other)
    {
        var entries = other.ToArray();
        Clear();
        foreach (var (key, value) in entries) this[key] = value;
    }
}
