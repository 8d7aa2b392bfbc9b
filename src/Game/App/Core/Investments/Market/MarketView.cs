using System.Numerics;
using App.Core.Currency;

namespace App.Core.Investments.Market;

/// <summary>The screen of a market: what the player has in it, and all that is traded, filtered and sorted. `T` is an entry of the list.</summary>
public abstract partial class MarketView<T> : Component
{
    private static readonly SkiaSharp.SKColor s_shade = new(0x14, 0x0C, 0x3C, 150);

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

    /// <summary>Puts the player's best holdings at these places of the card. The first stands in front, and may rise out of it.</summary>
    protected void ShowBest(IEnumerable<TradedInfo> infos, IEnumerable<(float X, float Y, float Side)> places)
    {
        var scene = new SceneSprite();
        foreach (var (info, (x, y, side)) in infos.OrderByDescending(info => info.Portfolio).Zip(places).Reverse())
            scene.Glow(s_shade, x, y + Rise + 0.12f * side, 0.62f * side).With(info.Icon, x - side / 2, y + Rise - side / 2, side);
        m_Best.Sprite = scene;
    }

    protected virtual PriceMove GainOf(BigInteger before, BigInteger now) => PriceMove.Since(before, now);
}
