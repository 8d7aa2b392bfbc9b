using System.Numerics;
using App.Core.Businesses;

namespace Driver;

/// <summary>Jewels turn idle cash into more, as often as he comes by.</summary>
public sealed class JewelryHabit(SimulatedPlayer player) : BusinessHabit<Jewelry>(player)
{
    /// <summary>Of the first jewels, in an hour.</summary>
    private const double GainOfAHouse = 1_400_00;

    /// <summary>One large piece asks for fewer taps than five small ones.</summary>
    private int PiecesAtOnce => Player.IsSensible || Player.IsCurious ? 1 : 5;
    /// <summary>All of them together cost a quarter of his money.</summary>
    private int Hardly => 4 * PiecesAtOnce;

    /// <summary>Gems are worth what they cost until the piece is sold.</summary>
    public override BigInteger Savings => Owned.Aggregate(BigInteger.Zero, (sum, house) =>
        sum + house.GetCapitalization() - house.Type.Price
            + house.Projects.Aggregate(BigInteger.Zero, (work, piece) => work + CostOf(house, piece.ProjectName)));

    public override IEnumerable<Wish> Wishes => [.. ToOpen("jewelry_house", GainOfAHouse, most: 1), .. Owned.Select(NextStep).OfType<Wish>()];

    private Wish? NextStep(Jewelry house)
    {
        var ready = (double)house.GetProjectedIncome();
        if (ready > 0) return Step(house, "selling jewels", 0, ready) with { Worth = ready };
        var isNew = house.Data.LastProjectName == null;
        // The first one he cannot wait to see.
        if (house.Projects.Count >= PiecesAtOnce || (NextJewel(house) ?? (isNew ? house.Dto.Projects[0] : null)) is not { } jewel) return null;
        var cost = (double)CostOf(house, jewel.Name);
        var growth = jewel.Profit * 100 / cost - 1;
        if (house is { Projects.Count: 0, Repetition: { } again } && house.Data.SoldTogether.TrueForAll(name => name == jewel.Name))
            return Step(house, $"{jewel.Name} again", again.Sum, (double)again.Sum) with { Worth = growth * (double)again.Sum };
        return new($"a {jewel.Name}", (BigInteger)cost, cost, () => Visit(house, () => Make(house, jewel))) { Worth = growth * cost, IsNew = isNew };
    }

    /// <summary>The dearer the piece, the more it brings for his taps.</summary>
    private ProjectDto? NextJewel(Jewelry house) => house.Dto.Projects.LastOrDefault(jewel => CostOf(house, jewel.Name) * Hardly <= Player.Money);

    private void Make(Jewelry house, ProjectDto jewel)
    {
        // One may have been finished on the way.
        if (house.ProjectsCompleted > 0) Do("Sell all");
        Do("Make");
        if (house.BestProject != jewel) Do(jewel.Name);
        if (house.CanBuildProject(jewel)) Do("Start");
        else if (Businesses.IsMuch(house.MissingPriceOf(jewel))) Do("Replenish/Button", "QuickBuyResourcesPopup/Frame/Buy/Button");
        else Do("Replenish/Button");
    }

    internal static BigInteger CostOf(Jewelry house, string jewel) => house.Dto.Projects.FirstOrDefault(made => made.Name == jewel)?.Resources
        .Aggregate(BigInteger.Zero, (sum, need) => sum + house.Resources.PriceOf(need.Key) * need.Value) ?? 0;
}
