using System.Numerics;
using App.Core.Income;
using App.Core.Investments.Market;

namespace App.Core.Investments.Stocks;

/// <summary>Dividends. The prices move with the payments: once a minute while the game is seen.</summary>
public sealed partial class StocksController
{
    private const int SecondsOfDividend = 3 * 3600, SecondsInHour = 3600;
    private const int PaymentsPerStep = PriceWalk.StepTime / IncomeController.Delay;

    private int m_Payments;

    /// <summary>What all holdings pay in three hours.</summary>
    private BigInteger Dividends => m_StockInfos.Values.Aggregate(BigInteger.Zero, (sum, info) => sum + info.DividendIncome);

    public BigInteger GetIncome(bool doUpdates)
    {
        // Prices move also while a raid holds the dividends back.
        if (doUpdates && ++m_Payments >= PaymentsPerStep)
        {
            m_Payments = 0;
            MovePrices();
            UpdateInterface();
        }
        return RaidLock.IsIncomeLocked ? BigInteger.Zero : Dividends * IncomeController.Delay / SecondsOfDividend;
    }

    public BigInteger GetIncomePerHour() => RaidLock.IsIncomeLocked ? BigInteger.Zero : Dividends * SecondsInHour / SecondsOfDividend;
    /// <summary>Pays several payments at once, each in whole cents.</summary>
    public BigInteger InstantIncome(long duration) => GetIncome(false) * duration / IncomeController.Delay;
    public void RecordIncome(BigInteger income) => m_Data.TotalDividendsIncome += income;

    public BigInteger GetOfflineIncome(long now, long lastIncomeTime)
    {
        var steps = PriceWalk.StepsFor(now - lastIncomeTime);
        for (var i = 0; i < steps; i++) MovePrices();
        if (steps > 0) UpdateInterface();

        var income = Dividends * Math.Max(0, RaidLock.PaidUntil(now) - lastIncomeTime) / SecondsOfDividend;
        RecordIncome(income);
        return income;
    }

    private void MovePrices()
    {
        foreach (var info in m_StockInfos.Values) m_Walk.UpdateTendency(PriceWalk.StepTime, info.Stock, info.StockDto);
        m_EventManager.TriggerEvent<StocksPriceChangedSignal>();
    }
}
