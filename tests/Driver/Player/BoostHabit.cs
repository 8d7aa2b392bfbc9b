using App.Core.Businesses;

namespace Driver;

/// Before he goes he gives his breaks to the businesses that earn most.
public sealed class BoostHabit(SimulatedPlayer player) : BusinessHabit<IShownBusiness>(player)
{
    private const int BreaksSaved = 2;

    public override void Leave()
    {
        foreach (var business in Owned.Where(business => business is { Boost: null, Raid: null }).OrderByDescending(business => business.GetIncome()).Take(BreaksSaved).ToArray())
        {
            Player.UseSavedBreak();
            Visit(business);
        }
    }
}
