namespace App.Core.Businesses;

/// <summary>A further window of the clubs. It shows the one that was opened last.</summary>
public abstract class BasketballWindow : WindowView
{
    protected Button CloseButton = null!;

    public BasketballClub? Club { get; set; }

    public virtual void Init(ControllersContainer container)
    {
        CloseButton.Node.Named("Close");
        CloseButton.OnClick.Set(Close);
    }

    /// <summary>Before it opens for a club: nothing is sorted or scrolled.</summary>
    public virtual void Prepare() { }
    /// <summary>Right before it can be seen, and whenever something about the club has changed.</summary>
    public abstract void Show();
    /// <summary>Each second.</summary>
    public virtual void ShowTime() { }
}
