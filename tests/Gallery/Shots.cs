namespace Gallery;

public static class Shots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        .. KitShots.All,
        Shot.Played("clicker", _ => { }),
        Shot.Played("clicker-tapped", game =>
        {
            for (var i = 0; i < 60; i++) { game.Tap("Tap"); game.Pass(0.1); }
        }),
    ];
}
