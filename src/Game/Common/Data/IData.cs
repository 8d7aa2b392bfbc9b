namespace Common.Data;

/// The saved record of one feature. The save store holds one object of each record class.
public interface IData
{
    /// The record's key in the saved files: the short name of its class.
    string Name() => GetType().Name;
    /// Sets a new player's values. Not called on a record that came from a file.
    void WhenCreateNewData() { }
    /// Right before every save: the record takes in what its owner keeps elsewhere.
    void BeforeSerialize() { }
}
