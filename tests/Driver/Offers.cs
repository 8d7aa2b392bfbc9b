using App.Core.Offers;
using Common.EventManager;
using Common.ZemtarLiveOps.OfferSystem;

namespace Driver;

/// <summary>The offers by their keys, whenever they come in the game.</summary>
public static class Offers
{
    public static Offer Offer(this GameDriver game, string key) => game.Get<OfferSystemController>().Offers.First(offer => offer.Key == key);

    /// <summary>Lets happen what the offer waits for. One of those that take turns is the next.</summary>
    public static void Bring(this GameDriver game, string key)
    {
        if (game.Offer(key) is { TakesTurns: true } offer) game.Get<OffersData>().PriorityOffer = offer.GetPriority();
        EventManagerWithContextClean.Trigger<AddOfferTriggerSignal, string>(game.TriggerOf(key));
    }

    /// <summary>What has to happen first, such as a level of the clicker.</summary>
    public static string TriggerOf(this GameDriver game, string key) => WantedBy(game.Offer(key).Dto.OperandDto!).First();

    private static IEnumerable<string> WantedBy(OperandDto rule) =>
        rule.Operands == null ? [rule.Key] : rule.Key == "not" ? [] : rule.Operands.SelectMany(WantedBy);
}
