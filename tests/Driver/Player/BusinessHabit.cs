using App.Core.Businesses;
using Common.Config;

namespace Driver;

/// How he opens and runs the businesses of one kind.
public abstract class BusinessHabit<T>(SimulatedPlayer player) : Habit(player) where T : class, IBusiness
{
    private const int RoomForNewKinds = 2;
    private static readonly System.Numerics.BigInteger s_large = 1_000_000_00;

    protected BusinessesController Businesses { get; } = player.Game.Get<BusinessesController>();
    protected IReadOnlyList<T> Owned => Businesses.GetBusinesses<T>(_ => true);

    protected TDto Configuration<TDto>(string key) =>
        Game.Get<ConfigLoader>().LoadConfig<TDto>(key, out var found) ? found : throw new InvalidOperationException(key);

    /// One of that company type, while there is room. `income` is what he expects of it in an hour.
    protected IEnumerable<Wish> ToOpen(string companyType, double income)
    {
        var type = Businesses.GetBusinessDto(companyType)!;
        if (Businesses.IsMaxCount || (Owned.Any(business => business.GetData().GetCompanyType() == companyType) && !IsWorthAnother(type))) yield break;
        yield return new($"business {companyType}", type.Price, income, () => InBusinesses(() =>
        {
            Do("Create");
            if (Businesses.GetCategoryDto(type.Category).Object!.Tier is > 0 and var tier) Do($"Tiers/Segment {tier + 1}");
            Do(type.Category);
            if (Player.Sees(type.Name)) Do(type.Name);
            Do("Buy");
        }));
    }

    /// The large ones, as long as there is room for kinds that he does not have yet.
    private bool IsWorthAnother(BusinessDto type) => type.Price >= s_large && Businesses.Capacity - Businesses.Count > RoomForNewKinds;

    /// Opens its window, does something there, and goes back to the button.
    protected void Visit(T business, params string[] taps) => InBusinesses(() =>
    {
        Do(business.GetDisplayName());
        // It explains itself once.
        if (Player.Sees("CloseButton")) Do("CloseButton");
        Do(taps);
        Player.TryTake("To boost/Boost");
        Player.CloseWindows();
    });

    private void InBusinesses(Action visit)
    {
        Do("BusinessesToggle");
        visit();
        Player.TryTake("Head/Column/Boost");
        Do("ClickerToggle");
    }
}
