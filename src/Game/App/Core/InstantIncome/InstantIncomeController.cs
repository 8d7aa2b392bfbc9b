using System.Numerics;
using App.Core.Clicker.Controller;
using App.Core.Income;
using App.Core.InstantIncome.Runtime.Signals;
using App.Core.SecondNotifier;
using App.Core.UI;

namespace App.Core.InstantIncome;

/// <summary>A shortcut: minutes of income at once.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 100)]
public sealed class InstantIncomeController : Component, IControlEntity
{
    private const string ConfigKey = "InstantIncomeConfig";
    /// <summary>Twice of what a quick hand earns during the break that pays for it.</summary>
    private const int WorthOfTaps = 400;

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IncomeController m_IncomeController = null!;
    [Inject] private ClickerController m_ClickerController = null!;

    private InstantIncomeDto m_Dto = new();

    private BigInteger Sum => m_IncomeController.GetInstantIncome(m_Dto.Time);
    /// <summary>It brings more than tapping on, and no raid holds all income.</summary>
    public bool CanBeShown => m_Dto.Enabled && m_IncomeController.IsReadyForInstanceIncome() && Sum >= WorthOfTaps * m_ClickerController.LowestPay;

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<InstantIncomeDto>(ConfigKey, out var dto, x => !x.Enabled || x.Time > 0)) m_Dto = dto;
        if (!m_Dto.Enabled) return OperationStatus.Done;
        m_EventManager.Subscribe<InstantIncomeActivatedSignal>(this, () => Celebration.Large(m_IncomeController.InstantIncome(m_Dto.Time)));
        m_EventManager.Subscribe<SecondPassedSignal>(this, () => m_ClickerController.SetInstantIncome(Money.FormatWithStrip(Sum / 100 * 100)));
        return OperationStatus.Done;
    }
}
