/*
 * Checks how named reward models become typed rewards and how RewardResolver hands those to the
 * currencies. The first test needs no game; the second collects and restores rewards in a running
 * one and compares the balances.
 */
using App.Core.Currency;
using App.Core.RewardSystem;
using App.Core.SkipIt;
using Common.ZemtarLiveOps.OfferSystem;
using Driver;
using Xunit;

namespace Game.Tests;

public class RewardTests
{
    private sealed record Model(string Item, int Count = 0, string Info = "") : IRewardModel;

    [Fact]
    public void A_model_becomes_the_reward_that_it_names()
    {
        // The comparison is by value. "Expansion_by_10" takes its size from the name and ignores
        // the count of 3, while plain "expansion" uses the count. A card whose info is no number
        // gets 0, and an unknown name ends as an ItemReward.
        foreach (var (model, reward) in new (Model, IReward)[]
        {
            (new("SkipIt", 5), new SkipItReward(5)),
            (new("NoAds"), new NoAdsReward()),
            (new("Expansion_by_10", 3), new ExpansionReward(10)),
            (new("expansion", 3), new ExpansionReward(3)),
            (new("Otter", 1, "cars"), new TransportReward("cars", "Otter")),
            (new("Loft", 1, "apartments"), new CollectionItemReward("apartments", "Loft")),
            (new("Card", 1, "12"), new CardReward(12)),
            (new("Card", 1, "gold"), new CardReward(0)),
            (new("Hat", 2), new ItemReward(2, "Hat")),
        }) Assert.Equal(reward, RewardModelToRewardConverter.Convert(model));
    }

    [Fact]
    public void Rewards_reach_their_owners_and_tickets_are_not_given_twice()
    {
        using var game = new GameDriver();
        game.Play();
        var resolver = game.Get<RewardResolver>();
        resolver.Collect([new Model("SkipIt", 5), new Model("Hat", 1)]);
        resolver.Collect([new LawsuitReward(5), new GoldReward(7)]);
        // Nothing takes a "Hat", which gives one error and does not keep the other rewards from
        // arriving.
        Assert.Contains("ItemReward", Assert.Single(game.Errors));
        resolver.Restore([new Model("SkipIt", 5)]);
        // Restore adds no tickets, so they stay at 5 and not 10. The 8 lawsuits are the 3 that a
        // new player has and the 5 given here.
        Assert.Equal((5, 8, 7),
            ((int)game.Get<SkipItCurrencyController>().Value, game.Get<LawsuitCurrencyController>().GetValue().Value, game.Get<GoldCurrencyController>()
                .GetValue()));
    }
}
