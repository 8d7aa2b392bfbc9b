using App.Core.UI;
using Core.DailyBonus.Runtime.Signals;

namespace App.Core.DailyBonus;

internal enum DayState { Locked, Unlocked, Done }

/// <summary>The week's rewards, and today's to take.</summary>
public sealed partial class DailyBonusWindow : WindowView
{
    private Action m_Take = () => { };

    public void Init(Action take)
    {
        m_Take = take;
        m_Close.OnClick.ReplaceAll(Close);
    }

    /// <summary>`day` counts from 1.</summary>
    public void ShowDays(IReadOnlyList<DayBonusDto> rewards, int day, bool isCollected, Func<string, Sprite?> pictures)
    {
        m_Title.Content = TranslationManager.TranslateRaw("head_weeklyreward", "daily_bonus");
        m_AcceptText.Content = TranslationManager.TranslateRaw("accept_button", "daily_bonus").ToUpper();
        var name = TranslationManager.TranslateRaw("day_x", "daily_bonus").ToUpper();
        for (var i = 0; i < m_Days.Length; i++)
        {
            var number = i + 1;
            m_Days[i].Node.SetActive(i < rewards.Count);
            if (i >= rewards.Count) continue;
            var state = number < day || number == day && isCollected ? DayState.Done : number == day ? DayState.Unlocked : DayState.Locked;
            m_Days[i].Show($"{name}{number}", pictures(rewards[i].RewardId), $"x{rewards[i].RewardValue}", state);
        }
        m_Accept.Interactable = !isCollected;
        m_Accept.OnClick.ReplaceAll(() =>
        {
            m_Take();
            Celebration.Large(m_Accept.Node);
            Close();
        });
    }

    protected override void OnEnabled() => EventManagerWithContextClean.Listen<UpdateDailyButtonSignal, string>(this, time => m_Countdown.Content = time);
    protected override void OnDisabled() => EventManagerWithContextClean.StopListen<UpdateDailyButtonSignal>(this);
}

/// <summary>Opens the rewards and shows the time to the next one.</summary>
public sealed class DailyBonusButtonView : Component
{
    private readonly Text m_Time;

    public DailyBonusButtonView()
    {
        Kit.Button(out var button, out m_Time, ButtonStyle.Reward).Attach(this);
        button.OnClick.ReplaceAll(EventManagerWithContextClean.Trigger<OpenDailyRewardsWindowSignal>);
    }

    protected override void OnEnabled() => EventManagerWithContextClean.Listen<UpdateDailyButtonSignal, string>(this, time => m_Time.Content = time);
    protected override void OnDisabled() => EventManagerWithContextClean.StopListen<UpdateDailyButtonSignal>(this);
}
