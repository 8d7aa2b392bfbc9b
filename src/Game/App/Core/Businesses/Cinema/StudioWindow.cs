namespace App.Core.Businesses;

/// <summary>A window that all studios share; it shows the one that opened it.</summary>
public abstract class StudioWindow : WindowView
{
    public Cinema Studio { get; protected set; } = null!;

    /// <summary>Something has changed in the studio.</summary>
    public virtual void UpdateInterface() { }
    /// <summary>Times run on while the player looks.</summary>
    public virtual void SecondUpdate() { }
}
