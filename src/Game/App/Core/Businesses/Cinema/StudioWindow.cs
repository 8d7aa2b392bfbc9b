namespace App.Core.Businesses;

/// <summary>Window that all studios share; it shows the one that opened it.</summary>
public abstract class StudioWindow : WindowView
{
    public Cinema Studio { get; set; } = null!;

    /// <summary>Fills the window, each time it comes into view.</summary>
    public virtual void UpdateInterface() { }
    /// <summary>Brings its times up to date, each second while it is open.</summary>
    public virtual void SecondUpdate() { }
}
