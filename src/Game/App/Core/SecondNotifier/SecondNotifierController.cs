using System.Collections;
using System.Numerics;
using App.Core.Currency.External;
using Common.ApplicationQuit.Signals;

namespace App.Core.SecondNotifier;

/// <summary>The heartbeat: tells every real second that it has passed, and whether the money changed meanwhile.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 999)]
public sealed class SecondNotifierController : Component, IControlEntity
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    private BigInteger m_CurrentSoftCurrencyValue;
    private BigInteger m_LastSoftCurrencyValue;
    private TaskHandle? m_SecondTickCoroutine;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, value => m_CurrentSoftCurrencyValue = value);
        m_EventManager.Subscribe<GetFocusSignal>(this, StartBeat);
        m_EventManager.Subscribe<LostFocusSignal>(this, StopBeat);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        StartBeat();
        return OperationStatus.Done;
    }

    private void StartBeat()
    {
        StopBeat();
        m_SecondTickCoroutine = StartTask(Beat());
    }

    private void StopBeat() => StopTask(m_SecondTickCoroutine);

    private IEnumerator Beat()
    {
        // When the player starts over, the scene that is left has empty records: its seconds end.
        while (!m_DataManager.IsStartingOver)
        {
            m_EventManager.TriggerEvent<SecondPassedSignal>();
            if (m_CurrentSoftCurrencyValue != m_LastSoftCurrencyValue)
            {
                m_EventManager.TriggerEvent<SecondPassedWithCurrencyChangedSignal>();
                m_LastSoftCurrencyValue = m_CurrentSoftCurrencyValue;
            }
            yield return Wait.RealSeconds(1);
        }
    }
}
