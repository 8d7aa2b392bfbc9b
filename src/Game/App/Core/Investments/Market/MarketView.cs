using System.Numerics;
using App.Core.Currency;

namespace App.Core.Investments.Market;

/// The screen of a market: what the player has in it, and all that is traded, filtered and sorted.
public abstract partial class MarketView : Component
{
    protected readonly SoftCurrencyFormatter Formatter = new();

    /// `sort` hears the number of the sort that was chosen.
    protected void Init(Action<int> filter, Action<int> sort)
    {
        Listen(FilterToggles, filter);
        Listen(SortToggles, number =>
        {
            // From the first choice on, one of them stays lit.
            m_SortGroup.AllMayBeOff = false;
            sort(number);
        });
    }

    /// As every visit begins: the first filter, no sort, all at its start.
    protected void Reset()
    {
        FilterToggles[0].IsOn = true;
        m_SortGroup.AllMayBeOff = true;
        foreach (var toggle in SortToggles) toggle.IsOn = false;
        m_List.VerticalPosition = 1;
        m_SortStrip.HorizontalPosition = 0;
    }

    protected void ShowNothing(bool isEmpty) => m_Nothing.SetActive(isEmpty);

    /// What all holdings are worth, and what they gained since the player's last trades.
    protected void ShowTotal(IEnumerable<TradedInfo> held)
    {
        var (value, before) = held.Aggregate((BigInteger.Zero, BigInteger.Zero), (sum, one) => (sum.Item1 + one.Value, sum.Item2 + one.LastValue));
        var gain = PriceMove.Since(before, value);
        m_Value.ShowSum(value, Look.Figure.Size);
        m_Gain.Content = before.IsZero ? PriceMove.None(2) : gain.Plain(2);
        m_Gain.Color = m_GainArrow.Get<Image>()!.Color = gain.Color;
        m_GainArrow.LocalScale = new Vector2(1, gain.IsLoss ? -1 : 1);
    }

    private static void Listen(Toggle[] toggles, Action<int> chosen)
    {
        for (var i = 0; i < toggles.Length; i++)
        {
            var number = i;
            toggles[i].OnChanged.Add(isOn => { if (isOn) chosen(number); });
        }
    }
}
