namespace App.Core.Businesses;

/// A further window of the clubs. It shows the one that was opened last.
public abstract class BasketballWindow : WindowView
{
    protected Button CloseButton = null!;

    public BasketballClub? Club { get; set; }

    public virtual void Init(ControllersContainer container)
    {
        CloseButton.Node.Named("Close");
        CloseButton.OnClick.Set(Close);
    }

    /// Before it opens for a club: nothing is sorted or scrolled.
    public virtual void Prepare() { }
    /// Right before it can be seen, and whenever something about the club has changed.
    public abstract void Show();
    /// Each second.
    public virtual void ShowTime() { }
}
