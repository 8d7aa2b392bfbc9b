using System.Numerics;
using App.Core.Currency;

namespace App.Core.Investments.Market;

/// <summary>The screen of a market: what the player has in it, and all that is traded, filtered and sorted. `T` is an entry of the list.</summary>
public abstract partial class MarketView<T> : Component
{
    protected void Init(Action<int> filter, Action sort)
    {
        for (var i = 0; i < FilterToggles.Length; i++)
        {
            var number = i;
            FilterToggles[i].OnChanged.Add(isOn => { if (isOn) filter(number); });
        }
        Sorts.OnChanged = sort;
    }

    /// <summary>Every visit begins with the first filter, no sort, and both lists at their start.</summary>
    protected void Reset()
    {
        FilterToggles[0].IsOn = true;
        Sorts.Reset();
        m_List.VerticalPosition = 1;
    }

    protected void ShowNothing(bool isEmpty) => m_Nothing.SetActive(isEmpty);

    /// <summary>Shows what all holdings are worth, and what they gained since the player's last trades.</summary>
    protected void ShowTotal(IEnumerable<TradedInfo> held)
    {
        var (value, before) = held.Aggregate((BigInteger.Zero, BigInteger.Zero), (sum, one) => (sum.Item1 + one.Portfolio, sum.Item2 + one.LastValue));
        var gain = GainOf(before, value);
        m_Value.ShowSum(value, Look.Figure.Size);
        m_Gain.Content = gain.Plain(2);
        m_Gain.Color = m_GainArrow.Get<Image>()!.Color = gain.Color;
        gain.Point(m_GainArrow);
    }

    protected virtual PriceMove GainOf(BigInteger before, BigInteger now) => PriceMove.Since(before, now);
}
