namespace App.Core.Businesses;

/// <summary>A further window of the clubs.</summary>
public abstract class BasketballWindow : FurtherWindow<BasketballClub>
{
    protected Button CloseButton = null!;

    public virtual void Init(ControllersContainer container)
    {
        CloseButton.Node.Named("Close");
        CloseButton.OnClick.ReplaceAll(Close);
    }

    /// <summary>Called before the window opens for a club: nothing is sorted or scrolled.</summary>
    public virtual void Prepare() { }
}
