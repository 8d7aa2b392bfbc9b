namespace App.Core.Businesses;

/// <summary>Writes what a boost brings into the texts of a layout that knows its numbers.</summary>
public sealed class BoostTextLocalizer : Component
{
    public int Hours { get; init; } = 6;
    public int Percent { get; init; } = 100;
    public Text? Available { get; init; }
    public Text? InProgress { get; init; }

    protected override void OnEnabled()
    {
        if (Available != null) Available.Content = BoostTextUtility.GetBoostText(Hours * 3600, Percent);
        if (InProgress != null) InProgress.Content = BoostTextUtility.GetBoostInProgressDescription(Percent);
    }
}
