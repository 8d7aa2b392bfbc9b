using App.Core.Income;
using App.Core.InstantIncome.Runtime.Signals;

namespace App.Core.InstantIncome;

/// A shortcut: minutes of income at once.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 100)]
public sealed class InstantIncomeController : Component, IControlEntity
{
    private const string m_ConfigKey = "InstantIncomeConfig";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IncomeController m_IncomeController = null!;

    private InstantIncomeDto m_Dto = new();

    /// There is income to give.
    public bool CanBeShown => m_Dto.Enabled && m_IncomeController.IsReadyForInstanceIncome();

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<InstantIncomeDto>(m_ConfigKey, out var dto)) m_Dto = dto;
        if (m_Dto.Enabled) m_EventManager.Subscribe<InstantIncomeActivatedSignal>(this, () => m_IncomeController.InstantIncome(m_Dto.Time));
        return OperationStatus.Done;
    }
}
