namespace Common.Serialization;

/// <summary>An entry of a configuration's list that knows whether the game can work with it. One that says no counts as one that cannot be read.</summary>
public interface IUsable
{
    bool IsUsable { get; }
}
