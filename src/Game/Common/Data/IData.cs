namespace Common.Data;

/// <summary>The saved record of one feature. The save store holds one object of each record class.</summary>
public interface IData
{
    /// <summary>The record's key in the saved files: the short name of its class.</summary>
    string Name() => GetType().Name;
    /// <summary>Sets a new player's values. Not called on a record that came from a file.</summary>
    void WhenCreateNewData() { }
    /// <summary>Right before every save: the record takes in what its owner keeps elsewhere.</summary>
    void BeforeSerialize() { }
}
