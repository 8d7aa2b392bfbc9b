namespace App.Core.ResetProgress.Runtime;

/// A saved record that a progress reset clears.
public interface IResettableData : IData
{
    void Reset() => WhenCreateNewData();
}
