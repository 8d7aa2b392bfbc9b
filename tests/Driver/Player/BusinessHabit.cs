using System.Numerics;
using App.Core.Businesses;
using Common.Config;

namespace Driver;

/// <summary>How he opens and runs the businesses of one kind.</summary>
public abstract class BusinessHabit<T>(SimulatedPlayer player) : Habit(player) where T : class, IBusiness
{
    /// <summary>An upgrade that ends sooner he waits for.</summary>
    private const long WorthSkipping = 240;
    private const int Hardly = 50, Easily = 4, SellPercent = 50, FarLess = 10;
    /// <summary>A studio or a jewelry house earns its price in about so many hours, in lumps.</summary>
    private const int HoursOfLumps = 40;
    /// <summary>What the mergers are made of.</summary>
    private static readonly string[] s_ingredients = ["big_catering", "small_textile", "shipping_line", "textile", "jewelry_house", "city_bank"];

    private readonly ConfigLoader m_config = player.Game.Get<ConfigLoader>();

    protected BusinessesController Businesses { get; } = player.Game.Get<BusinessesController>();
    protected IReadOnlyList<T> Owned => Businesses.GetBusinesses<T>(_ => true);

    protected TDto Configuration<TDto>(string key) =>
        m_config.LoadConfig<TDto>(key, out var found) ? found : throw new InvalidOperationException(key);

    /// <summary>
    /// One of that company type, in the place of a much smaller kind when all are taken. `gain` is what its own price brings in an hour.
    /// After `most` of them he has his hands full.
    /// </summary>
    protected IEnumerable<Wish> ToOpen(string companyType, double gain, int most = int.MaxValue)
    {
        var type = Businesses.GetBusinessDto(companyType)!;
        var price = type.Price;
        gain *= Player.Boosted;
        var owned = Businesses.GetBusinesses<IBusiness>(business => TypeOf(business) == type).Count;
        var isMissing = owned == 0;
        if (owned >= most) yield break;
        if (!Businesses.IsMaxCount)
        {
            yield return new($"business {companyType}", price, gain, () => Open(type)) { IsNew = isMissing };
            yield break;
        }
        // He is curious about a new kind, and will need what mergers are made of.
        var isWanted = isMissing && (price * Hardly < Player.Money && s_ingredients.Contains(companyType)
            || price * Easily < Player.Money && !Player.HasDone($"business {companyType}"));
        if (Weakest(isWanted ? null : type.FirstPrice) is not { } weakest) yield break;
        if (isWanted) gain = Math.Max(gain, (double)price) + IncomeOf(weakest);
        yield return new($"business {companyType}", price - weakest.GetCapitalization() * SellPercent / 100, gain - IncomeOf(weakest), () =>
        {
            Sell(weakest);
            Open(type);
        });
    }

    /// <summary>
    /// What its price brings in an hour once the business has grown as far as pays best. Each stage has all it brings, and what it cost beside that price.
    /// </summary>
    protected double GainOfPrice(string companyType, IEnumerable<(double Gain, double Paid)> stages)
    {
        var price = (double)Businesses.GetBusinessDto(companyType)!.Price;
        return stages.Max(stage => stage.Gain * price / (price + stage.Paid));
    }

    private BusinessDto TypeOf(IBusiness business) => Businesses.GetBusinessDto(business.GetData().GetCompanyType())!;

    /// <summary>That he could do without, of the kinds that cost far less.</summary>
    private IBusiness? Weakest(BigInteger? price) => Businesses
        .GetBusinesses<IBusiness>(business => price == null || TypeOf(business).FirstPrice * FarLess <= price)
        .GroupBy(TypeOf).SelectMany(type => type.OrderByDescending(IncomeOf).Skip(s_ingredients.Contains(type.Key.Name) ? 1 : 0))
        .MinBy(IncomeOf);

    private double IncomeOf(IBusiness business) => business is IProjectedIncomeBusiness
        ? (double)TypeOf(business).FirstPrice / HoursOfLumps
        : (double)business.GetIncome();

    private void Open(BusinessDto type) => InBusinesses(() =>
    {
        Do("Create");
        // The list opens on the street with the dearest kind that he can pay.
        if (!Player.Sees(type.Category)) Do($"Tiers/Segment {Businesses.GetCategoryDto(type.Category).Object!.Tier + 1}");
        Do(type.Category);
        if (Player.Sees(type.Name)) Do(type.Name);
        DoAndConfirm("Buy");
        // A fleet shows its first cars at once.
        Player.CloseWindows();
    });

    private void Sell(IBusiness business) => Player.WithoutEarning(() => InBusinesses(() =>
    {
        Enter(business);
        Player.Ledger.Note(Game);
        Do("Info", "Sell", "Yes");
        // The next one may bear its name.
        Player.Ledger.Note(Game);
    }));

    /// <summary>Opens its window, does something there, and closes it.</summary>
    protected void Visit(T business, Action visit) => InBusinesses(() =>
    {
        Enter(business);
        visit();
        Player.CloseWindows();
    });

    /// <summary>What one tap in the list does.</summary>
    protected Wish Step(IBusiness business, string name, BigInteger price, double gain) => new(name, price, gain, () => InBusinesses(() =>
    {
        Player.Do("Step", () => Game.Shown.FirstOrDefault(node => node.Name == "Step"
            && node.Get<Engine.Button>()!.CanBeUsed && node.GetInParents<BusinessCard>()?.Business == business));
        Confirm();
        Player.CloseWindows();
    }))
    {
        Taps = 1,
    };

    protected void Visit(T business, params string[] taps) => Visit(business, () => Do(taps));
    /// <summary>For something that costs a ticket or a break.</summary>
    protected void VisitForShortcut(T business, string shortcut) => Visit(business, () => Player.Take(shortcut));

    /// <summary>Ends a running upgrade at once, so that the next one can begin before he leaves. `gain` is that of the upgrade.</summary>
    protected IEnumerable<Shortcut> ToSkip(T business, double gain)
    {
        if (!Player.IsSensible && business is IShownBusiness { Raid: null, UpgradeSecondsLeft: > WorthSkipping })
            yield return new("skip", gain * Player.Boosted * SimulatedPlayer.HoursAway, () => VisitForShortcut(business, "Skip"));
    }

    protected void DoAndConfirm(string purchase)
    {
        Do(purchase);
        Confirm();
    }

    /// <summary>What takes most of his money is asked about.</summary>
    private void Confirm()
    {
        if (Player.Sees("Yes")) Do("Yes");
    }

    protected void InBusinesses(Action visit)
    {
        Do("BusinessesToggle");
        visit();
    }

    private void Enter(IBusiness business)
    {
        Do(business.GetDisplayName());
        // It explains itself once.
        if (Player.Sees("CloseButton")) Do("CloseButton");
    }
}
