using System.Numerics;
using App.Core.Clicker.Controller;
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
    private const string ConfigKey = "InstantIncomeConfig";
    /// <summary>Twice of what a quick hand earns during the break that pays for it.</summary>
    private const int WorthOfTaps = 400;

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IncomeController m_IncomeController = null!;
    [Inject] private ClickerController m_ClickerController = null!;

    private InstantIncomeDto m_Dto = new();

    public override string Key => "instant_income";
    public override string Drawing => "cash";
    public override SKColor Light => Look.Green;
    public override string Reason => AnalyticsInfo.InstantIncome;

    private BigInteger Sum => m_IncomeController.GetInstantIncome(m_Dto.Time);

    /// <summary>Not while a raid holds all income.</summary>
    public override bool CanBeShown => m_Dto.Enabled && m_IncomeController.IsReadyForInstanceIncome();
    /// <summary>It brings more than tapping on.</summary>
    public override bool IsWorthOffering => CanBeShown && Sum >= WorthOfTaps * m_ClickerController.LowestPay;

    public override string GetOffer(ClickerLevelDto level) =>
        $"+{Money.FormatWhole(Sum)}\n{TranslationManager.TranslateRaw("instant_income", "general")}";

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<InstantIncomeDto>(ConfigKey, out var dto, x => !x.Enabled || x.Time > 0)) m_Dto = dto;
        if (m_Dto.Enabled)
            m_EventManager.Subscribe<InstantIncomeActivatedSignal>(this, () =>
            {
                if (m_IncomeController.InstantIncome(m_Dto.Time) > 0) Celebration.LargeWithCoins();
            });
        return OperationStatus.Done;
    }
}
