using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Income;

/// Until when income has been paid, and how much in all.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class IncomeData : IData, IResettableData
{
    /// Unix seconds of the game clock.
    public long LastIncomeDate { get; set; }
    public BigInteger TotalIncome { get; set; }

    public void WhenCreateNewData() => (LastIncomeDate, TotalIncome) = (TimeMaster.UnixNow, 0);
}
