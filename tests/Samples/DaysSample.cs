using App.Core.Currency;
using App.Core.DailyBonus;
using TemplateEvents;
using Core.DailyBonus.Runtime.Signals;
using Engine;
using Hivorn;

namespace Samples;

/// The reward for every day. No scene of the game has it yet: it begins where its controller is put.
public sealed class DaysSample() : GameSample("Each day has a reward. Whoever misses one begins the week anew.")
{
    [Inject] private IEventManager m_events = null!;
    [Inject] private GoldCurrencyController m_gold = null!;

    protected override void OnCreated()
    {
        Stage.Add(new DailyBonusButtonView().Node.AtTop(Look.SmallestTap));
        m_events.Subscribe<SetDailyBonusButtonActiveSignal>(this, () => Say("the first day has begun"));
        var bonus = new DailyBonusController();
        ApplicationContext.GetContext()!.ConfigureObject(bonus);
        Node.Add(bonus);
        bonus.PreInit();
        bonus.Initing();
        m_events.TriggerEvent<SetDailyBonusRewardActiveSignal>();
        CallLater(() =>
        {
            // The second time there is nothing left to take.
            for (var i = 0; i < 2; i++) m_events.TriggerEvent<AddDailyRewardSignal>();
            Say($"gold: {m_gold.GetValue()}");
        }, 2);
    }
}
