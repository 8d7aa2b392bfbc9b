namespace App.Core.Businesses;

/// <summary>A window besides the main one. All businesses of the kind share it; it shows the one that opened it last.</summary>
public abstract class FurtherWindow : WindowView
{
    public IShownBusiness? Business { get; set; }

    /// <summary>Called right before the window can be seen, and whenever something about its business has changed.</summary>
    public virtual void Show() { }
    /// <summary>Called each second while the window is open.</summary>
    public virtual void ShowTime() { }
}

public abstract class FurtherWindow<T> : FurtherWindow where T : IShownBusiness
{
    public new T Business => (T)base.Business!;
}
