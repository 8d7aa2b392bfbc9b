namespace App.Core.Clicker;

/// <summary>Something that opens with a level of the clicker. The income screen shows the next one.</summary>
public interface IClickerPromise
{
    /// <summary>As the player sees it; 0 for never.</summary>
    int ClickerLevel { get; }
    string PromisedName { get; }
    Sprite? PromisedPicture { get; }
}
