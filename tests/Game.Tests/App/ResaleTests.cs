using App.Core.Businesses;
using App.Core.Investments.Estates;
using Common.Config;
using Common.EventManager;
using Driver;
using Xunit;

namespace Game.Tests;

/// <summary>Nothing can be farmed: whatever is bought and sold again has cost money.</summary>
public sealed class ResaleTests
{
    [Fact]
    public void No_business_brings_money_by_being_bought_improved_and_sold()
    {
        using var game = Possessions.Rich(1_000_000_000_000);
        Assert.True(game.Get<ConfigLoader>().LoadConfig<BusinessesDto>(BusinessesController.BusinessesDtoKey, out var content));
        foreach (var type in content.Businesses)
        {
            var before = game.Money();
            game.BuyBusiness(type.Name);
            var business = Assert.IsAssignableFrom<IShownBusiness>(game.Businesses<IBusiness>()[^1]);
            game.Walk("BusinessesToggle", business.GetDisplayName());
            if (business.NextUpgrade != null && business is not Mining) game.Walk("Upgrade");
            EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(new(content.Common.SellForAdsPercent, business, WithAds: true));
            game.Pass(1);
            Assert.DoesNotContain(business, game.Businesses<IBusiness>());
            Assert.True(game.Money() < before, $"{type.Name} was sold for more than it had cost");
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void No_estate_brings_money_by_being_bought_built_up_and_sold()
    {
        using var game = Possessions.Rich(1_000_000_000_000);
        foreach (var estate in game.Get<EstateController>().Estates)
        {
            var before = game.Money();
            EventManagerWithContextClean.Trigger<BuyEstateSignal, string>(estate.Estate.Id);
            Assert.True(estate.IsOwned);
            foreach (var upgrade in estate.Upgrades)
                EventManagerWithContextClean.Trigger<EstateBuyUpgradeSignal, EstateBuyUpgradeInfo>(new(estate.Estate.Id, upgrade.Upgrade.Id, 0));
            EventManagerWithContextClean.Trigger<EstateSellSignal, string>(estate.Estate.Id);
            Assert.False(estate.IsOwned);
            Assert.True(game.Money() < before, $"{estate.Estate.Id} was sold for more than it had cost");
        }
    }
}
