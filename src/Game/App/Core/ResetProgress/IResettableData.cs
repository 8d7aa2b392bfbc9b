namespace App.Core.ResetProgress.Runtime;

/// <summary>A saved record that a progress reset clears.</summary>
public interface IResettableData : IData
{
    void Reset() => WhenCreateNewData();
}
