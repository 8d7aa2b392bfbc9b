using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.RewardSystem;
using Core.Currency.External;
using Core.Currency.External.Signals;
using Engine;
using Hivorn;
using TemplateEvents;
using Utils;

namespace Samples;

/// <summary>The other currencies: gold and diamonds, and lawsuits, which have a limit and for a while none.</summary>
public sealed class CountersSample() : GameSample("Gold and diamonds are plain counts. Lawsuits fill up to a limit, and for a while none is used up.")
{
    [Inject] private IEventManager m_events = null!;
    [Inject] private GoldCurrencyController m_gold = null!;
    [Inject] private DiamondCurrencyController m_diamonds = null!;
    [Inject] private LawsuitCurrencyController m_lawsuits = null!;
    [Inject] private List<IResourceController> m_resources = null!;
    [Inject] private RewardResolver m_rewards = null!;

    protected override void OnCreated()
    {
        Stage.Add(Kit.Text(out var count, Look.Figure, align: TextAlign.Center).Fills()).Attach(new LawsuitCurrencyView(count));
        m_events.Subscribe<NotEnoughOpenSignal>(this, () => Say("more diamonds are wanted than there are"));

        m_rewards.Collect([new GoldReward(1_234_567), new DiamondReward(3)]);
        Say($"gold: {new BigNumberFormatter(",").Format(m_gold.GetValue())}, or {BigIntegerFormatter.FormatScientific(m_gold.GetValue())}");
        Say($"enough for a price of 5: gold {m_gold.IsEnoughGold(5)}, diamonds {m_diamonds.IsEnoughDiamonds(5)}");
        Say($"five diamonds are spent: {m_diamonds.Spend(5)}, and {m_diamonds.GetValue()} are left");
        Say($"the shop pays with {string.Join(", ", m_resources.Select(resource => resource.GetCurrencyKey()).Order())}");

        m_lawsuits.Spend(2);
        Say($"lawsuits: {m_lawsuits.GetValue().Value} of {m_lawsuits.GetValue().MaxValue}, enough for two: {m_lawsuits.IsEnoughLawsuit(2)}");
        m_lawsuits.StartInfinity(duration: 3);
        m_lawsuits.Spend(2);
        Say($"for three seconds none is used up: {m_lawsuits.GetValue().Value}");
        CallLater(() => Say($"then they count again: {m_lawsuits.Spend(1)}, {count.Content}"), 5);
    }
}
