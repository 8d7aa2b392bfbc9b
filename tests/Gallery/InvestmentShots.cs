using Driver;

namespace Gallery;

/// The investments tab, the share market and the coin exchange.
public static class InvestmentShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("investments", game => { game.Tap("InvestmentsToggle"); game.Pass(1); }),
    ];
}
