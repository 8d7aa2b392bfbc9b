using App.Core.Businesses;

namespace Driver;

/// <summary>What he does in the window of one of his businesses.</summary>
public abstract class BusinessHabit<T>(SimulatedPlayer player) : Habit(player) where T : class, IBusiness
{
    protected BusinessesController Businesses { get; } = player.Game.Get<BusinessesController>();
    protected IReadOnlyList<T> Owned => Businesses.GetBusinesses<T>(_ => true);

    /// <summary>Opens it, does something there, and closes all windows.</summary>
    protected void Visit(IBusiness business, params string[] taps) => Visit(business, () => Do(taps));

    protected void Visit(IBusiness business, Action visit)
    {
        Do("BusinessesToggle", business.GetDisplayName());
        visit();
        Player.CloseWindows();
    }
}
