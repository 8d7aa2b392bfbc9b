using App.Core.Currency;
using App.Core.DailyBonus;
using Common.DailyBonus;
using Core.DailyBonus.Runtime.Signals;
using Engine;
using Hivorn;
using TemplateEvents;

namespace Samples;

/// <summary>The reward for every day. No scene of the game has it yet: it begins where its controller is put.</summary>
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
            Game.Scenes.FindAll<DailyBonusWindow>().First().Node.GetAllInChildren<Button>().First(button => button.Name == "Accept").Press();
            // Now there is nothing left to take.
            m_events.TriggerEvent<AddDailyRewardSignal>();
            Say($"gold: {m_gold.GetValue()}");
        }, 3);

        // What counts the days can be had alone. The third of these visits comes too late.
        var visits = new Visits();
        var counter = new DailyBonusManager(visits, visits);
        foreach (var gap in new[] { new GapContainer(TimeSpan.Zero, isCycleByMe: false), new(TimeSpan.FromDays(1), false), new(TimeSpan.FromDays(2), true) })
        {
            visits.Now += gap.GetGap();
            Say($"{visits.Now:d MMMM}: gift {counter.CheckNextDay().Index + 1}");
        }
    }

    private sealed class Visits : ITimeRequest, IDailyBonusDataController
    {
        private DateTime m_last;
        private int m_gift;
        private bool m_isFirst = true;

        public DateTime Now = new(2026, 5, 1);

        public DateTime GetTimeNow() => Now;
        public DateTime GetDate() => m_last;
        public int GetContainerIndex() => m_gift;
        public bool IsFirstTime() => m_isFirst;
        public void SetDate(DateTime date) => m_last = date;
        public void SetContainerIndex(int index) => m_gift = index;
        public void SetFirstTimeFalse() => m_isFirst = false;
    }
}
