namespace App.Core.Businesses;

/// <summary>A further window of the clubs. It shows the one that was opened last.</summary>
public abstract class BasketballWindow : WindowView
{
    protected Button CloseButton = null!;

    public BasketballClub? Club { get; set; }

    public virtual void Init(ControllersContainer container)
    {
        CloseButton.Node.Named("Close");
        CloseButton.OnClick.ReplaceAll(Close);
    }

    /// <summary>Called before the window opens for a club: nothing is sorted or scrolled.</summary>
    public virtual void Prepare() { }
    /// <summary>Called right before the window can be seen, and whenever something about the club has changed.</summary>
    public abstract void Show();
    /// <summary>Called each second.</summary>
    public virtual void ShowTime() { }
}
