using System.Numerics;

namespace App.Core.Investments.Estates;

/// <summary>Lies over the map while a sheet is open: taps end here, but the map can still be moved.</summary>
public sealed class SheetBlocker : Component, IPointerClick
{
    public SheetBlocker() => Node.Named("Blocker").Fills().Hidden().Attach(new Image { Alpha = 0, CatchesTaps = true });

    public Listeners<Vector2> OnTap { get; } = new();

    void IPointerClick.OnPointerClick(PointerEvent e) => OnTap.Raise(e.Position);
}
