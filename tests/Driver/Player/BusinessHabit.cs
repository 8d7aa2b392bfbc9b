using App.Core.Businesses;
using Common.Config;

namespace Driver;

/// How he opens and runs the businesses of one kind.
public abstract class BusinessHabit<T>(SimulatedPlayer player) : Habit(player) where T : class, IBusiness
{
    protected BusinessesController Businesses { get; } = player.Game.Get<BusinessesController>();
    protected IReadOnlyList<T> Owned => Businesses.GetBusinesses<T>(_ => true);

    protected TDto Configuration<TDto>(string key) =>
        Game.Get<ConfigLoader>().LoadConfig<TDto>(key, out var found) ? found : throw new InvalidOperationException(key);

    /// One of that company type, while there is room and he has none. `income` is what he expects of it in an hour.
    protected IEnumerable<Wish> ToOpen(string companyType, double income)
    {
        if (Businesses.IsMaxCount || Owned.Any(business => business.GetData().GetCompanyType() == companyType)) yield break;
        var type = Businesses.GetBusinessDto(companyType)!;
        yield return new($"business {companyType}", type.Price, income, () => InBusinesses(() =>
        {
            Do("Create");
            if (Businesses.GetCategoryDto(type.Category).Object!.Tier is > 0 and var tier) Do($"Tiers/Segment {tier + 1}");
            Do(type.Category);
            if (Player.Sees(type.Name)) Do(type.Name);
            Do("Buy");
        }));
    }

    /// Opens its window, does something there, and goes back to the button.
    protected void Visit(T business, params string[] taps) => InBusinesses(() =>
    {
        Do(business.GetDisplayName());
        // It explains itself once.
        if (Player.Sees("CloseButton")) Do("CloseButton");
        Do(taps);
        Player.TryTake("Income/Boost");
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
