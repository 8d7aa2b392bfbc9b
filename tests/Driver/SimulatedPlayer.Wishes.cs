using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using Common.Config;
using Engine;

namespace Driver;

// What the player would like to have, and how he gets it.
public sealed partial class SimulatedPlayer
{
    /// Longer than this he saves for nothing, as long as there is something to buy.
    private const double Patience = 120;
    /// He thinks of some hours of tapping a day; businesses earn day and night.
    private const double ShareOfTheDay = 1.0 / 6;

    /// Money is in cents, the gain is that of an hour.
    private sealed record Wish(string Name, BigInteger Price, double Gain, Action Buy);

    /// Those that he knows how to run, with what they earn at first.
    private static (BusinessDto Type, double Income)[] ReadCompanyTypes(GameDriver game)
    {
        var configuration = game.Get<ConfigLoader>();
        configuration.LoadConfig<BusinessesDto>(BusinessesController.BusinessesDtoKey, out var types);
        return [.. from type in types!.Businesses
                   where type.Category is "Textile" or "Catering"
                   let first = configuration.LoadConfig<LevelledBusinessDto>(type.Name, out var dto) ? dto.Levels[0] : throw new InvalidOperationException(type.Name)
                   select (type, (double)first.Profit)];
    }

    /// Of what he can soon afford, the wish that is paid back first; else the nearest.
    private Wish? Next
    {
        get
        {
            var soon = Money + new BigInteger((TapIncome(0) + (double)m_businesses.GetIncomePerHour()) / 3600 * Patience);
            var wishes = Wishes().OrderBy(wish => wish.Price).ToList();
            return wishes.Where(wish => wish.Price <= soon).MinBy(wish => (double)wish.Price / wish.Gain) ?? wishes.FirstOrDefault();
        }
    }

    private IEnumerable<Wish> Wishes()
    {
        if (ClickerLevel < m_clickerLevels.Count)
            yield return new($"clicker level {ClickerLevel + 1}", new BigInteger(m_clickerLevels[ClickerLevel - 1].UpgradePrice * 100f), (TapIncome(1) - TapIncome(0)) * ShareOfTheDay, () => Do("Upgrade"));

        var owned = m_businesses.GetBusinesses<LevelledBusiness>(_ => true);
        if (!m_businesses.IsMaxCount)
            foreach (var (type, income) in m_companyTypes.Where(one => !owned.Any(business => business.GetData().GetCompanyType() == one.Type.Name)))
                yield return new($"business {type.Name}", type.Price, income, () => Open(type));

        foreach (var business in owned)
            if (business is { IsTopLevel: false, Data.IsUpgrading: false })
                yield return new($"{business.GetData().GetCompanyType()} level {business.CurrentLevel + 2}", business.GetUpgradePrice(),
                    (double)(business.Dto.Levels[business.CurrentLevel + 1].Profit - business.Dto.Levels[business.CurrentLevel].Profit), () => Upgrade(business));

        foreach (var wish in EstateWishes()) yield return wish;
    }

    /// Of an hour of tapping, at the clicker's level so many levels on.
    private double TapIncome(int levelsOn) =>
        (double)m_clickerLevels[ClickerLevel - 1 + levelsOn].Payments.At(TapsPerSecond / TapSpeed.MaxClicksPerSecond) * TapsPerSecond * 3600;

    private void Open(BusinessDto type) => InBusinesses(() =>
    {
        Do("Create");
        Do(type.Category);
        if (Find(type.Name) != null) Do(type.Name);
        Do("Buy");
    });

    private void Upgrade(LevelledBusiness business) => InBusinesses(() =>
    {
        Do(business.GetDisplayName());
        // It explains itself once.
        if (Find("CloseButton") != null) Do("CloseButton");
        Do("Upgrade");
        TryTake("Boost");
        m_game.Press(Key.Escape);
        Wait(1);
    });

    private void InBusinesses(Action visit)
    {
        Do("BusinessesToggle");
        visit();
        TryTake("Boost");
        Do("ClickerToggle");
    }

    private void Do(string name)
    {
        PutAwayPopups();
        if (!Tap(name)) throw new InvalidOperationException($"he cannot tap {name}; there is: {string.Join(" | ", m_game.Texts)}");
        Wait(1);
    }
}
