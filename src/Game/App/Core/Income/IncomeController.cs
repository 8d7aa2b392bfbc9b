using System.Collections;
using System.Numerics;
using App.Core.Currency;
using Utils.Timer;

namespace App.Core.Income;

/// <summary>Pays what the player's possessions earn: every 15 seconds while the game is seen, and all that was missed when it is seen again.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 1000, typeof(ProxyWindowFeaturesController))]
public sealed class IncomeController : Component, IControlEntity, IFocusListener
{
    public const int Delay = 15;
    private const int ShortestAbsence = 60;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private List<IIncome> m_Incomes = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private IEventManager m_EventManager = null!;

    private IncomeData? m_IncomeData;
    private TaskHandle? m_Tick;
    /// <summary>The balance when the player left.</summary>
    private BigInteger m_LeftWith;

    /// <summary>Income comes before the features that rest on the focus signal: finished upgrades and ended boosts count for the time they ran.</summary>
    public int FocusOrder => -100;

    public BigInteger GetIncomePerHour() => Sum(income => income.GetIncomePerHour());
    public bool IsReadyForInstanceIncome() => Sum(income => income.IsEarning ? 1 : 0) > 0;

    public OperationStatus PreInit()
    {
        m_LeftWith = m_DataManager.GetData<SoftCurrencyData>().Value;
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_IncomeData = m_DataManager.GetData<IncomeData>();
        Resume();
        return OperationStatus.Done;
    }

    public void OnFocus(bool hasFocus)
    {
        StopTask(m_Tick);
        if (hasFocus) Resume();
        // While the game loads nothing has been paid yet.
        else if (m_IncomeData != null) m_LeftWith = m_SoftCurrencyController.Value;
    }

    /// <summary>Pays so many seconds of income at once; the regular payments are not moved.</summary>
    public BigInteger InstantIncome(long duration)
    {
        var sum = Sum(income =>
        {
            var amount = income.InstantIncome(duration);
            income.RecordIncome(amount);
            Log.Info(null, $"instant income from {income.GetType().FullName}: {amount}");
            return amount;
        });
        Log.Info(null, $"Total instant income: {sum}");
        Pay(sum);
        return sum;
    }

    private void Resume()
    {
        if (m_IncomeData == null || m_Incomes.Count == 0) return;
        PayOfflineIncome(m_IncomeData);
        m_Tick = StartTask(PayRegularly(m_IncomeData));
    }

    private void PayOfflineIncome(IncomeData data)
    {
        var now = TimeMaster.UnixNow;
        var start = data.GetStartOfUnpaid(now);
        var sum = Sum(income => income.GetOfflineIncome(now, start));
        data.SetPaid(now);
        if (!sum.IsZero) Pay(sum);
        // With the prizes that were won meanwhile.
        var missed = m_SoftCurrencyController.Value - m_LeftWith;
        if (now - start >= ShortestAbsence && missed > 0) m_EventManager.TriggerEvent<MissedIncomeSignal, BigInteger>(missed);
    }

    private IEnumerator PayRegularly(IncomeData data)
    {
        // From a fixed moment: the rest of a frame at each payment would add up to lost money.
        for (var due = Runtime.RealSinceStart + Delay; ; due += Delay)
        {
            yield return Wait.Until(() => Runtime.RealSinceStart >= due);
            var sum = Sum(income =>
            {
                var amount = income.GetIncome(true);
                income.RecordIncome(amount);
                return amount;
            });
            Pay(sum);
            data.SetPaid(TimeMaster.UnixNow);
        }
    }

    private void Pay(BigInteger sum)
    {
        m_SoftCurrencyController.Add(sum);
        if (m_IncomeData != null) m_IncomeData.TotalIncome += sum;
    }

    /// <summary>A source that fails is named in the log, and the others are paid all the same.</summary>
    private BigInteger Sum(Func<IIncome, BigInteger> part)
    {
        var sum = BigInteger.Zero;
        foreach (var income in m_Incomes)
        {
            try { sum += part(income); }
            catch (Exception e) { Log.Exception(income, e, "income"); }
        }
        return sum;
    }
}
