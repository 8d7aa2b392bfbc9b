using App.Core.Clicker.Dto;
using App.Core.Clicker.Shortcuts;
using App.Core.Income;
using App.Core.InstantIncome.Runtime.Signals;
using App.Core.UI;
using Common.Analytics;
using SkiaSharp;

namespace App.Core.InstantIncome;

/// <summary>A shortcut: minutes of income at once.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 100)]
public sealed class InstantIncomeController
    : ClickerShortcut<InstantIncomeClickedSignal, InstantIncomeWatchedSignal, InstantIncomeActivatedSignal>, IControlEntity
{
    private const string InstantIncomeConfigKey = "InstantIncomeConfig";

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IncomeController m_IncomeController = null!;

    private InstantIncomeDto m_Dto = new();

    public override string Key => "instant_income";
    public override string Drawing => "cash";
    public override SKColor Light => Look.Green;
    public override string Reason => AnalyticsInfo.InstantIncome;
    public override bool CanBeShown => m_Dto.Enabled && m_IncomeController.IsReadyForInstanceIncome();
    public override string GetOffer(ClickerLevelDto level) =>
        TranslationManager.Format("reward/right_now_2", "ad_reward_localization", m_Dto.Time / 60);

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<InstantIncomeDto>(InstantIncomeConfigKey, out var dto, x => !x.Enabled || x.Time > 0)) m_Dto = dto;
        if (m_Dto.Enabled) m_EventManager.Subscribe<InstantIncomeActivatedSignal>(this, Pay);
        return OperationStatus.Done;
    }

    private void Pay()
    {
        if (m_IncomeController.InstantIncome(m_Dto.Time) is { Sign: > 0 } sum) Celebration.LargeWithCoins(sum);
    }
}
